using System.Diagnostics;
using System.Text;

namespace Engine;

/// <summary>The player's files. Each is replaced in one step, so a crash at any moment leaves the old or the new one whole. What is there but can't be read is never written over.</summary>
public static class DataFolder
{
    private const int PAUSE = 20;
    private const string DAMAGED = ".damaged";
    private static readonly HashSet<string> _unread = [];
    private static string? _path;
    private static FileStream? _claim;

    /// <summary>Asked with a file's full path when it can't be read, or written, for longer than a moment: whether to try once more.</summary>
    public static Func<string, bool>? RepeatsReading { get; set; }
    public static Func<string, bool>? RepeatsWriting { get; set; }
    /// <summary>Told a damaged file's full path, and the name under which it has been kept.</summary>
    public static Action<string, string>? OnSetAside { get; set; }
    /// <summary>Milliseconds: virus scanners and backups hold a file for a moment.</summary>
    public static int Patience { get; set; } = 1000;

    /// <summary>Of the folder among the user's application data.</summary>
    public static string Name { get; set; } = "Engine";

    public static string Path => _path ??= System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Name);

    /// <summary>Another folder than the user's own, as for tests.</summary>
    public static void Use(string path) => _path = path;

    /// <summary>Reserves the folder for this program until it ends. False if another one has it already; true if the folder can't be written to, since then there is nothing to protect.</summary>
    public static bool Claim()
    {
        string path = Full("in-use");
        try
        {
            Directory.CreateDirectory(Path);
            _claim = new(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return !IsHeld(path);
        }
    }

    private static bool IsHeld(string path)
    {
        try
        {
            File.OpenRead(path).Dispose();
            return false;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException or UnauthorizedAccessException)
        {
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }

    public static bool Exists(string file) => File.Exists(Full(file));

    /// <summary>None when there is no such file. Also none when it can't be read: it is then left alone.</summary>
    public static string? Read(string file)
    {
        string path = Full(file);
        string? text = null;
        if (Try(path, RepeatsReading, () => text = ReadIfThere(path)))
            _unread.Remove(path);
        else
            _unread.Add(path);
        return text;
    }

    private static string? ReadIfThere(string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    /// <summary>False, and a log line, when it can't be written: the old file is still there.</summary>
    public static bool Write(string file, string text)
    {
        string path = Full(file), draft = path + ".new";
        if (_unread.Contains(path))
        {
            Log.WarnOnce($"{file} could not be read, so nothing is written over it.");
            return false;
        }
        return Try(path, RepeatsWriting, () =>
        {
            Directory.CreateDirectory(Path);
            using (var stream = File.Create(draft))
            {
                stream.Write(Encoding.UTF8.GetBytes(text));
                stream.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite: true);
        });
    }

    /// <summary>Keeps a damaged file beside the new one that will take its place. Where it can't be moved, nothing is written over it.</summary>
    public static void SetAside(string file)
    {
        string path = Full(file), aside = path + DAMAGED;
        for (int i = 2; File.Exists(aside); i++)
            aside = path + DAMAGED + i;
        if (Try(path, null, () => File.Move(path, aside)))
            OnSetAside?.Invoke(path, System.IO.Path.GetFileName(aside));
        else
            _unread.Add(path);
    }

    private static string Full(string file) => System.IO.Path.Combine(Path, file.TrimStart('/'));

    private static bool Try(string path, Func<string, bool>? repeats, Action act)
    {
        for (var since = Stopwatch.StartNew(); ; Thread.Sleep(PAUSE))
            try
            {
                act();
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (since.ElapsedMilliseconds < Patience)
                    continue;
                Log.Warn($"{System.IO.Path.GetFileName(path)}: {e.Message}");
                if (repeats?.Invoke(path) != true)
                    return false;
                since.Restart();
            }
    }
}
