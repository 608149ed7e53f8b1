namespace Drossen.Content;

/// <summary>All level parts. Each folder below content/rooms is a level, or the secret parts that levels share; it is read when somebody first asks for it.</summary>
internal static class Rooms
{
    private static readonly Dictionary<(string Folder, string Level), List<Room>> _read = [];
    private static Letters _letters = new(null);

    private static string Root => Path.Combine(Resources.Root, "content", "rooms");

    internal static IEnumerable<Room> All => Directory.GetDirectories(Root).Order().Select(path => Path.GetFileName(path)).SelectMany(folder => In(folder, folder));

    /// <summary>"Levels/Level0/Level0Pumps". Secret ones are those of the level that is played.</summary>
    internal static Room? Find(string path) => path.Split('/') is [_, var folder, var name]
        ? Of(folder == LevelPart.SECRET_LEVEL ? GameData.LevelData?.id ?? folder : folder).FirstOrDefault(room => room.Name == name)
        : null;

    /// <summary>Those that a level can be made of. One without secret parts of its own has those that all share, in its own style.</summary>
    internal static IEnumerable<Room> Of(string level)
    {
        var own = In(level, level);
        return own.Exists(room => room.IsSecret) ? own : own.Concat(In(LevelPart.SECRET_LEVEL, level));
    }

    internal static void Register()
    {
        List<string> errors = [];
        _read.Clear();
        _letters = new RoomReader("", "letters.txt", File.ReadAllLines(Path.Combine(Root, "letters.txt")), null, errors).Letters;
        errors.ForEach(Log.Error);
        Templates.Provide("Levels/", path => Find(path) is { } room ? o => _ = new RoomBuilder(room.Draw(), o) : null);
    }

    private static List<Room> In(string folder, string level)
    {
        if (!_read.TryGetValue((folder, level), out var rooms))
            _read[(folder, level)] = rooms = Read(folder, Levels.Find(level)?.Style);
        return rooms;
    }

    private static List<Room> Read(string folder, LevelStyle? style)
    {
        List<Room> rooms = [];
        List<string> errors = [];
        string place = Path.Combine(Root, folder);
        foreach (string path in Directory.Exists(place) ? Directory.GetFiles(place, "*.txt").Order().ToArray() : [])
            if (Path.GetFileName(path) is not "level.txt" and var file)
                foreach (var room in new RoomReader(folder, $"{folder}/{file}", File.ReadAllLines(path), _letters, errors, style).Rooms)
                    if (rooms.Exists(other => other.Name == room.Name))
                        errors.Add(room.Wrong("there are two of this name").Message);
                    else
                        rooms.Add(room);
        errors.ForEach(Log.Error);
        return rooms;
    }
}
