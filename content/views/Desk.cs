namespace Drossen.Content;

/// <summary>The frame of a whole screen: the company's mark, what is open, lamps that show the machine at work, and a foot for the keys.</summary>
internal sealed class Desk : Panel
{
    internal const float MARGIN = 14, FOOT = 30;
    private const int LAMPS = 6;

    protected override void Draw(Brush brush)
    {
        float pixel = brush.Pixel;
        var inset = new Vector2(MARGIN * pixel);
        var area = new Rect(brush.Area.Min + inset, brush.Area.Max - inset);
        float top = area.Max.Y, left = area.Min.X;
        brush.Fill(new(new(left, top - HEAD * pixel), area.Max), Hue.Raised);
        float mark = Font.Width(MARK) * pixel + 16 * pixel;
        brush.Fill(new(new(left, top - HEAD * pixel), new(left + mark, top)), Hue.Amber);
        brush.Write(MARK, new(left + 8 * pixel, top - 2 * pixel), Hue.Night, pixel);
        DrawTitle(brush, new(left + mark, top), DrawLamps(brush, area.Max, pixel));
        brush.Fill(new(area.Min, new(area.Max.X, area.Min.Y + FOOT * pixel)), Hue.Ground with { A = 0.6f });
        brush.Fill(new(area.Min + new Vector2(0, FOOT * pixel), new(area.Max.X, area.Min.Y + (FOOT + 1) * pixel)), Hue.Line);
        DrawFrame(brush, area);
    }

    /// <summary>Draws the flickering lamps, and returns the x at which they begin.</summary>
    private static float DrawLamps(Brush brush, Vector2 corner, float pixel)
    {
        float x = corner.X - 8 * pixel;
        for (int i = 0; i < LAMPS; i++)
        {
            x -= 8 * pixel;
            bool isLit = MathF.Sin((float)(Time.RealNow % 1000) * (3.1f + i * 1.7f) + i * i) > 0.2f;
            brush.Fill(Rect.Of(x, corner.Y - 13 * pixel, 5 * pixel, 6 * pixel), isLit ? Hue.Signal : Hue.Line);
        }
        return x;
    }
}
