using System.Globalization;

namespace Engine;

/// <summary>One line of a text in `content/`: a model, a clip, a room or a level. It is read word by word.</summary>
internal sealed class TextLine(string file, int number, string[] words)
{
    private int _next;

    /// <summary>All lines of a file but comments and empty ones.</summary>
    internal static List<TextLine> Read(string path)
    {
        List<TextLine> lines = [];
        string file = Path.GetFileName(path);
        int number = 0;
        foreach (string text in File.ReadLines(path))
            if (Of(file, ++number, text) is { } line)
                lines.Add(line);
        return lines;
    }

    /// <summary>None where nothing but a comment stands.</summary>
    internal static TextLine? Of(string file, int number, string text)
    {
        int comment = text.IndexOf("//", StringComparison.Ordinal);
        string[] words = Words(comment < 0 ? text : text[..comment]);
        return words.Length > 0 ? new(file, number, words) : null;
    }

    /// <summary>What stands in "quotes" may hold blanks.</summary>
    private static string[] Words(string text)
    {
        string[] pieces = text.Split('"');
        for (int i = 1; i < pieces.Length; i += 2)
            pieces[i] = pieces[i].Replace(' ', '\x1f');
        string[] words = string.Concat(pieces).Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
        if (pieces.Length > 1)
            for (int i = 0; i < words.Length; i++)
                words[i] = words[i].Replace('\x1f', ' ');
        return words;
    }

    internal string First => words[0];
    internal IEnumerable<string> Rest => words.Skip(1);
    internal bool IsAtEnd => _next >= words.Length;
    internal bool IsAtNumber => !IsAtEnd && IsNumber(words[_next]);
    internal bool StartsWithNumber => IsNumber(words[0]);

    private static bool IsNumber(string word) => word[0] is >= '0' and <= '9' or '-' or '.';

    internal string? Next => IsAtEnd ? null : words[_next];

    internal bool IsAt(string word) => Next == word;

    /// <summary>Splits the rest of the line after words that end with `sign`: `near P, wait 2` gives two lines.</summary>
    internal List<TextLine> Split(char sign)
    {
        List<TextLine> parts = [];
        for (int from = _next, to = from; to < words.Length; to++)
            if (words[to].EndsWith(sign) || to == words.Length - 1)
            {
                parts.Add(new(file, number, [.. words[from..to], words[to].TrimEnd(sign)]));
                from = to + 1;
            }
        return parts;
    }

    /// <summary>Goes to the second word.</summary>
    internal void Start() => _next = 1;

    internal string Word(string what) => IsAtEnd ? throw Wrong($"{what} is missing") : words[_next++];

    /// <summary>Reads the next word if it is this one, and returns whether it was.</summary>
    internal bool Take(string word)
    {
        if (!IsAt(word))
            return false;
        _next++;
        return true;
    }

    internal float Number(string what) => Parse(Word(what), what);
    internal float Number(float otherwise) => IsAtNumber ? Number("") : otherwise;

    internal Vector3 Vector(string what) => new(Number(what), Number(what), Number(what));

    /// <summary>"1,2,3"; what is left out is 0.</summary>
    internal Vector3 Triple(string text, string what)
    {
        string[] parts = text.Split(',');
        return new(Parse(parts[0], what), parts.Length > 1 ? Parse(parts[1], what) : 0, parts.Length > 2 ? Parse(parts[2], what) : 0);
    }

    internal float Parse(string word, string what) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float value) ? value : throw Wrong($"{what} should be a number, not \"{word}\"");

    internal (string Key, string Value) Option() => Split(words[_next++]);

    /// <summary>"key=value", or a word alone with an empty value.</summary>
    internal static (string Key, string Value) Split(string word)
    {
        int sign = word.IndexOf('=');
        return sign < 0 ? (word, "") : (word[..sign], word[(sign + 1)..]);
    }

    /// <param name="below">Lines from this one to the faulty one.</param>
    internal TextError Wrong(string why, int below = 0) => new($"{file}:{number + below}: {why}");
}
