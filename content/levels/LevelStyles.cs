namespace Drossen.Content;

/// What the floors and walls of each level are made of. The second floor finish marks doors and edges, the third one is for what lies in the floor. Those of the coming levels stand in styles/.
public static partial class LevelStyles
{
    public static readonly LevelStyle Industrial = new()
    {
        Floors = [new(Pattern.Plates, Color.Parse("#5D6A6C"), 0.4f, 0.25f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#56605E"), 0.5f), new(Pattern.Water, Color.Parse("#86A6A2"), 0.95f)],
        Walls = [new(Pattern.Panels, Color.Parse("#586461")), new(Pattern.Concrete, Color.Parse("#6A7068"), 0.3f, 0.6f)],
    };

    /// Of the industrial complex: where its people ate, slept and were looked after.
    public static readonly LevelStyle Quarters = new()
    {
        Floors = [new(Pattern.Tiles, Color.Parse("#8A8672"), 0.7f, 0.6f), new(Pattern.Hazard, Color.White), new(Pattern.Concrete, Color.Parse("#6E6A5C"), 0.3f, 0.6f), new(Pattern.Tiles, Color.Parse("#5C3A32"), 0.7f, 0.7f)],
        Walls = [new(Pattern.Panels, Color.Parse("#6C7A66"), 0.4f, 0.5f), new(Pattern.Tiles, Color.Parse("#8E9A8A"), 0.7f, 0.6f)],
        Trim = new(Pattern.Trim, Color.Parse("#3A3A2E"), 0.4f),
        Ledge = new(Pattern.Trim, Color.Parse("#7A7458"), 0.4f),
    };

    /// Of the industrial complex: soot, brick and sand.
    public static readonly LevelStyle Foundry = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#57504A"), 0.2f, 0.9f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#5A4E44"), 0.4f), new(Pattern.Earth, Color.Parse("#6A5A44"), 0.1f, 0)],
        Walls = [new(Pattern.Bricks, Color.Parse("#7A5A4A"), 0.2f, 0.4f), new(Pattern.Panels, Color.Parse("#5A4E46"), 0.3f, 1)],
        Trim = new(Pattern.Trim, Color.Parse("#2C2624"), 0.3f),
        Ledge = new(Pattern.Trim, Color.Parse("#5A4A40"), 0.3f),
    };

    /// Of the industrial complex: what lies under the sky between its walls.
    public static readonly LevelStyle Yard = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#6C7270"), 0.5f, 1), new(Pattern.Earth, Color.Parse("#5C6A3A"), 0.1f, 0.8f), new(Pattern.Grate, Color.Parse("#56605E"), 0.5f), new(Pattern.Water, Color.Parse("#6A8A94"), 0.95f)],
        Walls = [new(Pattern.Bricks, Color.Parse("#6E5A4E"), 0.4f, 0.7f)],
        Trim = new(Pattern.Concrete, Color.Parse("#4A4C46"), 0.3f, 1),
    };

