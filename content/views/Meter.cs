/*
 * Draws a frame and up to ten filled parts, as many as _value calls for.
 */
namespace Drossen.Content;

/// A bar in ten parts.
internal sealed class Meter : Element
{
    /// 0 to 1.
    internal float _value;

    protected override void Draw(Brush brush)
    {
        var area = brush.Area;
        float pixel = brush.Pixel, part = (area.Width - 4 * pixel) / 10;
        brush.Frame(area, Hue.Line);
        for (int i = 0; i < 10; i++)
        {
            // At 0.37, parts 0 to 2 are full, part 3 gets 0.7 of its width and the rest 0.
            float full = Math.Clamp(_value * 10 - i, 0, 1);
            float x = area.Min.X + 3 * pixel + i * part;
            if (full > 0)
                brush.Fill(new(new(x, area.Min.Y + 3 * pixel), new(x + full * (part - 2 * pixel), area.Max.Y - 3 * pixel)), Color);
        }
    }
}
