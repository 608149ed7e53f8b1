namespace Engine;

/// <summary>Things that are drawn in one call: the same triangles, in the same pass.</summary>
internal sealed class Batch(Geometry geometry, MeshPart part, Picture? picture, Pass pass)
{
    internal Geometry Geometry => geometry;
    internal MeshPart Part => part;
    internal Picture? Picture => picture;
    internal Pass Pass => pass;

    private Instance[] _items = new Instance[4];
    internal int Count { get; private set; }
    /// <summary>Where its instances begin in the frame's buffer.</summary>
    internal int Start { get; set; }
    /// <summary>One of them at least stands in the way of the key light.</summary>
    internal bool ShadesKey { get; set; }
    /// <summary>Those in the way of the spot are the first ones.</summary>
    internal int InSpot { get; private set; }

    internal DrawCommand Command => CommandOf(part);
    internal DrawCommand SpotCommand => Command with { Instances = InSpot };

    private DrawCommand CommandOf(MeshPart some) => new(some.Count, Count, geometry.FirstIndex + some.Start, geometry.FirstVertex, Start);

    /// <summary>For what is made of this.</summary>
    internal void AddCommands(Fabric fabric, List<DrawCommand> commands)
    {
        foreach (var cloth in geometry.Mesh.Cloths)
            if (cloth.Fabric == fabric && cloth.Part.Start >= part.Start && cloth.Part.Start < part.Start + part.Count)
                commands.Add(CommandOf(cloth.Part));
    }

    internal ReadOnlySpan<Instance> Items => _items.AsSpan(0, Count);

    internal ref Instance Add()
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        return ref _items[Count++];
    }

    /// <summary>The one that was added last stands in the way of the spot.</summary>
    internal void PutInSpot()
    {
        (_items[InSpot], _items[Count - 1]) = (_items[Count - 1], _items[InSpot]);
        InSpot++;
    }

    internal void Clear()
    {
        Count = InSpot = 0;
        ShadesKey = false;
    }
}

/// <summary>Each has its own variant of the surface shader: one that branches over all of them is half as fast.</summary>
internal enum Pass { Model, FineModel, Flat, Pictured, Plant, Level, Hidden, Shade, Mark, SeeThrough, Unseen }
