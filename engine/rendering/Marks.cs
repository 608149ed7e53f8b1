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

    /// Lies on the floor, seen from above: `up` points to its upper edge, `side` is half its width.
    internal static Matrix4x4 OnFloor(Vector3 at, Vector3 up, float side)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, up)) * side;
        return new(right.X, 0, right.Z, 0, up.X, 0, up.Z, 0, 0, -1, 0, 0, at.X, at.Y, at.Z, 1);
    }
}
