namespace Engine;

/// What happens to the picture of the camera or canvas on the same object, before it reaches the screen.
public sealed class ScreenEffects : Component
{
    /// Light that runs over its edges.
    public ScreenEffect Bloom { get; } = new(1);
    /// Film: strength is the exposure; bright light keeps its colour, shadows turn teal.
    public ScreenEffect Film { get; } = new(1.1f);
    /// Few shades, mixed by a pattern of dots.
    public ScreenEffect Dither { get; } = new(1);
    /// Blurs what is nearer or farther than `FocusDistance`.
    public ScreenEffect DepthOfField { get; } = new(1);
    public float FocusDistance { get; set; } = 50;
    /// A dark line round characters.
    public ScreenEffect Outline { get; } = new(0.78f);

    /// Strength is the number of blocks across the picture; they are square.
    public ScreenEffect Pixelation { get; } = new(448);
    public ScreenEffect ScanLines { get; } = new(0.28f);
    public ScreenEffect LensCurve { get; } = new(0.035f);
    /// Strength is its width at the edge, in blocks.
    public ScreenEffect ColourFringe { get; } = new(1.1f);
    public ScreenEffect Vignette { get; } = new(0.32f);
    /// Of what a camera sees.
    public ScreenEffect Grain { get; } = new(0.055f);

    /// The picture streaks away from its middle: 0 to 1.
    public ScreenEffect RadialBlur { get; } = new(0);
    /// Blocks of broken signal: 0 to 0.5.
    public ScreenEffect DigitalNoise { get; } = new(0.25f);
    /// A worn tape: 0 to 1.
    public ScreenEffect OldTape { get; } = new(1);

    /// Whether more is to be done than at the size of its blocks.
    internal bool BendsPicture => ScanLines.Value + LensCurve.Value + DigitalNoise.Value + OldTape.Value > 0;

    /// Neither film nor what belongs to it: light as it is.
    internal bool IsBare => Film.Value + Dither.Value + Outline.Value + Grain.Value == 0;

    /// Whether a finished picture looks different with them.
    internal bool ChangesPicture =>
        IsActive && Bloom.Value + ScanLines.Value + LensCurve.Value + ColourFringe.Value + Vignette.Value + Grain.Value + DigitalNoise.Value + OldTape.Value > 0;
}
