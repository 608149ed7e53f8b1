namespace Engine;

/// A picture, or a plain colour without one.
public sealed class Image : Element
{
    public Picture? Picture { get; set; }
    /// The part of the picture that is shown, 0 to 1 from its lower left corner.
    public Rect Window { get; set; } = Rect.Of(0, 0, 1, 1);
    /// How much of it is shown, 0 to 1 from the left, or from below.
    public float Fill { get; set; } = 1;
    public bool FillsUpward { get; set; }

    /// As large as its picture, each of its dots a canvas pixel.
    public void Fit()
    {
        if (Picture != null)
            Size = new Vector2(Picture.Width, Picture.Height) / (Canvas.Of(Object)?.Unit ?? 1);
    }

    protected override void Draw(Brush brush)
    {
        var share = FillsUpward ? new Vector2(1, Math.Clamp(Fill, 0, 1)) : new Vector2(Math.Clamp(Fill, 0, 1), 1);
        var area = new Rect(brush.Area.Min, brush.Area.Min + brush.Area.Size * share);
        if (area.IsEmpty)
            return;
        if (Picture == null)
            brush.Fill(area, Color);
        else
            brush.Picture(Picture, area, Color, new(Window.Min, Window.Min + Window.Size * share));
    }
}
