namespace Engine;

/// Puts level geometry together from flat pieces.
internal sealed class MeshBuilder
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];

    internal Mesh ToMesh() => new([.. _vertices], [.. _indices], [new(0, _indices.Count)]);

    /// From a corner along two edges; `open` is how much light reaches each corner: the first, along `u`, across, along `v`.
    internal void Quad(Vector3 corner, Vector3 u, Vector3 v, Vector3 normal, Finish finish, Vector4 open, float glow = 0)
    {
        int first = _vertices.Count;
        Add(corner, normal, finish, open.X, glow);
        Add(corner + u, normal, finish, open.Y, glow);
        Add(corner + u + v, normal, finish, open.Z, glow);
        Add(corner + v, normal, finish, open.W, glow);
        if (Vector3.Dot(Vector3.Cross(u, v), normal) > 0)
            _indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        else
            _indices.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
    }

    /// Without its underside, which nobody sees.
    internal void Box(Vector3 a, Vector3 b, Finish finish, float glow = 0)
    {
        Vector3 low = Vector3.Min(a, b), size = Vector3.Max(a, b) - low;
        Vector3 x = new(size.X, 0, 0), y = new(0, size.Y, 0), z = new(0, 0, size.Z);
        Quad(low + y, x, z, Vector3.UnitY, finish, Vector4.One, glow);
        Quad(low, x, y, -Vector3.UnitZ, finish, Vector4.One, glow);
        Quad(low + z, x, y, Vector3.UnitZ, finish, Vector4.One, glow);
        Quad(low, z, y, -Vector3.UnitX, finish, Vector4.One, glow);
        Quad(low + x, z, y, Vector3.UnitX, finish, Vector4.One, glow);
    }

    /// Open at both ends.
    internal void Pipe(Vector3 from, Vector3 to, float radius, Finish finish)
    {
        const int SIDES = 8;
        var along = to - from;
        var up = MathF.Abs(along.Y) > MathF.Abs(along.X) + MathF.Abs(along.Z) ? Vector3.UnitX : Vector3.UnitY;
        var across = Vector3.Normalize(Vector3.Cross(up, along));
        up = Vector3.Normalize(Vector3.Cross(along, across));
        int first = _vertices.Count;
        for (int i = 0; i <= SIDES; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / SIDES);
            var out_ = across * cos + up * sin;
            Add(from + out_ * radius, out_, finish, 1, 0);
            Add(to + out_ * radius, out_, finish, 1, 0);
        }
        for (int i = first; i < first + SIDES * 2; i += 2)
            _indices.AddRange([i, i + 2, i + 1, i + 1, i + 2, i + 3]);
    }

    private void Add(Vector3 place, Vector3 normal, Finish finish, float open, float glow) => _vertices.Add(new()
    {
        Position = place,
        Normal = normal,
        Color = Vertex.Pack(finish.Color.R, finish.Color.G, finish.Color.B, open),
        Surface = Vertex.Pack(glow, finish.Gloss, (int)finish.Pattern / 255f, finish.Wear),
        Bones = 255 << 16,
    });
}
