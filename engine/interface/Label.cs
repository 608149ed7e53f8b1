namespace Engine;

/// Text as it stands: line ends and runs of blanks count, no sign has a hidden meaning.
public sealed class Label : Element
{
    public string Text { get; set; } = "";
    /// Height of a letter's cell in canvas pixels. Whole multiples of 16 are drawn dot by dot.
    public float FontSize { get; set; } = 16;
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

    /// Of the whole text, laid out now.
    public Vector2 PreferredSize => default;

    /// The index of each line's first character, laid out now.
    public IReadOnlyList<int> Lines => [];

    protected override void Draw(Brush brush) { }
}
