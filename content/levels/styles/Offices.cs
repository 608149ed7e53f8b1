namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Clean, warm and quiet. Nothing is dark here but what stands behind the plaster.
    public static readonly LevelStyle Offices = new()
    {
        Floors = [new(Pattern.Bricks, Color.Parse("#8E6038"), 0.8f, 0), new(Pattern.Carpet, Color.Parse("#9A2A2C"), 0.05f, 0), new(Pattern.Tiles, Color.Parse("#D8CCB4"), 0.9f, 0)],
        Walls = [new(Pattern.Carpet, Color.Parse("#B89A68"), 0.2f, 0), new(Pattern.Panels, Color.Parse("#8A5C38"), 0.6f, 0)],
        Trim = new(Pattern.Roof, Color.Parse("#6A3C20"), 0.6f),
        Ledge = new(Pattern.Roof, Color.Parse("#D8B468"), 0.8f),
        Roof = new(Pattern.Plaster, Color.Parse("#A89A84"), 0.2f),
        HasFittings = false,
        Air = new() { AmbientBelow = Color.Parse("#8A7258"), AmbientAbove = Color.Parse("#A89274"), KeyColor = Color.Parse("#A08A6C"), Fog = 0.8f },
    };
}
