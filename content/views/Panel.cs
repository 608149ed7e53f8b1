/*
 * Draws a framed sheet and, if there is a title, a raised head with the title and thin lines. The
 * title is kept as a ready string: Translate asks _titleOf again on enabling, on a language change
 * and on a change of start screen view, and Draw reads what was stored. Subclasses can reuse
 * DrawFrame and DrawTitle.
 */
namespace Drossen.Content;

/// <summary>A sheet of a terminal: a frame with marked corners and, when it has a title, a head 20 canvas pixels high.</summary>
internal class Panel : Element
{
    internal const float HEAD = 20;
    /// <summary>The company's.</summary>
    internal const string MARK = "NUVOos";

    /// <summary>In the player's language.</summary>
    internal Func<string>? _titleOf;
    /// <summary>
    /// Empty means that no head is drawn; Translate falls back to this when there is no _titleOf.
    /// </summary>
    private string _title = "";

    protected override void OnCreate()
    {
        EventManager.OnLanguageChange.Add(Translate);
        EventManager.OnStartScreenViewChange.Add(_ => Translate());
    }

    protected override void OnEnable() => Translate();

    private void Translate() => _title = _titleOf?.Invoke().ToUpperInvariant() ?? "";

    protected override void Draw(Brush brush)
    {
        float pixel = brush.Pixel;
        var area = brush.Area;
        brush.Fill(area, Hue.Ground);
        if (_title != "")
        {
            brush.Fill(new(new(area.Min.X, area.Max.Y - HEAD * pixel), area.Max), Hue.Raised);
            DrawTitle(brush, new(area.Min.X, area.Max.Y), area.Max.X);
        }
        DrawFrame(brush, area);
    }

    protected static void DrawFrame(Brush brush, Rect area)
    {
        brush.Frame(area, Hue.Line);
        var across = new Vector2(8, 2) * brush.Pixel;
        var up = new Vector2(2, 8) * brush.Pixel;
        foreach (var corner in (ReadOnlySpan<Vector2>)[Corner.TopLeft, Corner.TopRight, Corner.BottomLeft, Corner.BottomRight])
        {
            var at = area.Min + corner * area.Size;
            // A corner is 0 or 1 on each axis, so the marks stay inside the area: at the top right
            // this one runs from at - across to at, at the bottom left from at to at + across.
            brush.Fill(new(at - corner * across, at - corner * across + across), Hue.Signal);
            brush.Fill(new(at - corner * up, at - corner * up + up), Hue.Signal);
        }
    }

    /// <summary>Thin lines run from it to the right.</summary>
    protected void DrawTitle(Brush brush, Vector2 topLeft, float right)
    {
        float pixel = brush.Pixel, from = topLeft.X + 10 * pixel;
        if (_title != "")
            from += brush.Write(_title, new(from, topLeft.Y - 2 * pixel), Hue.Amber, pixel) + 8 * pixel;
        // Four lines, 6, 9, 12 and 15 pixels under the top edge, begin 8 pixels after the title,
        // or at the left margin when there is none.
        for (int i = 0; i < 4; i++)
        {
            float y = topLeft.Y - (6 + i * 3) * pixel;
            brush.Fill(new(new(from, y - pixel), new(right - 10 * pixel, y)), Hue.Line);
        }
    }
}
