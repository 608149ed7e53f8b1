namespace Engine;

/// <summary>A frame in its colour round a plain ground.</summary>
public sealed class Box : Element
{
    public Color Ground { get; set; } = Color.Clear;
    /// <summary>Of the frame, in canvas pixels.</summary>
    public float Border { get; set; } = 1;

    protected override void Draw(Brush brush)
    {
        brush.Fill(brush.Area, Ground);
        brush.Frame(brush.Area, Color, Border);
    }
}
