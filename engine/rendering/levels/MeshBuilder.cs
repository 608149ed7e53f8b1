namespace Engine;

/// <summary>Puts level geometry together from flat pieces.</summary>
internal sealed class MeshBuilder
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<Slab> _slabs = [], _sides = [];
    private readonly List<(Vector3 From, Vector3 To, float Radius, Finish Finish)> _pipes = [];
    /// <summary>The last pipe that ends there.</summary>
    private readonly Dictionary<(Vector3 End, float Radius, Finish Finish), int> _ends = [];

    /// <summary>Only its shadow is seen: pieces join whatever they are made of.</summary>
    internal bool IsShade { get; init; }

    internal Mesh ToMesh(Traits traits = Traits.None, Mesh? shade = null)
    {
        foreach (var (a, b, c, d) in Slab.Join([.. _slabs, .. Slab.WithoutTouching(_sides)]))
        {
            _vertices.AddRange([a, b, c, d]);
            Close(4);
        }
        foreach (var (from, to, radius, finish) in _pipes)
            AddPipe(from, to, radius, finish);
        return new([.. _vertices], [.. _indices], [new(0, _indices.Count)]) { Traits = traits, IsClosed = false, Shade = shade };
    }

    /// <summary>From a corner along two edges, both along the axes; `open` is how much light reaches each corner: the first, along `u`, across, along `v`.</summary>
    internal void Quad(Vector3 corner, Vector3 u, Vector3 v, Vector3 normal, Finish finish, Vector4 open, float glow = 0) =>
        Add(_slabs, corner, u, v, normal, finish, open, glow);

    private void Add(List<Slab> slabs, Vector3 corner, Vector3 u, Vector3 v, Vector3 normal, Finish finish, Vector4 open, float glow)
    {
        Add(corner, normal, finish, open.X, glow);
        Add(corner + u, normal, finish, open.Y, glow);
        Add(corner + u + v, normal, finish, open.Z, glow);
        Add(corner + v, normal, finish, open.W, glow);
        Take(slabs);
    }

    /// <summary>One corner of a piece of any shape. `layer` is for floors that spread: see `level.glsl`.</summary>
    internal void Corner(Vector3 place, Vector3 normal, Finish finish, float open, Vector3 layer = default) => Add(place, normal, finish, open, 0, layer);

    /// <summary>Makes a piece of so many corners added last, in their order round it. It is seen from where their normals point; a facet is lit as flat as it is.</summary>
    internal void Close(int corners, bool isFacet = false)
    {
        var added = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_vertices)[^corners..];
        Vector3 face = default, meant = default;
        for (int i = 0; i < corners; i++)
        {
            face += Vector3.Cross(added[i].Position - added[0].Position, added[(i + 1) % corners].Position - added[0].Position);
            meant += added[i].Normal;
        }
        int first = _vertices.Count - corners;
        bool isTurned = Vector3.Dot(face, meant) < 0;
        if (isFacet && face != default)
            foreach (ref var vertex in added)
                vertex.Normal = Vector3.Normalize(isTurned ? -face : face);
        for (int i = 2; i < corners; i++)
            _indices.AddRange(isTurned ? [first, first + i, first + i - 1] : [first, first + i - 1, first + i]);
    }

    /// <summary>The same for a rectangle along the axes: it becomes part of a larger one where it can.</summary>
    internal void CloseSlab() => Take(_slabs);

    private void Take(List<Slab> slabs)
    {
        slabs.Add(Slab.Of(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_vertices)[^4..]));
        _vertices.RemoveRange(_vertices.Count - 4, 4);
    }

    /// <summary>Without its underside, which nobody sees.</summary>
    internal void Box(Vector3 a, Vector3 b, Finish finish, float glow = 0)
    {
        Vector3 low = Vector3.Min(a, b), size = Vector3.Max(a, b) - low;
        Vector3 x = new(size.X, 0, 0), y = new(0, size.Y, 0), z = new(0, 0, size.Z);
        Quad(low + y, x, z, Vector3.UnitY, finish, Vector4.One, glow);
        Add(_sides, low, x, y, -Vector3.UnitZ, finish, Vector4.One, glow);
        Add(_sides, low + z, x, y, Vector3.UnitZ, finish, Vector4.One, glow);
        Add(_sides, low, z, y, -Vector3.UnitX, finish, Vector4.One, glow);
        Add(_sides, low + x, z, y, Vector3.UnitX, finish, Vector4.One, glow);
    }

    /// <summary>Open at both ends. One that goes on where another ended makes that one longer.</summary>
    internal void Pipe(Vector3 from, Vector3 to, float radius, Finish finish)
    {
        if (_ends.Remove((from, radius, finish), out int i) && Vector3.Cross(_pipes[i].To - _pipes[i].From, to - from) == default)
            _pipes[i] = _pipes[i] with { To = to };
        else
        {
            i = _pipes.Count;
            _pipes.Add((from, to, radius, finish));
        }
        _ends[(to, radius, finish)] = i;
    }

    private void AddPipe(Vector3 from, Vector3 to, float radius, Finish finish)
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

    /// <summary>Through rings of their own size.</summary>
    internal void Tube(ReadOnlySpan<(Vector3 Middle, float Radius)> rings, int sides, Finish finish)
    {
        int first = _vertices.Count;
        for (int i = 0; i < rings.Length; i++)
        {
            var along = Vector3.Normalize(rings[Math.Min(i + 1, rings.Length - 1)].Middle - rings[Math.Max(i - 1, 0)].Middle);
            var across = Vector3.Normalize(Vector3.Cross(MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, along));
            var up = Vector3.Cross(along, across);
            for (int side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                var outward = across * cos + up * sin;
                Add(rings[i].Middle + outward * rings[i].Radius, outward, finish, 1, 0);
            }
        }
        int ring = sides + 1;
        for (int i = first; i < _vertices.Count - ring; i++)
            if ((i - first) % ring < sides)
                _indices.AddRange([i, i + 1, i + ring, i + 1, i + ring + 1, i + ring]);
    }

    private void Add(Vector3 place, Vector3 normal, Finish finish, float open, float glow, Vector3 layer = default) => _vertices.Add(IsShade ? new() { Position = place, Normal = normal } : new()
    {
        Position = place,
        Normal = normal,
        Color = Vertex.Pack(finish.Color.R, finish.Color.G, finish.Color.B, open),
        Surface = Vertex.Pack(glow, finish.Gloss, (int)finish.Pattern / 255f, finish.Wear),
        Bones = Vertex.Pack(layer.X, layer.Y, layer.Z, 0),        // there are none
    });
}
