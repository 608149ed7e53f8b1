namespace Engine;

/// <summary>What lies round rooms that are not dug into anything: below a train, under a scaffold, round a ship. It lies `Height` above their floors, mostly far below 0.</summary>
public sealed record Outside(Finish Ground, float Height)
{
    /// <summary>What the rooms look like from out there.</summary>
    public Finish Shell { get; init; } = new(Pattern.Panels, Color.Parse("#4B5552"));
    /// <summary>Of walls with nothing behind them.</summary>
    public float WallDepth { get; init; } = 1.2f;
    /// <summary>How far the rooms reach below their floors.</summary>
    public float Keel { get; init; } = 1.5f;
    /// <summary>Columns below the walls, down to the ground.</summary>
    public bool HasColumns { get; init; }
}
