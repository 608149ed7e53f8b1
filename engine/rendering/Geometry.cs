using Silk.NET.OpenGL;

namespace Engine;

/// A mesh on the graphics card, with the batches that draw it. It leaves the card when no scene shows it for a while.
internal sealed class Geometry
{
    /// Whoever dies comes back to the same level after one or two screens.
    private const int SCENES_KEPT = 4, MOST_BATCHES = 20;
    private static readonly List<Geometry> _onCard = [];
    private static int _scene;

    private readonly Mesh _mesh;
    private readonly GpuBuffer _vertices = new(), _indices = GpuBuffer.OfOrder();
    private readonly VertexArray _layout;
    private readonly List<Batch> _batches = [];
    private int _drawnIn;

    internal Geometry(Mesh mesh)
    {
        _mesh = mesh;
        _layout = new(Fill);
    }

    internal Bounds Bounds => _mesh.Bounds;
    internal long Patterns => _mesh.Patterns;

    /// `slot` below 0 is the whole mesh.
    internal Batch Batch(int slot, Picture? picture, Pass pass)
    {
        var part = slot < 0 ? new(0, _mesh.Indices.Length) : _mesh.Parts[slot];
        foreach (var batch in _batches)
            if (batch.Pass == pass && batch.Picture == picture && batch.Part == part)
                return batch;
        // Pictures come and go with what wears them.
        if (_batches.Count > MOST_BATCHES)
            _batches.RemoveAll(batch => batch.Count == 0 && batch.Picture != null);
        var made = new Batch(this, part, picture, pass);
        _batches.Add(made);
        return made;
    }

    internal void Draw(MeshPart part, GpuBuffer instances, int first, int count)
    {
        _drawnIn = _scene;
        _layout.Bind();
        instances.Bind();
        for (uint i = 0; i < 7; i++)
            VertexArray.Move(5 + i, 4, Instance.SIZE, first * Instance.SIZE + (int)i * 16);
        Gpu.DrawTriangles(part.Start, part.Count, count);
        Gpu.Triangles += part.Count / 3 * count;
    }

    internal static void BeginScene()
    {
        _scene++;
        foreach (var geometry in _onCard)
            if (_scene - geometry._drawnIn > SCENES_KEPT)
                geometry.Free();
        _onCard.RemoveAll(geometry => _scene - geometry._drawnIn > SCENES_KEPT);
    }

    private void Free()
    {
        _layout.Free();
        _vertices.Free();
        _indices.Free();
    }

    private void Fill()
    {
        _onCard.Add(this);
        _vertices.Write<Vertex>(_mesh.Vertices, often: false);
        _indices.Write<int>(_mesh.Indices, often: false);
        VertexArray.Floats(0, 3, 36, 0);
        VertexArray.Floats(1, 3, 36, 12);
        VertexArray.Bytes(2, 36, 24);
        VertexArray.Bytes(3, 36, 28);
        VertexArray.Bytes(4, 36, 32, fractions: false);
        for (uint i = 5; i < 12; i++)
            VertexArray.Floats(i, 4, Instance.SIZE, 0, perInstance: true);
    }
}
