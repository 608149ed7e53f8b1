namespace Engine;

/// <summary>
/// Where walkers can go: a grid over the floors, which all lie at height 0. Whatever is solid and has no body closes the ground under it, from when it is switched on until it is switched off or moved.
/// What has a body doesn't: give doors that open by themselves a kinematic one, and the crowd walks through.
/// </summary>
public static class Navigation
{
    private static WaySearch? _search;
    private static WayMap? _map;

    /// <summary>Layers of the floors.</summary>
    public static int Floors { get; set; } = Layers.All;

    public static bool IsBuilt => Crowd.Ground != null;
    public static event Action? OnBuilt;

    /// <summary>As it is now, with all that has just been moved or switched.</summary>
    private static Ground? Ground
    {
        get
        {
            if (Crowd.Ground != null)
            {
                Simulation.Refresh();
                Crowd.Ground.Refresh();
            }
            return Crowd.Ground;
        }
    }

    /// <summary>From all that stands there now; a new one replaces the old, and a scene load forgets it.</summary>
    public static void Build()
    {
        Forget();
        Simulation.Refresh();
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var item in Simulation.World.DynamicTree.Proxies)
            if (item is ColliderShape { IsTrigger: false } shape && shape.IsIn(Floors) && shape.Owner.Carrier == null)
                (min, max) = (Vector3.Min(min, shape.WorldBoundingBox.Min), Vector3.Max(max, shape.WorldBoundingBox.Max));
        if (min.X > max.X)
        {
            Log.Warn("There is no floor to walk on.");
            return;
        }
        var ground = new Ground(new(min.X, min.Z), new(max.X, max.Z));
        foreach (var item in Simulation.World.DynamicTree.Proxies)
            ((ColliderShape)item).Owner.EnterGround(ground);
        ground.Refresh();
        Crowd.Enter(ground);
        (_search, _map) = (new(ground), new(ground));
        OnBuilt?.Invoke();
    }

    /// <summary>What has moved stands still again, since the last physics step: it closes the ground under it anew.</summary>
    public static void Settle(SceneObject o) => o.TellBelow<Collider>(static collider => collider.ForgetGround());

    internal static void Forget()
    {
        Crowd.Enter(null);
        (_search, _map) = (null, null);
    }

    /// <summary>The nearest place that can be walked on.</summary>
    public static bool Nearest(Vector3 point, float maxDistance, out Vector3 nearest)
    {
        nearest = point with { Y = 0 };
        var place = Flat(point);
        if (Ground is not { } ground || !ground.Nearest(place, maxDistance, out int cell))
            return false;
        if (ground.Cell(place) != cell)
            nearest = Raise(ground.Middle(cell));
        return true;
    }

    /// <summary>From there to the edge of where walkers can go.</summary>
    public static float EdgeDistance(Vector3 point) => Math.Max(0, (Ground?.Room(Flat(point)) ?? 0) - Engine.Ground.RADIUS);

    /// <summary>In a straight line.</summary>
    public static bool CanWalk(Vector3 from, Vector3 to) => Ground is { } ground && ground.IsOpen(ground.Cell(Flat(to))) && ground.IsFree(Flat(from), Flat(to));

    /// <summary>The corners of the way, its end the last; false where there is none. It keeps so much `room` from walls, where there is as much.</summary>
    public static bool Way(Vector3 from, Vector3 to, List<Vector3> corners, float room = 0)
    {
        const float ASIDE = 10;     // both ends may lie a little off
        corners.Clear();
        if (Ground is not { } ground || !ground.Nearest(Flat(from), ASIDE, out int cell) || !ground.Nearest(Flat(to), ASIDE, out int goal))
            return false;
        _map!.Size = Engine.Ground.SizeOf(room);
        _search!.Begin(_map, goal, until: cell);
        _search.Run(int.MaxValue);
        if (!_map.Knows(cell))
            return false;
        for (var place = Flat(from); cell != goal; cell = ground.Cell(place))
        {
            place = _map.Corner(place, cell, out _, room);
            corners.Add(Raise(place));
        }
        if (ground.IsOpen(ground.Cell(Flat(to))))
            corners.Add(to with { Y = 0 });
        return true;
    }

    private static Vector2 Flat(Vector3 p) => new(p.X, p.Z);

    private static Vector3 Raise(Vector2 p) => new(p.X, 0, p.Y);

    internal static void Reset()
    {
        Crowd.Reset();
        Forget();
        OnBuilt = null;
    }
}
