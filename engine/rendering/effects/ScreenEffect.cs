namespace Engine;

/// <summary>One change to the finished picture; it costs nothing while it is off.</summary>
public sealed class ScreenEffect(float strength, bool enabled = false)
{
    public bool Enabled { get; set; } = enabled;
    public float Strength { get; set; } = strength;

    /// <summary>What counts: 0 while it is off.</summary>
    internal float Value => Enabled ? Strength : 0;
}
