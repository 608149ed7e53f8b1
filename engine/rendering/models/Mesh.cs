using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Triangles to draw; never changed once made. Cross(b - a, c - a) of each triangle points outward.</summary>
public sealed class Mesh(Vertex[] vertices, int[] indices, MeshPart[] parts)
{
    public Vertex[] Vertices => vertices;
    public int[] Indices => indices;
    /// <summary>One for each material slot, in their order; an unused slot has no indices.</summary>
    public MeshPart[] Parts => parts;

    public Bounds Bounds => _bounds ??= Measure();
    private Bounds? _bounds;

    /// <summary>How long the sides of its triangles are, all in all.</summary>
    internal float Grain => _grain ??= MeasureGrain();
    private float? _grain;

    /// <summary>What its triangles are made of, in their order; none for most models.</summary>
    internal Cloth[] Cloths => _cloths ??= Sort();
    private Cloth[]? _cloths;
    internal Traits Traits { get; init; }
    /// <summary>Nobody could look into it from behind.</summary>
    internal bool IsClosed { get; init; } = true;
    /// <summary>What throws its shadow, where something simpler does.</summary>
    internal Mesh? Shade { get; init; }

    /// <summary>On the graphics card.</summary>
    internal Geometry Geometry => _geometry ??= new(this);
    private Geometry? _geometry;

    /// <summary>Within each part, one pattern comes after the other.</summary>
    private Cloth[] Sort()
    {
        if (Array.TrueForAll(vertices, vertex => vertex.Pattern == Pattern.None))
            return [];
        List<Cloth> found = [];
        foreach (var part in parts)
        {
            var triangles = MemoryMarshal.Cast<int, Triangle>(indices.AsSpan(part.Start, part.Count));
            int start = part.Start;
            foreach (var alike in triangles.ToArray().GroupBy(triangle => vertices[triangle.A].Pattern).OrderBy(alike => alike.Key))
            {
                int count = 0;
                foreach (var triangle in alike)
                    triangles[(start - part.Start) / 3 + count++] = triangle;
                found.Add(new(new(alike.Key, Traits), new(start, count * 3)));
                start += count * 3;
            }
        }
        return [.. found];
    }

    private float MeasureGrain()
    {
        float area = 0;
        foreach (var (a, b, c) in MemoryMarshal.Cast<int, Triangle>(indices))
            area += Vector3.Cross(vertices[b].Position - vertices[a].Position, vertices[c].Position - vertices[a].Position).Length();
        return MathF.Sqrt(area * 3 / Math.Max(indices.Length, 1));
    }

    private Bounds Measure()
    {
        if (vertices.Length == 0)
            return default;
        Vector3 lowest = vertices[0].Position, highest = lowest;
        foreach (var vertex in vertices)
            (lowest, highest) = (Vector3.Min(lowest, vertex.Position), Vector3.Max(highest, vertex.Position));
        return new(lowest, highest);
    }

    private readonly record struct Triangle(int A, int B, int C);
}

/// <summary>The indices of one material slot.</summary>
public readonly record struct MeshPart(int Start, int Count);

/// <summary>Triangles that are made of the same.</summary>
internal readonly record struct Cloth(Fabric Fabric, MeshPart Part);

/// <summary>Each has its own shaders.</summary>
internal readonly record struct Fabric(Pattern Pattern, Traits Traits)
{
    public override int GetHashCode() => (int)Pattern | (int)Traits << 8;       // that of an enum makes garbage
}

/// <summary>Floors that lie over others, whether some of them creep in from the walls, what lies round the rooms, and whether it is their roofs.</summary>
[Flags]
internal enum Traits { None, Layered = 1, Creeping = 2, Outside = 4, Roofs = 8 }
