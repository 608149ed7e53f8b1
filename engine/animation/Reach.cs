namespace Engine;

/// <summary>Where the tip of a limb is held.</summary>
internal readonly record struct Reach(Vector3 Tip, Vector3 Place, string? Shin);
