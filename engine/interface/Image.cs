namespace Engine;

/// A picture, or a plain colour without one.
public sealed class Image : Element
{
    /// How much of it is shown, from 0 to 1, from the left or from below.
    public float Fill { get; set; } = 1;
    public bool FillsUpward { get; set; }

    protected override void Draw(Brush brush) { }
}
