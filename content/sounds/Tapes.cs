namespace Drossen.Content;

/// The recordings among the story items: nobody understands the words any more, so the text stands beside them.
internal static class Tapes
{
    /// In Hz. Most who left a tape were tired men.
    private static readonly Dictionary<string, float[]> _voices = new()
    {
        ["Level6_Item2"] = [188],
        ["Level9_Item6"] = [214, 47],
    };

    internal static void Register() => Audio.Provide("Audio/Sfx/ItemsRecordings/", id =>
        GameData.itemsData.items.Find(item => item.id == id) is { } item ? Audio.Diary(item.description, _voices.GetValueOrDefault(id) ?? [104, 132]) : null);
}
