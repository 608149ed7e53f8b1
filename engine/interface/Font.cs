namespace Engine;

/// <summary>The one font of all texts: letters 8 wide and Han signs 16 wide in lines 16 high.</summary>
public static class Font
{
    public const int Height = Glyph.Height;
    private const string Centred = "，；：！？";
    private const char Missing = '\uFFFD', FIRST_WIDE = '\u3040';

    private static readonly Glyph?[] _glyphs = new Glyph?[char.MaxValue + 1];
    private static readonly Lazy<HexFont>
        _letters = new(() => Load("terminal.hex")),
        _chinese = new(() => Load("chinese.hex.gz")),
        _japanese = new(() => Load("japanese.hex.gz"));
    private static readonly Dictionary<char, Picture> _pictures = [];
    private static string _language = "EN";

    /// <summary>As in the names of the text files. "JP" and "ZH" draw many signs apart.</summary>
    public static string Language
    {
        get => _language;
        set
        {
            if (_language == value)
                return;
            _language = value;
            Array.Clear(_glyphs);
            Version++;
        }
    }

    /// <summary>Grows when texts must be laid out anew.</summary>
    internal static int Version { get; private set; }

    /// <summary>From one line to the next; Han signs fill their whole cell and need air.</summary>
    internal static int LineHeight => _language is "JP" or "ZH" ? 18 : 17;

    public static bool Has(char c) => Find(c) != null;

    /// <summary>A character as a picture, white on nothing.</summary>
    public static Picture Picture(char c)
    {
        if (_pictures.TryGetValue(c, out var picture))
            return picture;
        var glyph = Get(c);
        var pixels = new byte[glyph.Dots.Length * 4];
        for (int i = 0; i < glyph.Dots.Length; i++)
        {
            int at = ((Height - 1 - i / glyph.Width) * glyph.Width + i % glyph.Width) * 4;
            pixels.AsSpan(at, 3).Fill(255);
            pixels[at + 3] = glyph.Dots[i];
        }
        return _pictures[c] = new(glyph.Width, Height, pixels);
    }

    internal static Glyph Get(char c) => _glyphs[c] ??= Find(c) ?? Find(Missing)!;

    /// <summary>In dots. Accents lie over the letter before them.</summary>
    internal static int Advance(char c) => c is < ' ' or >= '\u0300' and < '\u0370' or >= '\u200B' and < '\u2010' ? 0 : Get(c).Width;

    /// <summary>In dots, with the air before it: Han signs fill their cell, and a letter or figure beside one would run into it.</summary>
    internal static int Advance(char before, char c) => Advance(c) + Air(before, c);

    internal static int Air(char before, char c)
    {
        const int DOTS = 2;
        return c > FIRST_WIDE && char.IsAsciiLetterOrDigit(before) || before > FIRST_WIDE && char.IsAsciiLetterOrDigit(c) ? DOTS : 0;
    }

    /// <summary>In dots, of one line.</summary>
    internal static int Width(ReadOnlySpan<char> line)
    {
        int width = 0;
        char before = default;
        foreach (char c in line)
        {
            width += Advance(before, c);
            before = c;
        }
        return width;
    }

    private static Glyph? Find(char c)
    {
        if ((OwnSigns.Find(c) ?? _letters.Value.Find(c)) is { } letter)
            return letter;
        var (first, second) = _language == "JP" ? (_japanese, _chinese) : (_chinese, _japanese);
        var sign = (first.Value.Find(c) ?? second.Value.Find(c))?.Thicken();
        return _language == "ZH" && Centred.Contains(c) ? sign?.MoveLeft(5) : sign;
    }

    private static HexFont Load(string file) => new(Path.Combine(Resources.Root, "content", "fonts", file));
}
