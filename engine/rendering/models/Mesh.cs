namespace Engine;

/// Triangles to draw; never changed once made. Cross(b - a, c - a) of each triangle points outward.
public sealed class Mesh(Vertex[] vertices, int[] indices, MeshPart[] parts)
{
    public Vertex[] Vertices => vertices;
    public int[] Indices => indices;
    /// One for each material slot, in their order; an unused slot has no indices.
    public MeshPart[] Parts => parts;
}

/// The indices of one material slot.
public readonly record struct MeshPart(int Start, int Count);
