namespace Engine;

/// <summary>A picture, or a plain colour without one.</summary>
public sealed class Image : Element
{
    public Picture? Picture { get; set; }
    /// <summary>The part of the picture that is shown, 0 to 1 from its lower left corner.</summary>
    public Rect Window { get; set; } = Rect.Of(0, 0, 1, 1);
    /// <summary>How much of it is shown, 0 to 1 from the left, or from below.</summary>
    public float Fill { get; set; } = 1;
    public bool FillsUpward { get; set; }

    /// <summary>As large as its picture, each of its dots a canvas pixel.</summary>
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
