/*
 * Measures the processor time that drawing one picture takes and holds the median against a limit.
 * Run prepares data folder, settings, levels and sounds once, then enters the places in turn. At
 * each place Measure lets the robot play and stops at intervals for MeasurePicture, and the sorted
 * costs come back to Run. The exit code is 0 if the collected figures are reached, otherwise 1.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

/// <summary>What a picture costs where no graphics card is, in play: the work of all cores, which other programs change little.</summary>
internal static class SoftwareCommand
{
    private const float FRAME = 1 / 60f, PAUSE = 2.5f, BEGIN = 3;
    private const int PICTURES = 15;

    private static readonly string[] _bossRooms = ["Level1EndPart", "Level3Beach", "Level6EndPart", "Level9EndPart"];

    /// <summary>Over the first level.</summary>
    private static readonly Dictionary<string, Func<InGameOverview>> _views = new()
    {
        ["PauseScreen"] = () => PauseScreen.Instance,
        ["Inventory"] = () => InventoryView.Instance,
        ["InGameMapViewer"] = () => InGameMapViewer.Instance,
        ["UpgradesView"] = () => UpgradesView.Instance,
    };

    [Command("software", "[quality=4] [place=LEVEL, PART or VIEW] [seconds=40] [seed=1] [size=1280x720] [dearest=FILE.png]   (all levels, boss fights and full-screen views without a place)")]
    internal static int Run(Arguments arguments)
    {
        DataFolder.Use(Directory.CreateTempSubdirectory("drossen-software-").FullName);
        Log.Least = LogLevel.Warning;
        Studio.Open(arguments.Text("size"));
        Settings.Load();
        Display.Quality = (int)arguments.Number("quality", 4);
        Catalogs.LoadLevelList();
        Sounds.RenderAll(Sounds.WORKERS).Wait();        // or they would count too
        GameData.Iddqd = true;
        var figures = new Figures();
        foreach (string place in arguments.Text("place") is { } only ? [only] : GameData.LevelsListData.levelsList.Concat(_bossRooms).Concat(_views.Keys))
        {
            // Seeded anew per place, so a place starts from the same random state whether it is
            // measured alone or after others.
            Rng.Seed((int)arguments.Number("seed", 1));
            // A boss gets about a billion life, so that the robot does not end the fight while it
            // is being measured.
            if (Content.Rooms.All.Any(room => room.Name == place))
                BossCommand.Enter(place, "MD5A2", seed: 1)._life = int.MaxValue / 2;
            else
            {
                // A view has no level of its own: the first level is loaded, and Measure shows the
                // view over it.
                string level = _views.ContainsKey(place) ? GameData.LevelsListData.levelsList[0] : place;
                PlayCommand.Enter(level, "AmericanAutomaticRifle", null);
                GameData.GeneratedLevelData = null;
                Scenes.Load(level);
            }
            var costs = Measure(arguments.Number("seconds", 40), arguments.Text("dearest"), _views.GetValueOrDefault(place));
            // The costs ascend, so the last is the highest. 40 seconds give 16 of them, and index
            // 8 is the upper of the two in the middle.
            Console.WriteLine(FormattableString.Invariant($"{place,-20} median {costs[costs.Count / 2]:0} ms, most {costs[^1]:0} ms"));
            NewRun.Leave();         // a view that is still open would lie over the next place
            Studio.Frame();
            figures.AtMost(Display.Quality == 0 ? 40 : 70, "ms", "a picture without a graphics card", costs[costs.Count / 2], place);
        }
        figures.TellWorst();
        return figures.AreReached ? 0 : 1;
    }

    /// <summary>
    /// Processor time adds up the threads on all cores, so it can exceed the time on the clock.
    /// Finish waits for the outstanding GL work, which would otherwise fall outside the reading,
    /// and Refresh drops cached process values before the second one.
    /// </summary>
    private static double MeasurePicture()
    {
        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        Drawing.Frame();
        Gpu.GL.Finish();
        process.Refresh();
        return (process.TotalProcessorTime - before).TotalMilliseconds;
    }

    /// <summary>The least first.</summary>
    private static List<double> Measure(float seconds, string? dearest, Func<InGameOverview>? view)
    {
        var robot = new Robot();
        List<double> costs = [];
        Play(BEGIN);
        view?.Invoke().Show();
        for (; seconds > 0; seconds -= PAUSE)
        {
            Play(PAUSE);
            Studio.Picture();       // what is seen for the first time is made
            double cost = Enumerable.Range(0, PICTURES).Min(_ => MeasurePicture());        // of the others something else took its share
            // All is true for an empty list, so the first picture is saved. With costs of 30, 28
            // and 35 the third overwrites it.
            if (dearest != null && costs.All(other => other < cost))
                Studio.Save(dearest);
            costs.Add(cost);
        }
        return [.. costs.Order()];

        void Play(float time)
        {
            for (; time > 0; time -= FRAME)
            {
                // For a view the robot stays idle, even in the opening seconds before it is shown,
                // so no key of its own closes or changes the view.
                if (view == null)
                    robot.Act(FRAME);
                Studio.Frame();
            }
        }
    }
}
