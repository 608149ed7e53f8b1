namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Raw slabs high above the fog, with a kerb in place of walls. Night under floodlights, and a moon that nobody sees.
    public static readonly LevelStyle Site = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#9A968C"), 0.2f, 0.5f), new(Pattern.Boards, Color.Parse("#A8844E"), 0.2f, 0.8f), new(Pattern.Grate, Color.Parse("#8A5A38"), 0.3f), new(Pattern.Earth, Color.Parse("#8A7C5C"), 0.1f, 0)],
        Walls = [new(Pattern.Concrete, Color.Parse("#A09C92"), 0.2f, 0.5f), new(Pattern.Boards, Color.Parse("#A07C4C"), 0.2f, 0.6f)],
        Trim = new(Pattern.Concrete, Color.Parse("#6E6A62"), 0.2f),
        Ledge = new(Pattern.Trim, Color.Parse("#C8642A"), 0.3f),
        Roof = new(Pattern.Concrete, Color.Parse("#8E8A80"), 0.2f, 0.5f),
        Pits = [new() { Ground = default, Depth = 2.5f }],
        WallHeight = 2.4f,
        HasFittings = false,
        Outside = new(new(Pattern.Clouds, Color.Parse("#5A7886")), -55) { Shell = new(Pattern.Concrete, Color.Parse("#7A776E"), 0.2f, 0.6f), WallDepth = 1, Keel = 2.5f, HasColumns = true },
        Air = new() { AmbientBelow = Color.Parse("#28343E"), AmbientAbove = Color.Parse("#3A4650"), KeyColor = Color.Parse("#8C9CB0"), KeyDirection = new(0.5f, -1, 0.42f) },
    };
}
