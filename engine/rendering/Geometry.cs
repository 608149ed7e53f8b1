namespace Engine;

/// <summary>A mesh on the graphics card, with the batches that draw it.</summary>
internal sealed class Geometry(Mesh mesh)
{
    private const int MOST_BATCHES = 20;

    private readonly List<Batch> _batches = [];

    internal Mesh Mesh => mesh;
    /// <summary>Where its numbers begin among those of all meshes; `MeshStore` moves them.</summary>
    internal int FirstVertex { get; set; }
    internal int FirstIndex { get; set; }
    internal bool IsStored { get; set; }
    /// <summary>Number of the scene that showed it last.</summary>
    internal int ShownIn { get; set; }

    /// <summary>`slot` below 0 is the whole mesh.</summary>
    internal Batch Batch(int slot, Picture? picture, Pass pass)
    {
        var part = slot < 0 ? new(0, mesh.Indices.Length) : mesh.Parts[slot];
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
}
