namespace Engine;

/// <summary>
/// What content offers by path, without extension. What is missing gives null, and one log line.
/// Texts lie below data/ and content/; other kinds come from those who registered for them.
/// </summary>
public static class Resources
{
    private static readonly string[] _folders = ["data", "content"];
    private static readonly Dictionary<Type, Func<string, object?>> _loaders = new() { [typeof(Picture)] = Pictures.Read };
    private static readonly Dictionary<(Type, string), object?> _loaded = [];

    /// <summary>Holds data/ and content/: beside the program, or the source tree that it was built in.</summary>
    public static string Root { get; } = FindRoot();

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content")))
                return folder.FullName;
        return AppContext.BaseDirectory;
    }

    public static string? Text(string path) => FindText(path) is { } file ? File.ReadAllText(file) : Missing<string>(path);

    public static AudioClip? Clip(string path) => Audio.Clip(path);
    public static Picture? Picture(string path) => Get<Picture>(path);

    public static bool HasText(string path) => FindText(path) != null;

    private static string? FindText(string path)
    {
        foreach (string folder in _folders)
        {
            string file = Path.Combine(Root, folder, path);
            foreach (string extension in (string[])[".json", ".txt"])
                if (File.Exists(file + extension))
                    return file + extension;
        }
        return null;
    }

    /// <summary>Makes things of type T known by path; called once for each path.</summary>
    public static void Register<T>(Func<string, T?> loader) where T : class => _loaders[typeof(T)] = loader;

    /// <summary>The same object for the same path.</summary>
    public static T? Get<T>(string path) where T : class
    {
        if (!_loaded.TryGetValue((typeof(T), path), out object? found))
            _loaded[(typeof(T), path)] = found = _loaders.TryGetValue(typeof(T), out var load) ? load(path) : null;
        return found as T ?? Missing<T>(path);
    }

    private static T? Missing<T>(string path) where T : class
    {
        Log.WarnOnce($"There is no {(typeof(T) == typeof(string) ? "text" : typeof(T).Name)} {path}.");
        return null;
    }
}
