namespace Drossen.Content;

/// A sheet of a terminal: a frame with marked corners and, when it has a title, a head 20 canvas pixels high.
internal sealed class Panel : Element
{
    internal const float HEAD = 20;

    internal string _title = "";
    /// The field of the texts that the title shows in the player's language.
    internal string _titleField = "";
    /// At the right end of the head.
    internal string _note = "";

    protected override void OnCreate() => EventManager.OnLanguageChange.Add(Translate);

    protected override void OnEnable() => Translate();

    private void Translate()
    {
        if (_titleField != "")
            _title = GameData.locale.Text(_titleField).ToUpperInvariant();
    }

    protected override void Draw(Brush brush)
    {
        float pixel = brush.Pixel;
        var (min, max) = (brush.Area.Min, brush.Area.Max);
        brush.Fill(brush.Area, Hue.Ground);
        if (_title != "")
            DrawHead(brush, new(min.X, max.Y), max.X, pixel);
        brush.Frame(brush.Area, Hue.Line);
        var across = new Vector2(8, 2) * pixel;
        var up = new Vector2(2, 8) * pixel;
        foreach (var corner in (ReadOnlySpan<Vector2>)[Corner.TopLeft, Corner.TopRight, Corner.BottomLeft, Corner.BottomRight])
        {
            var at = min + corner * (max - min);
            brush.Fill(new(at - corner * across, at - corner * across + across), Hue.Signal);
            brush.Fill(new(at - corner * up, at - corner * up + up), Hue.Signal);
        }
    }

    /// Thin lines run from the title to the note.
    private void DrawHead(Brush brush, Vector2 topLeft, float right, float pixel)
    {
        brush.Fill(new(new(topLeft.X, topLeft.Y - HEAD * pixel), new(right, topLeft.Y)), Hue.Raised);
        float from = topLeft.X + 10 * pixel;
        from += brush.Write(_title, new(from, topLeft.Y - 2 * pixel), Hue.Amber, pixel) + 8 * pixel;
        float to = right - 10 * pixel;
        if (_note != "")
        {
            to -= Font.Width(_note) * pixel;
            brush.Write(_note, new(to, topLeft.Y - 2 * pixel), Hue.Soft, pixel);
            to -= 8 * pixel;
        }
        for (int i = 0; i < 4; i++)
        {
            float y = topLeft.Y - (6 + i * 3) * pixel;
            brush.Fill(new(new(from, y - pixel), new(to, y)), Hue.Line);
        }
    }
}
