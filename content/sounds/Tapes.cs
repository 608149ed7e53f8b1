namespace Drossen.Content;

/// <summary>The recordings among the story items: nobody understands the words any more, so the text stands beside them.</summary>
internal static class Tapes
{
    /// <summary>In Hz. Most who left a tape were tired men; a level's text knows the others.</summary>
    private static readonly float[] _usual = [104, 132];

    internal static void Register() => Audio.Provide("Audio/Sfx/ItemsRecordings/", id =>
        GameData.ItemsData.items.Find(item => item.id == id) is { } item ? Audio.Diary(item.Description, VoicesOf(id)) : null);

    private static float[] VoicesOf(string id) => Levels.All.Select(level => level.Voices.GetValueOrDefault(id)).FirstOrDefault(voices => voices != null) ?? _usual;
}
