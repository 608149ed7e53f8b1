namespace Engine;

/// <summary>Sunk ground that nobody can walk into: shafts, channels, the beds of railways, the sea.</summary>
public sealed record Pit
{
    /// <summary>Without a pattern one looks through it at what lies outside, or into the dark.</summary>
    public Finish Ground { get; init; } = new(Pattern.Concrete, Color.Parse("#4A5250"), 0.4f, 1);
    public float Depth { get; init; } = 9;
    /// <summary>How far its sides slope in, round as a trough; 0 for upright ones.</summary>
    public float Bank { get; init; }
    /// <summary>What fills it, up to so far below the floors.</summary>
    public Finish? Surface { get; init; }
    public float Level { get; init; } = 2;
    /// <summary>The way that all of it goes, in units a second, where the map says no other.</summary>
    public Vector2 Drift { get; init; }
    /// <summary>What fills it may run off in play: what lies below is built as well.</summary>
    public bool CanRunDry { get; init; }
    /// <summary>Along all of its edges, not only on bridges.</summary>
    public bool HasRailing { get; init; }
    /// <summary>Rails lie in it, a track in each three cells.</summary>
    public bool HasTracks { get; init; }
    /// <summary>Painted on the floor along its edges.</summary>
    public Finish? Line { get; init; }

    /// <summary>Whether one sees through it.</summary>
    internal bool IsHole => Ground.Pattern == Pattern.None;

    /// <summary>How deep the ground lies so far from the edge.</summary>
    internal float GroundAt(float away) => Bank == 0 ? Depth : Depth * MathF.Sin(Math.Clamp(away / Bank, 0, 1) * MathF.PI / 2);

    /// <summary>How far from the edge the surface begins.</summary>
    internal float Shore => Bank * MathF.Asin(MathF.Min(Level / Depth, 1)) * 2 / MathF.PI;
}
