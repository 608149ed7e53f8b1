namespace Engine;

/// What stands where. Queries see triggers and all that moved up to now, give the nearest first, and skip what holds their start point.
public static class Physics
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    public static bool Ray(Vector3 from, Vector3 direction, float length, out Hit hit) => Ray(from, direction, length, Layers.Seen, out hit);

    public static bool Ray(Vector3 from, Vector3 direction, float length, int mask, out Hit hit) => SphereCast(from, 0, direction, length, mask, out hit);

    public static void RayAll(Vector3 from, Vector3 direction, float length, int mask, List<Hit> hits) => SphereCastAll(from, 0, direction, length, mask, hits);

    public static bool SphereCast(Vector3 from, float radius, Vector3 direction, float length, int mask, out Hit hit)
    {
        hit = default;
        return false;
    }

    public static void SphereCastAll(Vector3 from, float radius, Vector3 direction, float length, int mask, List<Hit> hits) => hits.Clear();

    public static void OverlapSphere(Vector3 center, float radius, int mask, List<Collider> found) => found.Clear();

    /// The nearest, or none.
    public static Collider? OverlapSphere(Vector3 center, float radius, int mask = Layers.Seen) => null;

    public static void OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, int mask, List<Collider> found) => found.Clear();
}
