namespace Drossen;

/// <summary>Moves a column and the ruler beside it, which is there only where the column is too long.</summary>
public sealed class ScrollBar(ScrollArea area, Element track, Element ruler)
{
    public float Offset => area.Offset;

    public void Fit(float contentHeight)
    {
        area.ContentHeight = contentHeight;
        ruler.Enabled = track.Enabled = contentHeight > area.Size.Y;
    }

    /// <summary>1 shows the column's top, 0 its end.</summary>
    public void ScrollTo(float offset)
    {
        area.Offset = Math.Clamp(offset, 0, 1);
        ruler.Position = track.Position - new Vector2(0, (track.Size.Y - ruler.Size.Y) * (1 - area.Offset));
    }
}
