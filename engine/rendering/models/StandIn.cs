namespace Engine;

/// A plain box, drawn while the real thing is not there.
internal static class StandIn
{
    private static readonly Vector3[] _sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    internal static Mesh Box(Vector3 lowest, Vector3 highest)
    {
        Vector3 middle = (lowest + highest) / 2, half = (highest - lowest) / 2;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var n in _sides)
        {
            Vector3 u = new(n.Y, n.Z, n.X), v = Vector3.Cross(n, u);
            int first = vertices.Count;
            foreach (var corner in new[] { n - u - v, n + u - v, n + u + v, n - u + v })
                vertices.Add(new()
                {
                    Position = middle + corner * half, Normal = n, Color = Vertex.Pack(0.35f, 0.35f, 0.35f, 1),
                    Surface = Vertex.Pack(0, 0.2f, 0, 0), Bones = 255 << 16,
                });
            indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
        return new([.. vertices], [.. indices], [new(0, indices.Count)]);
    }
}
