/*
 * Paints a sheet of paper in layers, each over the last: a shadow offset to the lower right, the
 * paper in the element's Color, darkened edges, then two folds with a hole near each. Offsets are
 * multiplied by brush.Pixel, so they scale with it.
 */
namespace Drossen.Content;

/// <summary>A sheet that was folded twice and filed once.</summary>
internal sealed class LetterPaper : Element
{
    internal static readonly Color Ink = Color.Parse("#0A0F0C"), RedInk = Color.Parse("#7A140A");
    private static readonly Color _shade = Color.Parse("#1A1408");

    protected override void Draw(Brush brush)
    {
        const int EDGES = 10;
        const float HOLE = 60;
        var area = brush.Area;
        float pixel = brush.Pixel;
        brush.Fill(new(area.Min + new Vector2(5, -6) * pixel, area.Max + new Vector2(5, -6) * pixel), Color.Black with { A = 0.5f });
        brush.Fill(area, Color);
        // Ten nested frames, each two pixels further in and fainter: alpha 0.14 at the rim, 0.126
        // next, and 0.014 for the last, 18 pixels in.
        for (int i = 0; i < EDGES; i++)         // it has lain about
            brush.Frame(new(area.Min + new Vector2(i * 2 * pixel), area.Max - new Vector2(i * 2 * pixel)), _shade with { A = 0.14f * (1 - (float)i / EDGES) }, 2);
        foreach (float fold in (ReadOnlySpan<float>)[1 / 3f, 2 / 3f])
        {
            float y = area.Min.Y + fold * area.Height;
            brush.Fill(new(new(area.Min.X, y - pixel), new(area.Max.X, y)), _shade with { A = 0.16f });
            brush.Fill(new(new(area.Min.X, y), new(area.Max.X, y + pixel)), Color.White with { A = 0.12f });
            brush.Write("●", new(area.Min.X + 10 * pixel, area.Min.Y + area.Height / 2 + (fold < 0.5f ? -HOLE : HOLE + 32) * pixel), Hue.Night, 2 * pixel);
        }
    }
}
