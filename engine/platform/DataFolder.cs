using System.Text;

namespace Engine;

/// The player's files. Each is replaced in one step, so a crash at any moment leaves the old or the new one whole.
public static class DataFolder
{
    private const int TRIES = 5, PAUSE = 20;
    private static string? _path;

    /// Of the folder among the user's application data.
    public static string Name { get; set; } = "Engine";

    public static string Path => _path ??= System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Name);

    /// Another folder than the user's own, as for tests.
    public static void Use(string path) => _path = path;

    public static bool Exists(string file) => File.Exists(Full(file));

    /// None when there is no such file, or it can't be read.
    public static string? Read(string file) => Try(file, () => Exists(file) ? File.ReadAllText(Full(file)) : null);

    /// False, and a log line, when it can't be written: the old file is still there.
    public static bool Write(string file, string text) => Try(file, () =>
    {
        Directory.CreateDirectory(Path);
        string draft = Full(file) + ".new";
        using (var stream = File.Create(draft))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        File.Move(draft, Full(file), overwrite: true);
        return true;
    });

    public static bool Delete(string file) => Try(file, () =>
    {
        File.Delete(Full(file));
        return true;
    });

    private static string Full(string file) => System.IO.Path.Combine(Path, file.TrimStart('/'));

    /// Virus scanners and backups hold a file for a moment.
    private static T? Try<T>(string file, Func<T?> act)
    {
        for (int left = TRIES; ; Thread.Sleep(PAUSE))
            try
            {
                return act();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (--left > 0)
                    continue;
                Log.Warn($"{file}: {e.Message}");
                return default;
            }
    }
}
