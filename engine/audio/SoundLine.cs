/*
 * Splits a recipe line into its first word and a table of keys and values. The getters look a key
 * up and mark it as asked for; Number, Numbers, Curve and Spread also parse its text. End belongs
 * last, after the reader has asked for every key it understands, because it throws on the first
 * key that nobody asked for.
 */
namespace Engine;

/// <summary>One line of a recipe: a word, then key=value pairs. A key that nobody asked for is an error.</summary>
internal sealed class SoundLine
{
    private readonly Dictionary<string, string> _values = [];
    private readonly HashSet<string> _asked = [];

    internal string Word { get; }

    internal SoundLine(string text)
    {
        // The line must hold at least one word, as the first becomes Word.
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Word = words[0];
        foreach (string word in words.Skip(1))
        {
            // Only the first = divides, so a value may contain others. A bare word such as loop
            // gets an empty value, which Has still finds.
            int at = word.IndexOf('=');
            string key = at < 0 ? word : word[..at];
            if (!_values.TryAdd(key, at < 0 ? "" : word[(at + 1)..]))
                throw new FormatException($"{key} stands there twice.");
        }
    }

    internal string? Text(string key)
    {
        _asked.Add(key);
        return _values.GetValueOrDefault(key);
    }

    internal bool Has(string key) => Text(key) != null;

    internal float Number(string key, float otherwise) => Text(key) is { } text ? Engine.Curve.Number(text) : otherwise;

    internal float[]? Numbers(string key, int least, int most)
    {
        // A missing key gives null, so the caller can fall back on another recipe's numbers.
        if (Text(key) is not { } text)
            return null;
        float[] numbers = Array.ConvertAll(text.Split(','), Engine.Curve.Number);
        if (numbers.Length < least || numbers.Length > most)
            throw new FormatException($"{key} needs {(least == most ? least : $"{least} to {most}")} numbers.");
        return numbers;
    }

    internal Curve? Curve(string key) => Text(key) is { } text ? new(text) : null;

    /// <summary>"0.5", or "0.8..1.2": anew for each hit.</summary>
    internal Spread Spread(string key, float otherwise)
    {
        if (Text(key) is not { } text)
            return otherwise;
        int dots = text.IndexOf("..", StringComparison.Ordinal);
        return dots < 0 ? Engine.Curve.Number(text) : (Engine.Curve.Number(text[..dots]), Engine.Curve.Number(text[(dots + 2)..]));
    }

    internal void End()
    {
        foreach (string key in _values.Keys)
            if (!_asked.Contains(key))
                throw new FormatException($"{Word} knows no {key}.");
    }
}
