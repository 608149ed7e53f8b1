namespace Engine;

/// Sunk ground that nobody can walk into: shafts, channels, the beds of railways, the sea.
public sealed record Pit
{
    /// Without a pattern one looks through it at what lies outside, or into the dark.
    public Finish Ground { get; init; } = new(Pattern.Concrete, Color.Parse("#4A5250"), 0.4f, 1);
    public float Depth { get; init; } = 9;
    /// How far its sides slope in, round as a trough; 0 for upright ones.
    public float Bank { get; init; }
    /// What fills it, up to so far below the floors.
    public Finish? Surface { get; init; }
    public float Level { get; init; } = 2;
    /// The way that all of it goes, in units a second, where the map says no other.
    public Vector2 Drift { get; init; }
    /// What fills it may run off in play: what lies below is built as well.
    public bool CanRunDry { get; init; }
    /// Along all of its edges, not only on bridges.
    public bool HasRailing { get; init; }
    /// Rails lie in it, a track in each three cells.
    public bool HasTracks { get; init; }
    /// Painted on the floor along its edges.
    public Finish? Line { get; init; }

    /// Whether one sees through it.
    internal bool IsHole => Ground.Pattern == Pattern.None;

    /// How deep the ground lies so far from the edge.
    internal float GroundAt(float away) => Bank == 0 ? Depth : Depth * MathF.Sin(Math.Clamp(away / Bank, 0, 1) * MathF.PI / 2);

    /// How far from the edge the surface begins.
    internal float Shore => Bank * MathF.Asin(MathF.Min(Level / Depth, 1)) * 2 / MathF.PI;
}
