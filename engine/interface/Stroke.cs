namespace Engine;

/// A straight line between two points of the screen, in pixels.
public sealed class Stroke : Element
{
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    /// In canvas pixels.
    public float Width { get; set; } = 1;

    protected override void Draw(Brush brush) { }
}
