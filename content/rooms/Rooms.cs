namespace Drossen.Content;

/// All level parts. Each folder below content/rooms is a level, or the secret parts that levels share.
internal static class Rooms
{
    private static readonly Dictionary<string, Room> _all = [];

    internal static IEnumerable<Room> All => _all.Values;

    internal static Room? Find(string path) => _all.GetValueOrDefault(path);

    /// Those that a level can be made of.
    internal static IEnumerable<Room> Of(string level) => _all.Values.Where(room => room.Level == level || room.IsSecret);

    internal static void Register()
    {
        List<string> errors = [];
        Load(Path.Combine(Resources.Root, "content", "rooms"), errors);
        foreach (string error in errors)
            Log.Error(error);
        foreach (var room in _all.Values)
            Templates.Register(room.Path, o => _ = new RoomBuilder(room, o));
    }

    private static void Load(string folder, List<string> errors)
    {
        _all.Clear();
        var signs = new RoomReader("", "signs.txt", File.ReadAllLines(Path.Combine(folder, "signs.txt")), null, errors).Signs;
        foreach (string path in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order())
            if (Path.GetRelativePath(folder, path).Replace('\\', '/') is var file && file.Split('/') is [var level, not "level.txt"])
                foreach (var room in new RoomReader(level, file, File.ReadAllLines(path), signs, errors).Rooms)
                    if (!_all.TryAdd(room.Path, room))
                        errors.Add(room.Wrong("there are two of this name").Message);
    }
}
