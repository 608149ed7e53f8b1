namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Round halls of thick concrete. Their heat goes out through the rock in rings.
    public static readonly LevelStyle Reactor = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#8A7E6A"), 0.4f, 0.2f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#8A7048"), 0.6f)],
        Walls = [new(Pattern.Concrete, Color.Parse("#96876E"), 0.3f, 0.3f)],
        Ledge = new(Pattern.Trim, Color.Parse("#C8922C"), 0.4f),
        Pipe = new(Pattern.Trim, Color.Parse("#8E8B7C"), 0.7f),
        Roof = new(Pattern.Shield, Color.Parse("#3E352C"), 0.3f),
        Pits = [new() { Depth = 8, Bank = 3, Level = 6, Surface = new(Pattern.Melt, Color.Parse("#FFB040")) }],
        HasFittings = false,
        Roughness = 0,
        Lean = 0.9f,
        Air = new() { AmbientBelow = Color.Parse("#4A2E1A"), AmbientAbove = Color.Parse("#5A4630"), KeyColor = Color.Parse("#5C4A34") },
    };
}