    public static readonly LevelStyle Laboratories = new()
    {
        Floors = [new(Pattern.Tiles, Color.Parse("#93A3A2"), 0.8f, 0.35f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#56605E"), 0.5f), new(Pattern.Tiles, Color.Parse("#4E6E68"), 0.8f, 0.4f)],
        Walls = [new(Pattern.Tiles, Color.Parse("#A2B0AA"), 0.7f, 0.5f), new(Pattern.Panels, Color.Parse("#7A8884"))],
        Trim = new(Pattern.Trim, Color.Parse("#35484A"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#8FA19B"), 0.5f),
        Pipe = new(Pattern.Trim, Color.Parse("#7C8C88"), 0.6f),
    };

    /// Of the laboratories: steel rooms for what must stay cold, and for what must not be heard.
    public static readonly LevelStyle ColdRooms = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#8A9AA2"), 0.7f, 0.3f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#4C5A62"), 0.6f), new(Pattern.Water, Color.Parse("#7A98A4"), 0.95f)],
        Walls = [new(Pattern.Panels, Color.Parse("#7E9098"), 0.7f, 0.2f), new(Pattern.Tiles, Color.Parse("#92A2A6"), 0.7f, 0.5f)],
        Trim = new(Pattern.Trim, Color.Parse("#2A3A42"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#8A9CA4"), 0.6f),
    };

    /// Of the laboratories: racks and cables over a hollow floor.
    public static readonly LevelStyle Servers = new()
    {
        Floors = [new(Pattern.Plates, Color.Parse("#4A5866"), 0.6f, 0.1f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#3C4A58"), 0.6f), new(Pattern.Tiles, Color.Parse("#3A4450"), 0.8f, 0.2f)],
        Walls = [new(Pattern.Panels, Color.Parse("#56646E"), 0.5f, 0.2f)],
        Trim = new(Pattern.Trim, Color.Parse("#1E2A32"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#5A7484"), 0.6f),
    };

    /// Of the laboratories: earth, moss and warm water between white walls.
    public static readonly LevelStyle Greenhouse = new()
    {
        Floors = [new(Pattern.Tiles, Color.Parse("#8A9A82"), 0.6f, 1), new(Pattern.Earth, Color.Parse("#4E6A34"), 0.2f, 0.8f), new(Pattern.Grate, Color.Parse("#566050"), 0.5f), new(Pattern.Water, Color.Parse("#4A6A4C"), 0.95f)],
        Walls = [new(Pattern.Tiles, Color.Parse("#8EA088"), 0.6f, 1), new(Pattern.Panels, Color.Parse("#6A7A5E"))],
        Trim = new(Pattern.Earth, Color.Parse("#3F5A2C"), 0.2f, 1),
        Ledge = new(Pattern.Trim, Color.Parse("#8AA084"), 0.5f),
    };

    /// Of the laboratories: where people were kept, washed and looked at.
    public static readonly LevelStyle Wards = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#98A888"), 0.7f, 0.5f), new(Pattern.Concrete, Color.Parse("#5E6E54"), 0.6f, 0.6f), new(Pattern.Grate, Color.Parse("#56605E"), 0.5f), new(Pattern.Tiles, Color.Parse("#B8B294"), 0.7f, 0.5f)],
        Walls = [new(Pattern.Tiles, Color.Parse("#B4AC8C"), 0.6f, 0.6f), new(Pattern.Panels, Color.Parse("#8C8468"))],
        Trim = new(Pattern.Trim, Color.Parse("#2E3A2C"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#A09A7C"), 0.4f),
        Pipe = new(Pattern.Trim, Color.Parse("#8E8A70"), 0.6f),
    };

    /// Of the laboratories: dark green round a white floor, so that nobody looks elsewhere.
    public static readonly LevelStyle Surgery = new()
    {
        Floors = [new(Pattern.Tiles, Color.Parse("#2E4A42"), 0.9f, 0.3f), new(Pattern.Tiles, Color.Parse("#1C2E2A"), 0.8f, 0.4f), new(Pattern.Grate, Color.Parse("#56605E"), 0.5f), new(Pattern.Tiles, Color.Parse("#C4D0CA"), 0.9f, 0.1f)],
        Walls = [new(Pattern.Tiles, Color.Parse("#4E7468"), 0.8f, 0.3f)],
        Trim = new(Pattern.Trim, Color.Parse("#1A2A28"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#86A096"), 0.6f),
        HasFittings = false,
    };

    /// Of the laboratories: brown linoleum, wood and dust.
    public static readonly LevelStyle Records = new()
    {
        Floors = [new(Pattern.Concrete, Color.Parse("#A88460"), 0.6f, 0.4f), new(Pattern.Concrete, Color.Parse("#6A4C38"), 0.4f, 0.5f), new(Pattern.Grate, Color.Parse("#56504A"), 0.5f), new(Pattern.Tiles, Color.Parse("#8A7A5C"), 0.6f, 0.5f)],
        Walls = [new(Pattern.Panels, Color.Parse("#7E7256"), 0.3f, 0.4f)],
        Trim = new(Pattern.Trim, Color.Parse("#33261C"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#9A8660"), 0.4f),
    };
}
