namespace Engine;

/// What a surface of a level is made of. `Wear` runs from 0, just cleaned, to 1, given up.
public readonly record struct Finish(Pattern Pattern, Color Color, float Gloss = 0.35f, float Wear = 0.5f);

/// How the floors and walls of a level part look.
public sealed class LevelStyle
{
    public Finish[] Floors { get; init; } = [new(Pattern.Plates, Color.Parse("#5D6A68")), new(Pattern.Hazard, Color.White)];
    public Finish[] Walls { get; init; } = [new(Pattern.Panels, Color.Parse("#586461"))];
    /// Skirtings, ledges, ribs.
    public Finish Trim { get; init; } = new(Pattern.Trim, Color.Parse("#2C3331"), 0.4f);
    public Finish Ledge { get; init; } = new(Pattern.Trim, Color.Parse("#4B5552"), 0.4f);
    public Finish Pipe { get; init; } = new(Pattern.Trim, Color.Parse("#6A4A35"), 0.5f);
    /// The tops of pillars.
    public Finish Cap { get; init; } = new(Pattern.Roof, Color.Parse("#8D9994"), 0.3f);
    /// The tops of walls, and what lies between the rooms.
    public Finish Roof { get; init; } = new(Pattern.Deck, Color.Parse("#2C3334"), 0.3f);
    /// The ground of pits.
    public Finish Pit { get; init; } = new(Pattern.Concrete, Color.Parse("#4A5250"), 0.4f, 1);
    public float WallHeight { get; init; } = 7;
    /// Pipes, ribs, vents and switch boxes on the walls.
    public bool HasFittings { get; init; } = true;
}
