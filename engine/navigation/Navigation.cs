namespace Engine;

/// Where walkers can go: a grid over the floors of the scene.
public static class Navigation
{
    /// Layers of the floors, and of what stands in the way for good.
    public static int Floors { get; set; } = Layers.All;
    public static int Walls { get; set; } = Layers.All;

    public static bool IsBuilt => false;
    public static event Action? OnBuilt;

    /// From all static colliders there are now; a new one replaces the old.
    public static void Build() => OnBuilt?.Invoke();

    public static bool Nearest(Vector3 point, float maxDistance, out Vector3 nearest)
    {
        nearest = point;
        return false;
    }

    /// From there to the edge of where walkers can go.
    public static float EdgeDistance(Vector3 point) => 0;

    /// In a straight line.
    public static bool CanWalk(Vector3 from, Vector3 to) => false;

    /// The corners of the way, its end the last; false where there is none.
    public static bool Way(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        return false;
    }
}
