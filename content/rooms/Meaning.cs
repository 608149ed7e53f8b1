namespace Drossen.Content;

/// <summary>What a letter on a map stands for: `B Barrel solid yaw=any`.</summary>
internal sealed class Meaning
{
    /// <summary>Words that say how the object stands, without a value.</summary>
    private static readonly string[] _flags = ["wall", "solid", "slim", "afloat", "over", "still"];
    /// <summary>Options that rooms read themselves.</summary>
    private static readonly string[] _placing = ["x", "y", "z", "yaw", "name", "scale", "light", "sometimes", "controller"];

    private readonly Dictionary<string, string> _options = [];

    /// <summary>A line without a template or model only changes options of what the letter stood for before.</summary>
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
    /// <summary>Added by `also`: decoration beside the main object of the letter.</summary>
    internal bool IsMore { get; }
    /// <summary>A template's path, or the name of a model.</summary>
    internal string What { get; }
    internal bool IsTemplate => What.Contains('/');
    /// <summary>It hangs on a wall, and its letter stands in the cell of that wall.</summary>
    internal bool IsOnWall => _options.ContainsKey("wall");

    /// <summary>It floats in a pit, or hangs over it.</summary>
    internal bool IsAfloat => _options.ContainsKey("afloat");
    internal bool IsOverPit => IsAfloat || _options.ContainsKey("over");

    /// <summary>It ignores the `when` lines that name its letter.</summary>
    internal bool IsStill => _options.ContainsKey("still");

    /// <summary>All other options are fields of the template's components.</summary>
    internal IEnumerable<KeyValuePair<string, string>> Fields => _options.Where(option => !_flags.Contains(option.Key) && !_placing.Contains(option.Key));
    internal string? Text(string key) => _options.GetValueOrDefault(key);
    internal float Number(string key, float otherwise = 0) => Text(key) is { } text ? Line.Parse(text, key) : otherwise;

    internal static bool Names(string? word) => word != null && !word.Contains('=') && !_flags.Contains(word);
}
