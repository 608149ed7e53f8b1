namespace Engine;

/// <summary>What happens to the picture of the camera or canvas on the same object, before it reaches the screen.</summary>
public sealed class ScreenEffects : Component
{
    /// <summary>Light that runs over its edges.</summary>
    public ScreenEffect Bloom { get; } = new(1);
    /// <summary>Film: strength is the exposure; bright light keeps its colour, shadows turn teal.</summary>
    public ScreenEffect Film { get; } = new(1.1f);
    /// <summary>Few shades, mixed by a pattern of dots.</summary>
    public ScreenEffect Dither { get; } = new(1);
    /// <summary>Blurs what is nearer or farther than `FocusDistance`.</summary>
    public ScreenEffect DepthOfField { get; } = new(1);
    public float FocusDistance { get; set; } = 50;
    /// <summary>A dark line round characters.</summary>
    public ScreenEffect Outline { get; } = new(0.78f);

    /// <summary>Strength is the number of blocks across the picture; they are square.</summary>
    public ScreenEffect Pixelation { get; } = new(448);
    public ScreenEffect ScanLines { get; } = new(0.28f);
    public ScreenEffect LensCurve { get; } = new(0.035f);
    /// <summary>Strength is its width at the edge, in blocks.</summary>
    public ScreenEffect ColourFringe { get; } = new(1.1f);
    public ScreenEffect Vignette { get; } = new(0.32f);
    /// <summary>Of what a camera sees.</summary>
    public ScreenEffect Grain { get; } = new(0.055f);

    /// <summary>The picture streaks away from its middle: 0 to 1.</summary>
    public ScreenEffect RadialBlur { get; } = new(0);
    /// <summary>Blocks of broken signal: 0 to 0.5.</summary>
    public ScreenEffect DigitalNoise { get; } = new(0.25f);
    /// <summary>A worn tape: 0 to 1.</summary>
    public ScreenEffect OldTape { get; } = new(1);

    /// <summary>Whether more is to be done than at the size of its blocks.</summary>
    internal bool BendsPicture => ScanLines.Value + LensCurve.Value + DigitalNoise.Value + OldTape.Value > 0;

    /// <summary>Neither film nor what belongs to it: light as it is.</summary>
    internal bool IsBare => Film.Value + Dither.Value + Outline.Value + Grain.Value == 0;

    /// <summary>Whether a finished picture looks different with them.</summary>
    internal bool ChangesPicture =>
        IsActive && Bloom.Value + ScanLines.Value + LensCurve.Value + ColourFringe.Value + Vignette.Value + Grain.Value + DigitalNoise.Value + OldTape.Value > 0;
}
