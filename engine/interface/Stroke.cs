namespace Engine;

/// <summary>A straight line to a point that is given from its pivot.</summary>
public sealed class Stroke : Element
{
    public Vector2 To { get; set; }
    /// <summary>In canvas pixels.</summary>
    public float Width { get; set; } = 1;

    protected override void Draw(Brush brush) => brush.Line(default, To, Color, Width);
}
