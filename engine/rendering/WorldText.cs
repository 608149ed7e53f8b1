namespace Engine;

/// Glowing letters that stand in the world; read by who looks the way that its object looks.
public sealed class WorldText : Component
{
    internal static readonly List<WorldText> All = [];

    private readonly Material _ink = new() { Color = Color.Black };
    private (string, int) _written;

    public string Text { get; set; } = "";
    /// Height of a line in world units.
    public float Size { get; set; } = 1;
    public Color Color { get; set; } = Color.White;
    /// Seen by the room's light alone.
    public bool IsPaint { get; set; }

    /// Of the longest line, in world units.
    public float Width => Text.Split('\n').Max(line => Font.Width(line)) * Size / Font.Height;

    /// Half of what it covers.
    internal Vector2 Reach => _ink.Picture is { } picture ? new Vector2(picture.Width, picture.Height) * Size / Font.Height / 2 : default;

    /// Its letters as a picture; none where there is nothing to read.
    internal Material? Ink
    {
        get
        {
            if (_written != (Text, Font.Version))
            {
                _written = (Text, Font.Version);
                _ink.Picture = Write();
            }
            (_ink.Color, _ink.Glow) = IsPaint ? (Color, Color.Black) : (Color.Black, Color);
            return _ink.Picture == null ? null : _ink;
        }
    }

    private Picture? Write()
    {
        var lines = Text.Split('\n');
        int width = lines.Max(line => Font.Width(line)), height = lines.Length * Font.Height;
        if (width == 0)
            return null;
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < lines.Length; i++)
        {
            int x = (width - Font.Width(lines[i])) / 2, top = height - 1 - i * Font.Height;
            foreach (char letter in lines[i])
            {
                var glyph = Font.Get(letter);
                for (int dot = 0; dot < glyph.Dots.Length && Font.Advance(letter) > 0; dot++)
                    pixels.AsSpan(((top - dot / glyph.Width) * width + x + dot % glyph.Width) * 4, 4).Fill(glyph.Dots[dot]);
                x += Font.Advance(letter);
            }
        }
        return new(width, height, pixels);
    }

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);
}
