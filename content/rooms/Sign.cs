namespace Drossen.Content;

/// What a letter on a map stands for: `B Barrel solid yaw=any`.
internal sealed class Sign
{
    private readonly Dictionary<string, string> _options = [];

    /// A line that names nothing only changes the options of what the letter stood for.
    internal Sign(char letter, TextLine line, Sign? old, bool isMore = false)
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
    /// It dresses what the letter stands for.
    internal bool IsMore { get; }
    /// A template's path, or the name of a model.
    internal string What { get; }
    internal bool IsTemplate => What.Contains('/');
    /// It hangs on the wall whose cell it stands in.
    internal bool IsOnWall => _options.ContainsKey("wall");

    /// It floats in a pit, or hangs over it.
    internal bool IsAfloat => _options.ContainsKey("afloat");
    internal bool IsOverPit => IsAfloat || _options.ContainsKey("over");

    /// It takes no part in what happens to the others of its letter.
    internal bool IsStill => _options.ContainsKey("still");

    internal IEnumerable<KeyValuePair<string, string>> Options => _options;
    internal string? Text(string key) => _options.GetValueOrDefault(key);
    internal float Number(string key, float otherwise = 0) => Text(key) is { } text ? Line.Parse(text, key) : otherwise;

    internal static bool Names(string? word) => word != null && !word.Contains('=') && word is not ("wall" or "solid" or "afloat" or "over" or "still");
}
