/*
 * Sends messages to the console and to the handlers of Written. The public methods all end in
 * Write, where Least filters the console only; WarnOnce first looks in _said, which Reset empties.
 */
namespace Engine;

public enum LogLevel { Info, Warning, Error }

public static class Log
{
    private static readonly HashSet<string> _said = [];

    /// <summary>What is written to the console; all of it reaches `Written`.</summary>
    public static LogLevel Least { get; set; } = LogLevel.Info;
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warn(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>The same warning comes once.</summary>
    public static void WarnOnce(string text)
    {
        // Add is false for a text already in the set. The whole text is the key, so the same
        // warning about another path still comes.
        if (_said.Add(text))
            Warn(text);
    }

    private static void Write(LogLevel level, string text)
    {
        if (level >= Least)
            (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Info ? text : $"{level.ToString().ToLowerInvariant()}: {text}");
        Written?.Invoke(level, text);
    }

    internal static void Reset() => _said.Clear();
}
