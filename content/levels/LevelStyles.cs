namespace Drossen.Content;

/// What floors and walls are made of, by the names that the levels' texts give.
internal static class LevelStyles
{
    private static readonly Dictionary<string, LevelStyle> _all = [];

    internal static IEnumerable<KeyValuePair<string, LevelStyle>> All => _all;

    internal static LevelStyle? Find(string name) => _all.GetValueOrDefault(name);

    internal static bool Add(string name, LevelStyle style) => _all.TryAdd(name, style);

    internal static void Clear() => _all.Clear();
}
