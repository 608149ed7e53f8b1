namespace Engine;

/// Triangles to draw; never changed once made. Cross(b - a, c - a) of each triangle points outward.
public sealed class Mesh(Vertex[] vertices, int[] indices, MeshPart[] parts)
{
    public Vertex[] Vertices => vertices;
    public int[] Indices => indices;
    /// One for each material slot, in their order; an unused slot has no indices.
    public MeshPart[] Parts => parts;

    public Bounds Bounds => _bounds ??= Measure();
    private Bounds? _bounds;

    /// Among the patterns: floors that lie over others, what lies round the rooms, and whether it is their roofs.
    internal const long LAYERED = 1, OUTSIDE = 1L << 62, ROOFS = 1L << 63;

    /// A bit for each pattern that its surfaces wear, and its traits; on models they are rare.
    internal long Patterns => _patterns ??= vertices.Aggregate(0L, (bits, vertex) => bits | 1L << (int)(vertex.Surface >> 16 & 63)) & ~1 | Traits;
    private long? _patterns;
    /// `LAYERED`, `OUTSIDE`, or that with `ROOFS`.
    internal long Traits { get; init; }

    /// On the graphics card.
    internal Geometry Geometry => _geometry ??= new(this);
    private Geometry? _geometry;

    private Bounds Measure()
    {
        if (vertices.Length == 0)
            return default;
        Vector3 lowest = vertices[0].Position, highest = lowest;
        foreach (var vertex in vertices)
            (lowest, highest) = (Vector3.Min(lowest, vertex.Position), Vector3.Max(highest, vertex.Position));
        return new(lowest, highest);
    }
}

/// The indices of one material slot.
public readonly record struct MeshPart(int Start, int Count);
