namespace Drossen.Content;

/// <summary>Lies behind a row's text and lights up while the row has the focus, which its text shows by a ">".</summary>
internal sealed class RowLight : Element
{
    internal Label _label = null!;

    protected override void Draw(Brush brush)
    {
        if (!_label.Text.StartsWith('>'))
            return;
        var area = brush.Area;
        brush.Fill(area, Hue.Focus);
        brush.Fill(area with { Max = new(area.Min.X + 3 * brush.Pixel, area.Max.Y) }, Hue.Signal);
    }
}
