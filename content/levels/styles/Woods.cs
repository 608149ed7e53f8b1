namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Moss, trodden earth, standing water, old leaves; round it trees in the rain.
    public static readonly LevelStyle Woods = new()
    {
        Floors = [new(Pattern.Earth, Color.Parse("#46583E"), 0.1f, 0.8f), new(Pattern.Sand, Color.Parse("#6E5E48"), 0.1f, 0.3f, Spread: 0), new(Pattern.Water, Color.Parse("#3E5860"), 0.95f, 1, Spread: 0), new(Pattern.Earth, Color.Parse("#7A4A30"), 0.1f, 1, Spread: 0)],
        Walls = [new(Pattern.Rock, Color.Parse("#6A5E4A"), 0.2f)],
        Ledge = default,
        Roof = new(Pattern.Earth, Color.Parse("#2A3A2C"), 0.1f, 1),
        Pits = [new() { Depth = 2.8f, Bank = 1.2f, Level = 2, Surface = new(Pattern.Water, Color.Parse("#34505A"), 0.97f, 1) }],
        Bridge = default,
        WallHeight = 1.8f,
        Roughness = 0.7f,
        Lean = 0.7f,
        HasFittings = false,
        Built = new()
        {
            Walls = [new(Pattern.Boards, Color.Parse("#7A5A3E"), 0.2f, 0.6f)],
            Trim = new(Pattern.Trim, Color.Parse("#3A2A1E"), 0.2f),
            Ledge = new(Pattern.Trim, Color.Parse("#5A4632"), 0.2f),
            Roof = new(Pattern.Bricks, Color.Parse("#4E4A44"), 0.4f, 0.8f),
            WallHeight = 5,
            HasFittings = false,
        },
        Growths =
        [
            new("Fir", 5, 0.85f, 0.7f, Away: 3.4f, Reach: 9, Sway: 0.012f, Casts: true),
            new("FirFar", 5.5f, 0.85f, 0.85f, Away: 9, Sway: 0.012f),
            new("Oak", 9, 0.5f, 0.9f, Away: 5.4f, Sway: 0.008f),
            new("DeadTree", 11, 0.5f, 0.9f, Away: 1, Reach: 6, Casts: true),
            new("EyesInTheWood", 17, 0.7f, 1, Away: 2, Reach: 9),
            new("Bush", 3, 0.65f, 0.7f, Away: 1.1f, Reach: 6, Sway: 0.02f),
            new("Bracken", 3, 0.6f, 0.7f, Away: 0.5f, Reach: 4, Sway: 0.04f),
            new("GrassTuft", 2.4f, 0.5f, 0.8f, Sway: 0.08f, Floor: 0),
            new("Fern", 6, 0.4f, 0.8f, Sway: 0.05f, Floor: 0),
        ],
        Air = new()
        {
            AmbientBelow = Color.Parse("#22353E"), AmbientAbove = Color.Parse("#3E5662"),
            KeyColor = Color.Parse("#92B2C6"), KeyDirection = new(0.7f, -1, 0.4f),
            Fog = 0.95f, FogColor = Color.Parse("#0E1C22"),
        },
    };

    /// Of the woods: boards under a roof of shingles.
    public static readonly LevelStyle Hut = Woods with { Floors = [.. Woods.Floors[..3], new(Pattern.Boards, Color.Parse("#9A7650"), 0.3f, 0.2f)] };

    /// Of the woods: dark sand, weed, foam, and a sea that nobody has sounded.
    public static readonly LevelStyle Beach = Woods with
    {
        Floors = [new(Pattern.Earth, Color.Parse("#4E5A40"), 0.2f, 0.7f), new(Pattern.Sand, Color.Parse("#8E8468"), 0.2f, 1, Spread: 0), new(Pattern.Sand, Color.Parse("#4A4A42"), 0.6f, 0.4f, Spread: 0), new(Pattern.Water, Color.Parse("#5A7880"), 0.95f, 1, Spread: 0)],
        Walls = [new(Pattern.Rock, Color.Parse("#4E4C44"), 0.3f)],
        Pits = [new() { Depth = 1.2f, Bank = 1, Level = 0.5f, Surface = new(Pattern.Water, Color.Parse("#1E3038"), 0.97f, 1) }],
    };
}
