namespace Drossen.Workbench;

/// <summary>The recipes of models and animations, read anew while the workbench runs.</summary>
internal static class Texts
{
    private static readonly string[] _folders = [.. new[] { "models", "animations" }.Select(name => Path.Combine(Resources.Root, "content", name))];
    private static DateTime _read = DateTime.UtcNow;

    /// <summary>False when nothing was saved up to then.</summary>
    internal static bool WaitForChange(DateTime end)
    {
        while (DateTime.Now < end)
        {
            Thread.Sleep(200);
            if (!_folders.SelectMany(folder => Directory.GetFiles(folder, "*.txt")).Any(file => File.GetLastWriteTimeUtc(file) > _read))
                continue;
            _read = DateTime.UtcNow;
            Animations.Load(_folders[1]);
            Models.Load(_folders[0]);
            return true;
        }
        return false;
    }
}
