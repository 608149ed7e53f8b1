/*
 * Defines one style as fixed data, with the same sea in its pit and outside. The order of Floors
 * and Walls counts, since style texts address them by position: `.` is the first floor, `;` the
 * fourth.
 */
namespace Drossen.Content;

public static partial class LevelStyles
{
    /// <summary>
    /// Must stand above Barge: static fields are set in the order of the text, and further down it
    /// would still be the default when Barge reads it.
    /// </summary>
    private static readonly Finish _sea = new(Pattern.Sea, Color.Parse("#2C4450"), 0.9f);

    /// Rust on a black sea.
    public static readonly LevelStyle Barge = new()
    {
        Floors = [new(Pattern.Plates, Color.Parse("#7A4A3A"), 0.6f, 0.9f), new(Pattern.Hazard, Color.White), new(Pattern.Grate, Color.Parse("#5C5650"), 0.6f), new(Pattern.Plates, Color.Parse("#4C5C5A"), 0.6f, 0.6f)],
        Walls = [new(Pattern.Panels, Color.Parse("#A8A290"), 0.4f, 1)],
        Trim = new(Pattern.Trim, Color.Parse("#5A2A20"), 0.4f),
        Ledge = new(Pattern.Trim, Color.Parse("#8A8272"), 0.4f),
        Roof = new(Pattern.Plates, Color.Parse("#5E6660"), 0.5f, 0.8f),
        Railing = new(Pattern.Trim, Color.Parse("#B8B4A0"), 0.5f),
        Pits = [new() { Ground = default, Depth = 8, Level = 4.5f, Surface = _sea, Drift = new(-5, 0), HasRailing = true }],
        HasFittings = false,
        Outside = new(_sea, -4.5f),
        Air = new() { AmbientBelow = Color.Parse("#22303C"), AmbientAbove = Color.Parse("#364856"), KeyColor = Color.Parse("#5A6E7C") },
    };
}
