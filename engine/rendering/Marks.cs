namespace Engine;

/// The flat square that decals and shade discs are drawn on: from -1 to 1, seen along its +z.
internal static class Marks
{
    internal static readonly Mesh Quad = Make();

    private static Mesh Make()
    {
        var corners = new Vector3[] { new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0) };
        var vertices = Array.ConvertAll(corners, corner => new Vertex
        {
            Position = corner, Normal = -Vector3.UnitZ, Color = uint.MaxValue, Surface = Vertex.Pack(0, 0.5f, 0, 0), Bones = 255 << 16,
        });
        return new(vertices, [0, 1, 2, 0, 2, 3], [new(0, 6)]);
    }

    /// Lies on the floor, seen from above, top toward +z.
    internal static Matrix4x4 OnFloor(Vector3 at, float radius) => new(
        radius, 0, 0, 0,
        0, 0, radius, 0,
        0, -radius, 0, 0,
        at.X, at.Y, at.Z, 1);
}
