namespace Engine;

/// Text as it stands: line ends and runs of blanks count, no sign has a hidden meaning.
public sealed class Label : Element
{
    private const int GROUND_EDGE = 5;
    private readonly TextLayout _layout = new();
    private string _text = "";
    private float _laidOutWidth = -1;
    private int _fontVersion;

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value ?? "";
            _laidOutWidth = -1;
        }
    }

    /// Height of a letter's cell in canvas pixels. Whole multiples of 16 are drawn dot by dot.
    public float FontSize { get; set; } = Font.Height;
    /// A factor on the distance between lines.
    public float LineSpacing { get; set; } = 1;
    /// Where in its rectangle the text lies.
    public Vector2 Align { get; set; } = Corner.TopLeft;
    /// Breaks lines that are wider than its rectangle.
    public bool Wrap { get; set; }
    /// How many characters are shown, for typed text; all below 0. Lines never move while it grows.
    public int Shown { get; set; } = -1;
    /// A block after the last character shown.
    public bool Cursor { get; set; }
    /// What stands in square brackets looks like a key.
    public bool ShowsKeys { get; set; }
    /// What follows the last ": " of a line stands at the right end, behind dots.
    public bool IsTable { get; set; }
    /// Of the first line, where it is a title.
    public Color? Heading { get; set; }
    /// Lies behind texts that stand over a picture; none at first.
    public Color Shadow { get; set; } = Color.Clear;
    /// Lies behind each line, for words that stand over other words; none at first.
    public Color Ground { get; set; } = Color.Clear;

    /// Of the whole text, laid out now.
    public Vector2 PreferredSize
    {
        get
        {
            float dot = Dot;
            var layout = LayOut(Wrap ? Width : 0, dot);
            return new Vector2(layout.Width, layout.Starts.Count * Step) * dot;
        }
    }

    /// Where its letters are, on the screen.
    public Rect Written
    {
        get
        {
            var frame = Frame.Of(Object);
            var size = PreferredSize;
            var min = frame.Area.Min + Align * (frame.Area.Size - size);
            return (frame with { Area = new(min, min + size) }).OnScreen;
        }
    }

    /// The index of each line's first character, laid out now.
    public IReadOnlyList<int> Lines => LayOut(Wrap ? Width : 0, Dot).Starts;

    /// From line to line, in dots.
    private float Step => Font.LineHeight * LineSpacing;

    /// Size of the font's dots in units of layout.
    private float Dot => FontSize / Font.Height / (Canvas.Of(Object)?.Unit ?? 1);

    private float Width => Stretch.X == 0 ? Size.X : Frame.Of(Object).Area.Width;

    private TextLayout LayOut(float width, float dot)
    {
        float dots = width / dot;
        if (_laidOutWidth != dots || _fontVersion != Font.Version)
        {
            _layout.Break(_text, dots);
            (_laidOutWidth, _fontVersion) = (dots, Font.Version);
        }
        return _layout;
    }

    protected override void Draw(Brush brush)
    {
        float dot = FontSize / Font.Height * brush.Pixel;
        var layout = LayOut(Wrap ? brush.Area.Width : 0, dot);
        int end = Shown < 0 ? _text.Length : Math.Min(Shown, _text.Length);
        float step = Step * dot;
        float top = brush.Area.Max.Y - (1 - Align.Y) * (brush.Area.Height - layout.Starts.Count * step);
        for (int i = 0; i < layout.Starts.Count && layout.Starts[i] <= end; i++, top -= step)
        {
            if (!brush.Sees(top - step, top))
                continue;
            int start = layout.Starts[i], next = i + 1 < layout.Starts.Count ? layout.Starts[i + 1] : _text.Length + 1;
            var at = new Vector2(brush.Area.Min.X + Align.X * (brush.Area.Width - layout.Widths[i] * dot), top);
            var line = _text.AsSpan(start, Math.Min(next, end) - start);
            var color = i == 0 || IsTable && line.TrimEnd('\n').EndsWith(":") ? Heading ?? Color : Color;
            if (Ground.A > 0 && !line.IsEmpty)
                brush.Fill(Rect.Of(at.X - GROUND_EDGE * dot, top - (Font.Height + 1) * dot, (layout.Widths[i] + 2 * GROUND_EDGE) * dot, (Font.Height + 1) * dot), Ground);
            if (Shadow.A > 0)
                Write(brush, line, at + new Vector2(dot, -dot), Shadow, dot);
            at.X += Write(brush, line, at, color, dot);
            if (Cursor && end < next)
                brush.Write("¦", at, color, dot);
        }
    }

    private float Write(Brush brush, ReadOnlySpan<char> line, Vector2 at, Color color, float dot) =>
        ShowsKeys ? brush.WriteKeys(line, at, color, dot)
        : IsTable && line.LastIndexOf(": ") is var end and > 0 ? WriteEntry(brush, line[..end], line[(end + 2)..].TrimEnd('\n'), at, color, dot)
        : brush.Write(line, at, color, dot);

    private static float WriteEntry(Brush brush, ReadOnlySpan<char> name, ReadOnlySpan<char> value, Vector2 at, Color color, float dot)
    {
        const int Step = 8;
        float width = brush.Area.Max.X - at.X, end = brush.Area.Max.X - Font.Width(value) * dot;
        float from = at.X + brush.Write(name, at, color with { A = color.A * 0.7f }, dot) + Step * dot;
        for (float x = end - 2 * Step * dot; x >= from; x -= Step * dot)
            brush.Write(".", new(x, at.Y), color with { A = color.A * 0.3f }, dot);
        brush.Write(value, new(end, at.Y), color, dot);
        return width;
    }

    /// The character of the first line under a point of the screen; -1 where there is none.
    public int At(Vector2 pixel)
    {
        var frame = Frame.Of(Object);
        float dot = Dot;
        if (!Matrix3x2.Invert(frame.ToScreen, out var toLabel))
            return -1;
        var size = PreferredSize;
        var at = Vector2.Transform(pixel, toLabel) - frame.Area.Min - Align * (frame.Area.Size - size);
        if (at.X < 0 || at.Y < 0 || at.Y > size.Y)
            return -1;
        for (int i = 0; i < _text.Length; i++)
            if ((at.X -= Font.Advance(i > 0 ? _text[i - 1] : default, _text[i]) * dot) < 0)
                return i;
        return -1;
    }
}
