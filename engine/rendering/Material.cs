namespace Engine;

/// What a surface looks like. Shared: whoever changes one changes all that wear it; compare by reference.
public sealed class Material
{
    public string Name { get; set; } = "";
    /// A factor on the surface's own colour; above 1 it grows brighter than it is.
    public Color Color { get; set; } = Color.White;
    /// How far `Color` takes the place of the surface's own colour: 0 tints, 1 covers.
    public float Cover { get; set; }
    /// Light that the surface gives off by itself, in the dark too.
    public Color Glow { get; set; } = Color.Black;
    /// What the surface gives off by itself is out: eyes, lamps.
    public bool IsOut { get; set; }
    /// Replaces the surface's own, 0 dull to 1 wet.
    public float? Gloss { get; set; }
    /// Of a decal that has no picture.
    public Pattern Pattern { get; set; } = Pattern.Blood;
    /// Laid over the surface by its own coordinates; a renderer's `TextureWindow` picks a part.
    public Picture? Picture { get; set; }
    /// Below 1 what lies behind shows through.
    public float Opacity { get; set; } = 1;

    public Material Copy() => (Material)MemberwiseClone();
}

/// Drawn by the shader itself, over one noise texture: surfaces of levels, what lies between their rooms, decals.
public enum Pattern
{
    None, Plates, Panels, Trim, Roof, Hazard, Concrete, Tiles, Bricks, Earth, Rock, Grate, Water, Flesh, Deck, Melt, Boards, Carpet, Lattice, Sand, Ballast, Stream, Sea,
    Vault = 32, Mountain, Shield, Brain, Plaster, Tracks, Clouds, Shells,
    Blood = 64,
}
