namespace Engine;

/// <summary>Text as it stands: line ends and runs of blanks count, no sign has a hidden meaning.</summary>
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

    /// <summary>Height of a letter's cell in canvas pixels. Whole multiples of 16 are drawn dot by dot.</summary>
    public float FontSize { get; set; } = Font.Height;
    /// <summary>A factor on the distance between lines.</summary>
    public float LineSpacing { get; set; } = 1;
    /// <summary>Where in its rectangle the text lies.</summary>
    public Vector2 Align { get; set; } = Corner.TopLeft;
    /// <summary>Breaks lines that are wider than its rectangle.</summary>
    public bool Wrap { get; set; }
    /// <summary>How many characters are shown, for typed text; all below 0. Lines never move while it grows.</summary>
    public int Shown { get; set; } = -1;
    /// <summary>A block after the last character shown.</summary>
    public bool Cursor { get; set; }
    /// <summary>What stands in square brackets looks like a key.</summary>
    public bool ShowsKeys { get; set; }
    /// <summary>What follows the last ": " of a line stands at the right end, behind dots.</summary>
    public bool IsTable { get; set; }
    /// <summary>Of the first line, where it is a title.</summary>
    public Color? Heading { get; set; }
    /// <summary>Lies behind texts that stand over a picture; none at first.</summary>
    public Color Shadow { get; set; } = Color.Clear;
    /// <summary>Lies behind each line, for words that stand over other words; none at first.</summary>
    public Color Ground { get; set; } = Color.Clear;

    /// <summary>Of the whole text, laid out now.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            float dot = Dot;
            var layout = LayOut(Wrap ? Width : 0, dot);
            return new Vector2(layout.Width, layout.Starts.Count * Step) * dot;
        }
    }

    /// <summary>Where its letters are, on the screen.</summary>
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

    /// <summary>The index of each line's first character, laid out now.</summary>
    public IReadOnlyList<int> Lines => LayOut(Wrap ? Width : 0, Dot).Starts;

    /// <summary>From line to line, in dots.</summary>
    private float Step => Font.LineHeight * LineSpacing;

    /// <summary>Size of the font's dots in units of layout.</summary>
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

    /// <summary>The character of the first line under a point of the screen; -1 where there is none.</summary>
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
