namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Rock with ore in it, and chasms without ground.
    public static readonly LevelStyle Caves = new()
    {
        Floors = [new(Pattern.Rock, Color.Parse("#6E6658"), 0.2f, 1), new(Pattern.Rock, Color.Parse("#5C5044"), 0.2f, 1, Spread: 0), new(Pattern.Water, Color.Parse("#2E4C50"), 0.95f, Spread: 0)],
        Walls = [new(Pattern.Rock, Color.Parse("#7A6F60"), 0.2f, 1)],
        Trim = new(Pattern.Rock, Color.Parse("#544C42"), 0.2f),
        Ledge = new(Pattern.Rock, Color.Parse("#6E6254"), 0.2f, 1),
        Roof = new(Pattern.Mountain, Color.Parse("#4A4038"), 0.1f),
        Pits = [new() { Ground = default, Depth = 14, Bank = 3.6f }],
        HasFittings = false,
        Roughness = 1,
        Air = new() { AmbientBelow = Color.Parse("#2A2440"), AmbientAbove = Color.Parse("#3A3034"), KeyColor = Color.Parse("#4A3E3A"), Fog = 1.05f },
    };
}
