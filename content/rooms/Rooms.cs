namespace Drossen.Content;

/// All level parts. Each folder below content/rooms is a level, or the secret parts that levels share.
internal static class Rooms
{
    private static readonly Dictionary<string, Room> _all = [];
    /// The files of shared secret parts, to be read anew for each level, and what came of them.
    private static readonly List<(string Name, string[] Lines)> _shared = [];
    private static readonly Dictionary<(string Level, string Path), Room> _suited = [];
    private static Signs _signs = null!;

    internal static IEnumerable<Room> All => _all.Values;

    internal static Room? Find(string path) => _all.GetValueOrDefault(path);

    /// Those that a level can be made of. One without secret parts of its own has those that all share.
    internal static IEnumerable<Room> Of(string level)
    {
        var own = _all.Values.Where(room => room.Level == level);
        return own.Any(room => room.IsSecret) ? own : own.Concat(_all.Values.Where(room => room.IsShared));
    }

    internal static void Register()
    {
        List<string> errors = [];
        Load(Path.Combine(Resources.Root, "content", "rooms"), errors);
        foreach (string error in errors)
            Log.Error(error);
        foreach (var room in _all.Values)
            Templates.Register(room.Path, o => _ = new RoomBuilder(Suited(room), o));
    }

    /// What all levels share looks like the one that it stands in.
    private static Room Suited(Room room)
    {
        if (!room.IsShared || GameData.levelData is not { } level || Levels.Find(level.id)?.Style is not { } style)
            return room;
        if (!_suited.ContainsKey((level.id, room.Path)))
            foreach (var (name, lines) in _shared)
                foreach (var suited in new RoomReader(Room.SECRET_LEVEL, name, lines, _signs, [], style).Rooms)
                    _suited[(level.id, suited.Path)] = suited;
        return _suited[(level.id, room.Path)];
    }

    private static void Load(string folder, List<string> errors)
    {
        _all.Clear();
        _shared.Clear();
        _suited.Clear();
        _signs = new RoomReader("", "signs.txt", File.ReadAllLines(Path.Combine(folder, "signs.txt")), null, errors).Signs;
        foreach (string path in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order())
            if (Path.GetRelativePath(folder, path).Replace('\\', '/') is var file && file.Split('/') is [var level, not "level.txt"])
                Load(level, file, File.ReadAllLines(path), errors);
    }

    private static void Load(string level, string file, string[] lines, List<string> errors)
    {
        if (level == Room.SECRET_LEVEL)
            _shared.Add((file, lines));
        foreach (var room in new RoomReader(level, file, lines, _signs, errors).Rooms)
            if (!_all.TryAdd(room.Path, room))
                errors.Add(room.Wrong("there are two of this name").Message);
    }
}
