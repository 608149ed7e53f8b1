/*
 * Keeps the levels by the name of their folder and registers a scene for each, built only when the
 * scene calls for it.
 */
namespace Drossen.Content;

/// <summary>All levels that have a folder with a level.txt below content/rooms.</summary>
internal static class Levels
{
    private static readonly Dictionary<string, Level> _all = [];

    internal static IEnumerable<Level> All => _all.Values;

    internal static Level? Find(string? id) => id == null ? null : _all.GetValueOrDefault(id);

    internal static void Register()
    {
        // Both are emptied first, because LevelStyles.Add refuses a name that it already holds.
        _all.Clear();
        LevelStyles.Clear();
        string folder = Path.Combine(Resources.Root, "content", "rooms");
        // Sorted, so that doubled names are settled alike each time.
        foreach (string path in Directory.GetFiles(folder, "level.txt", SearchOption.AllDirectories).Order())
        {
            string id = Path.GetFileName(Path.GetDirectoryName(path)!);
            _all[id] = new LevelReader(id, id + "/level.txt", File.ReadAllLines(path)).Level;
        }
        foreach (var level in _all.Values)
            Scenes.Register(level.Id, () => LevelScenes.Build(level));
    }
}
