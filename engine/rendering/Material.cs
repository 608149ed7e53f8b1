namespace Engine;

/// <summary>What a surface looks like. Shared: whoever changes one changes all that wear it; compare by reference.</summary>
public sealed class Material
{
    public string Name { get; set; } = "";
    /// <summary>A factor on the surface's own colour; above 1 it grows brighter than it is.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>How far `Color` takes the place of the surface's own colour: 0 tints, 1 covers.</summary>
    public float Cover { get; set; }
    /// <summary>Light that the surface gives off by itself, in the dark too.</summary>
    public Color Glow { get; set; } = Color.Black;
    /// <summary>What the surface gives off by itself is out: eyes, lamps.</summary>
    public bool IsOut { get; set; }
    /// <summary>Replaces the surface's own, 0 dull to 1 wet.</summary>
    public float? Gloss { get; set; }
    /// <summary>Of a decal that has no picture.</summary>
    public Pattern Pattern { get; set; } = Pattern.Blood;
    /// <summary>Laid over the surface by its own coordinates; a renderer's `TextureWindow` picks a part.</summary>
    public Picture? Picture { get; set; }
    /// <summary>Below 1 what lies behind shows through.</summary>
    public float Opacity { get; set; } = 1;

    public Material Copy() => (Material)MemberwiseClone();
}

/// <summary>Drawn by the shader itself, over one noise texture: surfaces of levels, what lies between their rooms, decals.</summary>
public enum Pattern
{
    None, Plates, Panels, Trim, Roof, Hazard, Concrete, Tiles, Bricks, Earth, Rock, Grate, Water, Flesh, Deck, Melt, Boards, Carpet, Lattice, Sand, Ballast, Stream, Sea,
    Vault = 32, Mountain, Shield, Brain, Plaster, Tracks, Clouds, Shells,
    Blood = 64,
}
