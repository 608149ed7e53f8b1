/*
 * Defines two styles as fixed data, the second made from the first. Depot takes over everything
 * from Sewers but the pits, so a new wall or colour there shows in both. Static fields are set in
 * the order of the text, so the channel, Sewers and Depot must stay in this order.
 */
namespace Drossen.Content;

public static partial class LevelStyles
{
    /// <summary>
    /// Shared by both styles: Depot keeps its ground and surface, but sets its own depth (9 for 4),
    /// bank (8 for 4) and level (1.6 for 2.2).
    /// </summary>
    private static readonly Pit _channel = new() { Ground = new(Pattern.Concrete, Color.Parse("#3C4030"), 0.5f, 1), Depth = 4, Bank = 4, Level = 2.2f, Surface = new(Pattern.Stream, Color.Parse("#5EB468"), 0.9f) };

    /// Black brick round green water.
    public static readonly LevelStyle Sewers = new()
    {
        Floors = [new(Pattern.Tiles, Color.Parse("#566062"), 0.8f, 0.8f), new(Pattern.Concrete, Color.Parse("#5E6866"), 0.5f, 1), new(Pattern.Grate, Color.Parse("#4E5452"), 0.4f), new(Pattern.Bricks, Color.Parse("#5C5048"), 0.7f, 0.9f)],
        Walls = [new(Pattern.Bricks, Color.Parse("#6E5A50"), 0.4f, 0.8f), new(Pattern.Concrete, Color.Parse("#5C6462"), 0.3f, 1)],
        Trim = new(Pattern.Concrete, Color.Parse("#3E4644"), 0.3f, 0.9f),
        Ledge = new(Pattern.Concrete, Color.Parse("#8C9288"), 0.4f, 0.4f),
        Pipe = new(Pattern.Trim, Color.Parse("#5D4A38"), 0.4f),
        Cap = new(Pattern.Roof, Color.Parse("#7A807A"), 0.3f),
        Roof = new(Pattern.Vault, Color.Parse("#5E4C44"), 0.2f),
        Railing = new(Pattern.Trim, Color.Parse("#B8862A"), 0.4f),
        Pits = [_channel],
        Air = new() { AmbientBelow = Color.Parse("#283436"), AmbientAbove = Color.Parse("#36464A"), KeyColor = Color.Parse("#485A5E") },
    };

    /// Of the sewers: deep, and as full as it can be.
    public static readonly LevelStyle Depot = Sewers with { Pits = [_channel with { Depth = 9, Bank = 8, Level = 1.6f, CanRunDry = true }] };
}
