namespace Drossen.Content;

/// What a letter on a map stands for: `B Barrel solid yaw=any`.
internal sealed class Meaning
{
    /// Words that say how the object stands, without a value.
    private static readonly string[] _flags = ["wall", "solid", "afloat", "over", "still"];
    /// Options that rooms read themselves.
    private static readonly string[] _placing = ["x", "y", "z", "yaw", "name", "scale", "light", "sometimes", "controller"];

    private readonly Dictionary<string, string> _options = [];

    /// A line without a template or model only changes options of what the letter stood for before.
    internal Meaning(char letter, TextLine line, Meaning? old, bool isMore = false)
    {
        (Letter, Line, IsMore) = (letter, line, isMore || old?.IsMore == true);
        if (old != null)
            (What, _options) = (old.What, new(old._options));
        else
            What = line.Word("what the letter stands for");
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            _options[key] = value;
        }
    }

    internal char Letter { get; }
    internal TextLine Line { get; }
    /// Added by `also`: decoration beside the main object of the letter.
    internal bool IsMore { get; }
    /// A template's path, or the name of a model.
    internal string What { get; }
    internal bool IsTemplate => What.Contains('/');
    /// It hangs on a wall, and its letter stands in the cell of that wall.
    internal bool IsOnWall => _options.ContainsKey("wall");

    /// It floats in a pit, or hangs over it.
    internal bool IsAfloat => _options.ContainsKey("afloat");
    internal bool IsOverPit => IsAfloat || _options.ContainsKey("over");

    /// It ignores the `when` lines that name its letter.
    internal bool IsStill => _options.ContainsKey("still");

    /// All other options are fields of the template's components.
    internal IEnumerable<KeyValuePair<string, string>> Fields => _options.Where(option => !_flags.Contains(option.Key) && !_placing.Contains(option.Key));
    internal string? Text(string key) => _options.GetValueOrDefault(key);
    internal float Number(string key, float otherwise = 0) => Text(key) is { } text ? Line.Parse(text, key) : otherwise;

    internal static bool Names(string? word) => word != null && !word.Contains('=') && !_flags.Contains(word);
}
