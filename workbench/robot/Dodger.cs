namespace Drossen.Workbench;

/// <summary>Gets out from under what comes down, and does not let itself be driven into a corner.</summary>
internal sealed class Dodger
{
    private const float STEP = 2, FAR = 20, LAST_MOMENT = 11, SOON = 10;

    private Component? _danger;
    private BrainBlastProjectile? _shot;
    private Vector3 _way;

    /// <summary>Where to run; none while the place is safe.</summary>
    internal Vector3 Leave(Vector3 place) =>
        Spotted<BrainBlastProjectile>.Now is { } shot ? Cross(place, shot) : LeaveFor(place);

    /// <summary>Only a dash helps now.</summary>
    internal bool MustDash(Vector3 place) => Spotted<BrainBlastProjectile>.Now is { } shot && Vector3.Distance(shot.Transform.Position, place) < LAST_MOMENT;

    /// <summary>It can't follow who runs across its way.</summary>
    private Vector3 Cross(Vector3 place, BrainBlastProjectile shot)
    {
        if (shot != _shot || Free(place, _way, STEP) < STEP)
            _way = Best(way => Free(place, way, FAR / 2) * (1.1f - Math.Abs(Vector3.Dot(way, shot.Transform.Forward))));
        _shot = shot;
        return _way;
    }

    private Vector3 LeaveFor(Vector3 place)
    {
        var (danger, radius) = Dangers().FirstOrDefault(danger => Vector3.Distance(danger.From.Transform.Position, place) < danger.Radius + 0.5f);
        if (danger == null)
            _danger = null;
        else if (danger != _danger || Free(place, _way, STEP) < STEP)
        {
            _danger = danger;
            _way = Best(way => Vector3.Distance(place + way * Free(place, way, SOON), danger.Transform.Position));
        }
        return _danger == null ? default : _way;
    }

    /// <summary>What comes down, what lies there under its countdown, and what holds its breath.</summary>
    private static IEnumerable<(Component From, float Radius)> Dangers()
    {
        if (Spotted<WarnedStrike>.Now != null)
            foreach (var strike in Scenes.All<WarnedStrike>().Where(strike => strike.IsComing))
                yield return (strike, WarnedStrike.DAMAGE_RADIUS);
        if (Spotted<Heart>.Now is not { } heart)
            yield break;
        if (heart._blastRim.Active)
            yield return (heart, heart._blastWaveRadius);
        foreach (var mine in Scenes.All<HeartMine>())
            yield return (mine, HeartMine.ATTACK_RADIUS);
    }

    /// <summary>Round him, where there is room.</summary>
    internal Vector3 Circle(Vector3 place, Vector3 enemy)
    {
        enemy = Vector3.Normalize(enemy);
        if (_way == default || Vector3.Dot(_way, enemy) > 0.6f || Free(place, _way, 2 * STEP) < 2 * STEP)
            _way = Best(way => Free(place, way, FAR) * (1.2f - Math.Max(0, Vector3.Dot(way, enemy))));
        return _way;
    }

    /// <summary>Of the eight that four keys give.</summary>
    internal static Vector3 Best(Func<Vector3, float> worth) =>
        Enumerable.Range(0, 8).Select(key => Angle.Direction(key * 45 + GameData.GlobalCameraRotationY)).MaxBy(worth);

    internal static float Free(Vector3 place, Vector3 way, float farthest)
    {
        float free = 0;
        while (free < farthest && Navigation.CanWalk(place, place + way * (free + STEP)))
            free += STEP;
        return free;
    }
}
