/*
 * Calls LevelBuilderSaver.TryAdd until enough layouts are stored, then prints why attempts failed,
 * the most frequent reason first.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

/// <summary>Makes the layouts that a level is built from.</summary>
internal static class LayoutsCommand
{
    /// <summary>
    /// So many failures in a row end the search; each success starts the count again.
    /// </summary>
    private const int LONGEST_SEARCH = 5000;

    [Command("layouts", "LEVEL [count=200] [seed=1] [anew=0]")]
    internal static int Run(Arguments arguments)
    {
        Log.Least = LogLevel.Warning;
        Rng.Seed((int)arguments.Number("seed", 1));
        var saver = new LevelBuilderSaver(arguments[0], anew: arguments.Number("anew", 0) > 0);
        // Layouts already in the file count too, unless anew is set: with 150 stored and 200
        // wanted, 50 more are sought.
        int count = Math.Min((int)arguments.Number("count", LevelBuilderSaver.MAX_COMBINATIONS), LevelBuilderSaver.MAX_COMBINATIONS);
        var clock = Stopwatch.StartNew();
        int attempts = 0;
        for (int inVain = 0; saver.Count < count && inVain < LONGEST_SEARCH; attempts++)
        {
            inVain = saver.TryAdd() ? 0 : inVain + 1;
            Loop.Frame(1 / 60f);
        }
        foreach (var (why, times) in saver.Failures.OrderByDescending(entry => entry.Value))
            Console.WriteLine($"{times} times {why}");
        Console.WriteLine($"{arguments[0]}: {saver.Count} layouts, {attempts} attempts, {clock.Elapsed.TotalSeconds:F1} s");
        // Tells a calling script by exit code 1 that the search gave up short of the count.
        return saver.Count >= count ? 0 : 1;
    }
}
