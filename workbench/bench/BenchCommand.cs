using System.Diagnostics;

namespace Drossen.Workbench;

/// One sitting at the game, from the start of the process on, with a stopwatch.
internal static class BenchCommand
{
    private const int FRAMES_A_SECOND = 60, ENEMIES = 100;
    private const float FRAME = 1f / FRAMES_A_SECOND;

    private static readonly Hands _hands = new();
    private static readonly Robot _robot = new();
    private static readonly Figures _figures = new();

    private static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    /// The game's own work: what the graphics driver adds is seen with `graphics=own`.
    [Command("bench", "[graphics=blank] [seconds=60] [seed=1]")]
    internal static int Run(Arguments arguments)
    {
        string folder = Directory.CreateTempSubdirectory("drossen-bench-").FullName;
        DataFolder.Use(folder);
        Log.Least = LogLevel.Warning;
        Rng.Seed((int)arguments.Number("seed", 1));
        if (arguments.Text("graphics") == "own")
            Studio.Open(null);
        else
            BlankGraphics.Open();
        Scenes.Load("SplashScreen");
        MeasureStart();
        MeasureLevelStart();
        float seconds = arguments.Number("seconds", 60);
        MeasureSpeed(seconds);
        MeasureFrames((int)(seconds * FRAMES_A_SECOND));
        _figures.AtMost(500, "MB", "memory", Process.GetCurrentProcess().PeakWorkingSet64 / 1048576);
        Directory.Delete(folder, recursive: true);
        return _figures.AreReached ? 0 : 1;
    }

    /// The intro is skipped by somebody in a hurry.
    private static void MeasureStart()
    {
        while (Gpu.DrawCalls == 0)
            Loop.Frame(FRAME);
        _figures.AtMost(1, "s", "start to the first picture", Age);
        Sounds.RenderAll(Math.Max(1, Environment.ProcessorCount - 2));
        while (Scenes.Current != "StartScreen")
        {
            _hands.Frame(FRAME);
            _hands.Tap(Key.Enter, 0.1f);
            PlayFrame();
        }
        _figures.AtMost(2, "s", "start to the start screen", Age);
    }

    private static void MeasureLevelStart()
    {
        bool isReady = false;
        EventManager.OnLevelStart.Add(() => isReady = true);
        long asked = 0;
        while (Scenes.Current != "Level0")
        {
            asked = Stopwatch.GetTimestamp();
            _robot.Act(FRAME);
            Loop.Frame(FRAME);
        }
        while (!isReady)
            PlayFrame();
        _figures.AtMost(1, "s", "level ready to play", Stopwatch.GetElapsedTime(asked).TotalSeconds);
    }

    /// As long as a player sees it.
    private static void PlayFrame()
    {
        Loop.Frame(FRAME);
        Pace.Wait(FRAMES_A_SECOND);
    }

    private static void MeasureSpeed(float seconds)
    {
        Drawing.IsPaused = true;
        var clock = Stopwatch.StartNew();
        for (float played = 0; played < seconds; played += FRAME)
        {
            _robot.Act(FRAME);
            Loop.Frame(FRAME);
        }
        _figures.AtLeast(20, "times", "speed of unseen play", seconds / clock.Elapsed.TotalSeconds);
    }

    /// A crowd hunts a volunteer who runs and shoots.
    private static void MeasureFrames(int count)
    {
        GameData.IDDQD = true;
        var horde = new Horde(ENEMIES);
        var (game, drawing, calls) = (new List<double>(count), new List<double>(count), new List<double>(count));
        long garbage = 0;
        int collections = 0, warm = count / 4;
        for (int i = -warm; i < count; i++)
        {
            if (i % 30 == 0)
                horde.Fill();
            if (i == 0)
                collections = GC.CollectionCount(2);
            _robot.Act(FRAME);
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            Drawing.IsPaused = true;
            Loop.Frame(FRAME);
            long middle = Stopwatch.GetTimestamp();
            Drawing.IsPaused = false;
            Drawing.Frame();
            if (i < 0)
                continue;
            game.Add(Stopwatch.GetElapsedTime(start, middle).TotalMilliseconds);
            drawing.Add(Stopwatch.GetElapsedTime(middle).TotalMilliseconds);
            calls.Add(Gpu.DrawCalls);
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        _figures.AtMost(2, "ms", $"game in a frame, {ENEMIES} awake: median", Part(game, 0.5f));
        _figures.AtMost(6, "ms", $"game in a frame, {ENEMIES} awake: 99th percentile", Part(game, 0.99f));
        _figures.AtMost(2, "ms", "drawing in a frame: median", Part(drawing, 0.5f));
        _figures.AtMost(150, "", "draw calls in a frame: most", Part(calls, 1));
        _figures.AtMost(1024, "bytes", "garbage in a frame", garbage / count);
        _figures.AtMost(0, "", "full collections in play", GC.CollectionCount(2) - collections);
    }

    private static double Part(List<double> values, float part)
    {
        values.Sort();
        return values[(int)((values.Count - 1) * part)];
    }
}
