/*
 * Builds levels without a player and reports on them: a picture from above, a check of stored
 * layouts, a search for nooks, and the time that a level takes to load. The first three seed the
 * random numbers and prepare the level before they build a layout through LevelStage, because
 * Build works on the level that GameData holds by then. The two that search for trouble return 1
 * when they find some, so that a calling script can tell.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

internal static class LevelCommand
{
    /// <summary>One layout of a level, whole, from above.</summary>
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

    /// <summary>Puts every stored layout together, and looks for a way from the start to the exit.</summary>
    [Command("assemble", "[LEVEL]   (all levels without one)")]
    internal static int AssembleAll(Arguments arguments)
    {
        Log.Least = LogLevel.Warning;
        int faults = 0;
        // Attached before the level list is loaded, so that warnings from the loading count as
        // faults as well.
        Log.Written += (level, _) => faults += level >= LogLevel.Warning ? 1 : 0;
        Catalogs.LoadLevelList();
        foreach (string level in arguments.Count > 0 ? [arguments[0]] : GameData.LevelsListData.levelsList.Where(Catalogs.HasLayouts))
        {
            // The result needs its own variable: `faults += Assemble(level)` would read `faults`
            // before the call and so lose what the log handler adds during it. With 2 faults
            // before, 1 logged meanwhile and 3 returned, that would give 5 instead of 6.
            int found = Assemble(level);        // meanwhile the log counts too
            faults += found;
            // Must come before the next round, where Prepare puts another level's records in place
            // of those that the old scripts still use.
            LevelStage.Leave();
        }
        return faults == 0 ? 0 : 1;
    }

    private static int Assemble(string level)
    {
        int faults = 0;
        LevelStage.Prepare(level);
        var layouts = Layouts(level);
        var times = new List<double>();
        for (int i = 0; i < layouts.Count; i++)
        {
            // The index is the seed, so a fault can be seen again: layout 7 needs both `layout=7`
            // and `seed=7` in the `level` command, whose seed is otherwise 1.
            Rng.Seed(i);
            var clock = Stopwatch.StartNew();
            var builder = LevelStage.Build(layouts[i]);
            times.Add(clock.Elapsed.TotalMilliseconds);
            // Null means opposite things here: from Build that the level did not begin within its
            // frames, from FindFault that all is well.
            if ((builder == null ? "it is never done" : LevelStage.FindFault(builder)) is not { } fault)
                continue;
            Console.WriteLine($"Layout {i}: {fault}");
            faults++;
        }
        times.Sort();
        // Sorted, the middle entry is the median (of four times the third) and the last the worst.
        // There must be at least one layout. The search for faults is not in these times.
        Console.WriteLine($"{level}: {layouts.Count} layouts, {faults} faults, built in {times[times.Count / 2]:F0} ms, at worst {times[^1]:F0} ms");
        return faults;
    }

    /// <summary>What keeps players apart from everybody else, in every fifth layout: nobody can follow them there.</summary>
    [Command("nooks", "LEVEL")]
    internal static int TellNooks(Arguments arguments)
    {
        Log.Least = LogLevel.Warning;
        LevelStage.Prepare(arguments[0]);
        var layouts = Layouts(arguments[0]);
        var nooks = new HashSet<string>();
        for (int i = 0; i < layouts.Count; i += 5)
        {
            Rng.Seed(i);
            // FindFault does more than judge: it opens the gates, takes away the obstacles of
            // doors and builds the navigation that Nooks.Find asks, so it has to run first.
            if (LevelStage.Build(layouts[i]) is { } builder && LevelStage.FindFault(builder) == null)
                nooks.UnionWith(Nooks.Find());
        }
        foreach (string nook in nooks.Order())
            Console.WriteLine(nook);
        Console.WriteLine($"{arguments[0]}: {nooks.Count} nooks");
        return nooks.Count == 0 ? 0 : 1;
    }

    /// <summary>From the moment its scene is asked for until the volunteer can walk, as a player with 60 frames a second waits for it.</summary>
    [Command("ready", "LEVEL [times=5]")]
    internal static int Time(Arguments arguments)
    {
        const float FRAME = 1 / 60f;
        Log.Least = LogLevel.Warning;
        LevelStage.Prepare(arguments[0]);
        FiringRange.Equip("AmericanAutomaticRifle");
        for (int i = 0; i < arguments.Number("times", 5); i++)
        {
            bool hasBegun = false;
            double seconds = 0, worst = 0;
            Scenes.Load(arguments[0]);
            PlayFrame();
            EventManager.OnLevelStart.Add(() => hasBegun = true);
            while (!hasBegun)
                PlayFrame();
            Console.WriteLine($"{arguments[0]}: ready after {seconds:F2} s, its longest frame {worst * 1000:F0} ms");

            void PlayFrame()
            {
                long start = Stopwatch.GetTimestamp();
                Loop.Frame(FRAME);
                double frame = Stopwatch.GetElapsedTime(start).TotalSeconds;
                // A frame never counts for less than a sixtieth of a second, as the player's
                // screen would wait for it: 5 ms count as 16.7, 40 ms as 40. The longest frame
                // keeps its measured time.
                seconds += Math.Max(frame, FRAME);
                worst = Math.Max(worst, frame);
            }
        }
        return 0;
    }

    private static List<LevelPartsCombination> Layouts(string level) =>
        Catalogs.HasLayouts(level) ? Catalogs.ReadLayouts(level).combinations : throw new ArgumentException($"{level} has no layouts: `layouts {level}` makes them, unless it is one map.");
}
