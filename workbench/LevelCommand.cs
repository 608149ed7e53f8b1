using System.Diagnostics;

namespace Drossen.Workbench;

internal static class LevelCommand
{
    /// One layout of a level, whole, from above.
    [Command("level", "LEVEL FILE.png [layout=0] [part=] [size=1280x720] [seed=1]")]
    internal static int Picture(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Rng.Seed((int)arguments.Number("seed", 1));
        LevelStage.Prepare(arguments[0]);
        Drawing.IsPaused = true;
        if (LevelStage.Build(Layouts(arguments[0])[(int)arguments.Number("layout", 0)]) == null)
            return 1;
        Studio.Play(0.1f);
        Overview.Look(arguments.Text("part"));
        Studio.Save(arguments[1]);
        return 0;
    }

    /// Puts every stored layout together, and looks for a way from the start to the exit.
    [Command("assemble", "LEVEL")]
    internal static int AssembleAll(Arguments arguments)
    {
        Log.Least = LogLevel.Warning;
        int faults = 0;
        Log.Written += (level, _) => faults += level == LogLevel.Error ? 1 : 0;
        LevelStage.Prepare(arguments[0]);
        var layouts = Layouts(arguments[0]);
        var times = new List<double>();
        for (int i = 0; i < layouts.Count; i++)
        {
            Rng.Seed(i);
            var clock = Stopwatch.StartNew();
            var builder = LevelStage.Build(layouts[i]);
            times.Add(clock.Elapsed.TotalMilliseconds);
            if ((builder == null ? "it is never done" : LevelStage.FindFault(builder)) is not { } fault)
                continue;
            Console.WriteLine($"Layout {i}: {fault}");
            faults++;
        }
        times.Sort();
        Console.WriteLine($"{arguments[0]}: {layouts.Count} layouts, {faults} faults, built in {times[times.Count / 2]:F0} ms, at worst {times[^1]:F0} ms");
        return faults == 0 ? 0 : 1;
    }

    private static List<LevelPartsCombination> Layouts(string level) => Catalogs.ReadLayouts(level).combinations;
}
