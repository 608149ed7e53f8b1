namespace Drossen.Content;

/// <summary>What floors and walls are made of, by the names that the levels' texts give. Each is read when it is first asked for: it may be like one that stands further down, or in another level.</summary>
internal static class LevelStyles
{
    private static readonly Dictionary<string, List<TextLine>> _texts = [];
    private static readonly Dictionary<string, LevelStyle> _read = [];

    internal static IEnumerable<string> Names => [.. _texts.Keys, .. _read.Keys];

    /// <summary>The lines that belong to it come to the list.</summary>
    internal static void Add(string name, TextLine head, List<TextLine> lines)
    {
        if (_read.ContainsKey(name) || !_texts.TryAdd(name, lines))
            throw head.Wrong($"there are two styles {name}");
    }

    /// <summary>None also for one that would be like itself.</summary>
    internal static LevelStyle? Find(string name)
    {
        if (_read.TryGetValue(name, out var style) || !_texts.Remove(name, out var lines))
            return style;
        return _read[name] = new StyleReader(lines).Style;
    }

    internal static void Clear()
    {
        _texts.Clear();
        _read.Clear();
    }
}
