namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Bridges of tiles and cast iron over the lines.
    public static readonly LevelStyle Station = new()
    {
        Floors = [new(Pattern.Tiles, Color.Parse("#8E8468"), 0.8f, 0.6f), new(Pattern.Tiles, Color.Parse("#4A5A48"), 0.8f, 0.5f), new(Pattern.Grate, Color.Parse("#4C4A44"), 0.4f)],
        Walls = [new(Pattern.Tiles, Color.Parse("#A89C74"), 0.7f, 0.8f), new(Pattern.Bricks, Color.Parse("#5E6A54"), 0.3f, 0.6f)],
        Trim = new(Pattern.Trim, Color.Parse("#24402F"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#3C6248"), 0.5f),
        Roof = new(Pattern.Roof, Color.Parse("#3A5244"), 0.4f),
        Pits = [new() { Ground = default, Depth = 3 }, new() { Ground = new(Pattern.Ballast, Color.Parse("#6A6258"), 0.2f), Depth = 3, HasTracks = true, Line = new(Pattern.Roof, Color.Parse("#C89A30"), 0.4f) }],
        HasFittings = false,
        Outside = new(new(Pattern.Tracks, Color.Parse("#7A746A"), 0.2f), -13) { Shell = new(Pattern.Bricks, Color.Parse("#5A5044"), 0.2f, 0.6f), Keel = 3, HasColumns = true },
    };
}
