namespace Engine;

/// <summary>What decals and shade discs are drawn on: flat, from -1 to 1, seen along its +z.</summary>
internal static class Marks
{
    internal static readonly Mesh Quad = Make([new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)]);
    /// <summary>For what ends at a circle: there is less of it to light.</summary>
    internal static readonly Mesh Disc = Make([.. Enumerable.Range(0, SIDES).Select(Corner)]);

    private const int SIDES = 8;

    private static Vector3 Corner(int i)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * i / SIDES);
        return new Vector3(sin, cos, 0) / MathF.Cos(MathF.PI / SIDES);
    }

    private static Mesh Make(Vector3[] corners)
    {
        int[] indices = [.. Enumerable.Range(1, corners.Length - 2).SelectMany(i => (int[])[0, i, i + 1])];
        var vertices = Array.ConvertAll(corners, corner => new Vertex
        {
            Position = corner, Normal = -Vector3.UnitZ, Color = uint.MaxValue, Surface = Vertex.Pack(0, 0.5f, 0, 0), Bones = 255 << 16,
        });
        return new(vertices, indices, [new(0, indices.Length)]);
    }

    /// <summary>Lies on the floor, seen from above: `up` points to its upper edge, `side` is half its width.</summary>
    internal static Matrix4x4 OnFloor(Vector3 at, Vector3 up, float side)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, up)) * side;
        return new(right.X, 0, right.Z, 0, up.X, 0, up.Z, 0, 0, -1, 0, 0, at.X, at.Y, at.Z, 1);
    }
}
