namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Thin walls, and the tunnel's ground below.
    public static readonly LevelStyle Train = new()
    {
        Floors = [new(Pattern.Boards, Color.Parse("#76563C"), 0.6f, 0.5f), new(Pattern.Plates, Color.Parse("#6A6658"), 0.5f, 0.2f), new(Pattern.Roof, Color.Parse("#4A2628"), 0.03f), new(Pattern.Tiles, Color.Parse("#8A8672"), 0.8f, 0.4f)],
        Walls = [new(Pattern.Panels, Color.Parse("#4A706C"), 0.6f, 0.3f), new(Pattern.Panels, Color.Parse("#7A5A3A"), 0.6f, 0.2f)],
        Trim = new(Pattern.Trim, Color.Parse("#3A2418"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#A08A54"), 0.7f),
        Roof = new(Pattern.Roof, Color.Parse("#4E7A74"), 0.6f),
        Pits = [new() { Ground = default, Depth = 1.5f }],
        HasFittings = false,
        Outside = new(new(Pattern.Ballast, Color.Parse("#86827A"), 0.2f), -5) { Shell = new(Pattern.Panels, Color.Parse("#2E5450"), 0.6f, 0.6f) },
    };
}
