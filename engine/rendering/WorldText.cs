namespace Engine;

/// <summary>Letters that stand or lie in the world; read by who looks the way that its object looks. Light ones have a dark rim: they are read in the dark and under the brightest lamp.</summary>
public sealed class WorldText : Component
{
    private const float LIGHT = 0.4f;

    internal static readonly List<WorldText> All = [];

    private readonly Material _ink = new() { Color = Color.Black, Gloss = 0 };
    private (string, int, bool) _written;

    public string Text { get; set; } = "";
    /// <summary>Height of a line in world units.</summary>
    public float Size { get; set; } = 1;
    public Color Color { get; set; } = Color.White;
    /// <summary>Seen by the room's light alone.</summary>
    public bool IsPaint { get; set; }

    /// <summary>Of the longest line, in world units.</summary>
    public float Width => Text.Split('\n').Max(line => Font.Width(line)) * Size / Font.Height;

    /// <summary>Half of what it covers.</summary>
    public Vector2 Reach => Ink?.Picture is { } picture ? new Vector2(picture.Width, picture.Height) * Size / Font.Height / 2 : default;

    /// <summary>Its letters as a picture; none where there is nothing to read.</summary>
    internal Material? Ink
    {
        get
        {
            bool hasRim = !IsPaint || (Color.R + Color.G + Color.B) / 3 > LIGHT;
            if (_written != (Text, Font.Version, hasRim))
            {
                _written = (Text, Font.Version, hasRim);
                _ink.Picture = Write(hasRim);
            }
            (_ink.Color, _ink.Glow) = IsPaint ? (Color, Color.Black) : (Color.Black, Color);
            return _ink.Picture == null ? null : _ink;
        }
    }

    private Picture? Write(bool hasRim)
    {
        var lines = Text.Split('\n');
        int width = lines.Max(line => Font.Width(line)) + 2, height = lines.Length * Font.LineHeight + 2;
        if (width == 2)
            return null;
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < lines.Length; i++)
        {
            int x = (width - Font.Width(lines[i])) / 2, top = height - 2 - i * Font.LineHeight;
            char before = default;
            foreach (char letter in lines[i])
            {
                var glyph = Font.Get(letter);
                x += Font.Air(before, letter);
                for (int dot = 0; dot < glyph.Dots.Length && Font.Advance(letter) > 0; dot++)
                    if (glyph.Dots[dot] > 0)
                        Put(x + dot % glyph.Width, top - dot / glyph.Width, glyph.Dots[dot]);
                x += Font.Advance(letter);
                before = letter;
            }
        }
        return new(width, height, pixels);

        void Put(int x, int y, byte strength)
        {
            pixels.AsSpan((y * width + x) * 4, 4).Fill(strength);
            for (int i = 0; i < 9 && hasRim; i++)
                pixels[((y + i / 3 - 1) * width + x + i % 3 - 1) * 4 + 3] = byte.MaxValue;
        }
    }

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);
}
