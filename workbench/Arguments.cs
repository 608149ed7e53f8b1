using System.Globalization;

namespace Drossen.Workbench;

/// <summary>What was typed after a command: words, and key=value pairs in any place.</summary>
public sealed class Arguments(IEnumerable<string> typed)
{
    private readonly string[] _words = [.. typed.Where(word => !word.Contains('='))];
    private readonly Dictionary<string, string> _values = typed.Where(word => word.Contains('=')).ToDictionary(word => word[..word.IndexOf('=')], word => word[(word.IndexOf('=') + 1)..]);

    public int Count => _words.Length;
    public string this[int index] => index < _words.Length ? _words[index] : throw new ArgumentException("Something is missing there.");
    public string? Text(string key) => _values.GetValueOrDefault(key);
    public float Number(string key, float otherwise) => Text(key) is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>`edition=` takes one of the words that start the game itself.</summary>
    internal void ReadEdition()
    {
        if (Text("edition") is { } word && Edition.Read([word]).Length > 0)
            throw new ArgumentException($"There is no {word}.");
    }
}
