namespace Engine;

/// What lies round rooms that are not dug into anything: below a train, under a scaffold, round a ship. It lies `Height` above their floors, mostly far below 0.
public sealed record Outside(Finish Ground, float Height)
{
    /// What the rooms look like from out there.
    public Finish Shell { get; init; } = new(Pattern.Panels, Color.Parse("#4B5552"));
    /// Of walls with nothing behind them.
    public float WallDepth { get; init; } = 1.2f;
    /// How far the rooms reach below their floors.
    public float Keel { get; init; } = 1.5f;
    /// Columns below the walls, down to the ground.
    public bool HasColumns { get; init; }
}
