namespace Drossen.Workbench;

/// <summary>Weaves through what the giant eye sends up the beach.</summary>
internal sealed class BeachDodger
{
    private const float NEAR = 15, WIDTH = 2.6f, STEP = 1.5f, FARTHEST = 15, BALL = 11, ROOM = 3, LONGEST = 50, LAST_MOMENT = 16;

    private Vector3 _run;

    /// <summary>Where to run; none while the place is safe.</summary>
    internal Vector3 Leave(Vector3 place)
    {
        if (Spotted<GiantEye>.Now is not { Activated: true } eye)
            return default;
        var away = Misc.Normalize((place - eye.Transform.Position) with { Y = 0 });
        if (eye.RollsToward is { } way)
            return IsInWay(place - eye.Transform.Position, way) ? Aside(place, way, Vector3.Dot(place - eye.Transform.Position, Across(way))) : _run = default;
        if (eye.IsGazing)
            return Aside(place, away);
        _run = default;
        return ThroughGap(place, eye._laserBarrierPS.Alive);
    }

    /// <summary>Nothing hurts whoever dashes: the ball is upon him.</summary>
    internal static bool MustDash(Vector3 place) => Spotted<GiantEye>.Now is { IsRolling: true, RollsToward: { } way } eye && IsInWay(place - eye.Transform.Position, way) && Vector3.Distance(place, eye.Transform.Position) < LAST_MOMENT;

    private static bool IsInWay(Vector3 from, Vector3 way) => Vector3.Dot(from, way) > 0 && MathF.Abs(Vector3.Dot(from, Across(way))) < BALL;

    /// <summary>On to the side with more room, then back; whoever is `off` its middle already does not cross it.</summary>
    private Vector3 Aside(Vector3 place, Vector3 way, float off = 0)
    {
        if (_run == default || Dodger.Free(place, _run, ROOM) < ROOM)
            _run = Dodger.Best(run => Dodger.Free(place, run, LONGEST) * (MathF.Abs(off) < ROOM ? MathF.Abs(Vector3.Dot(run, Across(way))) : Vector3.Dot(run, Across(way)) * off));
        return _run;
    }

    private static Vector3 Across(Vector3 way) => new(way.Z, 0, -way.X);

    /// <summary>To the nearest place that no spark flies at.</summary>
    private static Vector3 ThroughGap(Vector3 place, ReadOnlySpan<Particle> sparks)
    {
        if (sparks.Length == 0)
            return default;
        for (float aside = 0; aside <= FARTHEST; aside += STEP)
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
                if (FindGap(place, side * aside, sparks) is { } way)
                    return way;
        return default;
    }

    private static Vector3? FindGap(Vector3 place, float aside, ReadOnlySpan<Particle> sparks)
    {
        Vector3 across = default;
        foreach (var spark in sparks)
        {
            var way = Misc.Normalize(spark.Velocity with { Y = 0 });
            var from = place - spark.Position;
            if (Vector3.Dot(from, way) is < -1 or > NEAR)
                continue;
            across = Across(way);
            if (MathF.Abs(Vector3.Dot(from, across) + aside) < WIDTH)
                return null;
        }
        return across * aside;
    }
}
