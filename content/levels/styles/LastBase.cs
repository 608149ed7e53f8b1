namespace Drossen.Content;

public static partial class LevelStyles
{
    /// Flesh has taken over the base, which still works: its floor shows where people walked.
    public static readonly LevelStyle LastBase = new()
    {
        Floors = [new(Pattern.Plates, Color.Parse("#6E7478"), 0.5f, 0.2f), new(Pattern.Flesh, Color.Parse("#7D3534"), 0.8f, Spread: 0.62f), new(Pattern.Grate, Color.Parse("#5E6468"), 0.5f)],
        Walls = [new(Pattern.Flesh, Color.Parse("#8E3A34"), 0.8f, 0.9f)],
        Ledge = new(Pattern.Flesh, Color.Parse("#B8685C"), 0.8f, 0.9f),
        Roof = new(Pattern.Brain, Color.Parse("#9A6460"), 0.5f),
        HasFittings = false,
        Roughness = 0.9f,
        Lean = 1.5f,
        Air = new() { AmbientBelow = Color.Parse("#30181C"), AmbientAbove = Color.Parse("#3A2C30"), KeyColor = Color.Parse("#4C4448") },
    };

    /// Of the last base: halls that were built to last, with flesh at their feet.
    public static readonly LevelStyle LastHalls = LastBase with
    {
        Walls = [new(Pattern.Panels, Color.Parse("#78828A"), 0.5f, 0.2f)],
        Trim = new(Pattern.Trim, Color.Parse("#2A3238"), 0.5f),
        Ledge = new(Pattern.Trim, Color.Parse("#9AA6AC"), 0.5f),
        Pipe = new(Pattern.Flesh, Color.Parse("#9A4038"), 0.9f),
        HasFittings = true,
        Roughness = null,
    };
}
