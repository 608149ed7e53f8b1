namespace Drossen.Workbench;

/// <summary>Knows the machines that hurt, as whoever has watched them for a while does.</summary>
internal static class Caution
{
    private const float STEP = 2, FAR = 10, LOOK_TIME = 1, PATIENCE = 1.5f;

    private static List<IHazard> _known = [];
    private static double _lastLook, _since;
    private static Vector3 _from;

    internal static bool Threatens(Vector3 place)
    {
        if (Math.Abs(Time.RealNow - _lastLook) > LOOK_TIME)
            (_known, _lastLook) = (Scenes.All<IHazard>(), Time.RealNow);
        foreach (var hazard in _known)
            if (IsAlive(hazard) && hazard.Threatens(place))
                return true;
        return false;
    }

    /// <summary>Waits at the edge until the way is free.</summary>
    internal static bool Waits(Vector3 place, Vector3 way) => !Threatens(place) && Threatens(place + Misc.Normalize(way with { Y = 0 }) * STEP);

    /// <summary>Nobody gets through there alive, dash or not.</summary>
    internal static bool Kills(Vector3 from, Vector3 way)
    {
        foreach (var hazard in _known)
            if (hazard is SteamInstaKillArea curtain && IsAlive(curtain))
                for (float share = 0; share <= 1; share += 0.1f)
                    if (curtain.IsDeadly(from + way * share))
                        return true;
        return false;
    }

    /// <summary>The shortest way out, or the next one where something that no map shows stands in it; none where it is safe.</summary>
    internal static Vector3 Leave(Vector3 place)
    {
        if (!Threatens(place))
            return default;
        if (Vector3.Distance(place, _from) > STEP / 2)
            (_from, _since) = (place, Time.Now);
        var ways = WaysOut(place).Distinct();
        int tried = (int)((Time.Now - _since) / PATIENCE);
        return tried == 0 ? ways.FirstOrDefault() : ways.ToList() is { Count: > 0 } all ? all[tried % all.Count] : default;
    }

    private static IEnumerable<Vector3> WaysOut(Vector3 place)
    {
        for (float far = STEP; far < FAR; far += STEP)
            for (int key = 0; key < 8; key++)
            {
                var way = Angle.Direction(key * 45 + GameData.GlobalCameraRotationY);
                if (Navigation.CanWalk(place, place + way * far) && !Threatens(place + way * far) && !Kills(place, way * far))
                    yield return way;
            }
    }
}
