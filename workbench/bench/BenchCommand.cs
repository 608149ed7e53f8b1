/*
 * Plays the game by itself through its frame loop and holds times, draw calls, garbage and memory
 * against fixed bounds. Run goes through the stages in a set order: the start of the process, a
 * warm-up, the levels with and without a horde, play without drawing, and what stays on the
 * graphics card. The results meet in the shared _figures, whose AreReached decides the exit code.
 * _sounds carries the task begun in MeasureStart over to Run, which waits for it before Costs
 * records its first frame.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

/// <summary>One sitting at the game, from the start of the process on, with a stopwatch.</summary>
internal static class BenchCommand
{
    private const int FRAMES_A_SECOND = 60, ENEMIES = 100;
    private const float FRAME = 1f / FRAMES_A_SECOND;

    private static readonly Hands _hands = new();
    private static readonly Robot _robot = new();
    private static readonly Figures _figures = new();
    private static Task _sounds = Task.CompletedTask;

    /// <summary>
    /// Counts from the start of the process, not of Run, so loading the runtime is part of it.
    /// </summary>
    private static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    /// <summary>The game's own work: what the graphics driver adds is seen with `graphics=own`.</summary>
    [Command("bench", "[graphics=blank] [seconds=20] [level=LEVEL] [seed=1]   (seconds in each level)")]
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
        WaitForLevel("Level0");
        float seconds = arguments.Number("seconds", 20);
        _sounds.Wait();                 // they keep the other cores busy
        Play(seconds * 2);              // until its code has been compiled
        foreach (string level in arguments.Text("level") is { } only ? [only] : GameData.LevelsListData.levelsList.ToArray())
            MeasureLevel(level, seconds);
        // The bounds of single levels touch AreReached only here, so this has to come before the
        // exit code is read.
        _figures.TellWorst();
        MeasureSpeed(seconds * 12);
        MeasureLeftovers();
        _figures.AtMost(500, "MB", "memory", Process.GetCurrentProcess().PeakWorkingSet64 / 1048576);
        Directory.Delete(folder, recursive: true);
        return _figures.AreReached ? 0 : 1;
    }

    /// <summary>The intro is skipped by somebody in a hurry.</summary>
    private static void MeasureStart()
    {
        while (Gpu.DrawCalls == 0)
            Loop.Frame(FRAME);
        _figures.AtMost(1, "s", "start to the first picture", Age);
        // Begun only once the first picture has been timed, so it has no part in that figure.
        _sounds = Sounds.RenderAll(Sounds.WORKERS);
        while (Scenes.Current != "StartScreen")
        {
            _hands.Frame(FRAME);
            _hands.Tap(Key.Enter, 0.1f);
            PlayFrame();
        }
        _figures.AtMost(2, "s", "start to the start screen", Age);
    }

    /// <summary>From the press that asks for it on.</summary>
    private static double WaitForLevel(string level)
    {
        bool isReady = false;
        EventManager.OnLevelStart.Add(() => isReady = true);
        long asked = 0;
        while (Scenes.Current != level)
        {
            // Overwritten before each frame, so it ends up as the moment just before the frame
            // that changed the scene. If the level is already the current scene, the loop is
            // skipped and this stays 0, which makes the result meaningless; a caller that uses the
            // result must have left the level first.
            asked = Stopwatch.GetTimestamp();
            _robot.Act(FRAME);
            Loop.Frame(FRAME);
        }
        while (!isReady)
            PlayFrame();
        return Stopwatch.GetElapsedTime(asked).TotalSeconds;
    }

    /// <summary>As long as a player sees it.</summary>
    private static void PlayFrame()
    {
        Loop.Frame(FRAME);
        Pace.Wait(FRAMES_A_SECOND);
    }

    private static void MeasureLevel(string level, float seconds)
    {
        GameData.Iddqd = true;          // a death would count the making of the next level
        PlayCommand.Enter(level, "AmericanAutomaticRifle", null);
        Scenes.Load("PreLevelScreen");
        Loop.Frame(FRAME);              // it may have been in this level
        _figures.AtMost(1, "s", "level ready to play", WaitForLevel(level), level);
        Play(seconds / 4);              // until what it needs first is there
        // Garbage is taken from this part, without the horde; times and draw calls come from the
        // crowded one.
        var usual = Play(seconds);
        var horde = new Horde(ENEMIES);
        Play(seconds / 4, horde);       // until all of its kinds have been there
        // Read after the horde's warm-up, so only full collections during the crowded play count;
        // a single one misses the bound of 0.
        int collections = GC.CollectionCount(2);
        var crowded = Play(seconds, horde);
        _figures.AtMost(2, "ms", $"game in a frame, {ENEMIES} awake: median", crowded.GameTime(0.5f), level);
        _figures.AtMost(6, "ms", $"game in a frame, {ENEMIES} awake: 99th percentile", crowded.GameTime(0.99f), level);
        _figures.AtMost(2, "ms", "drawing in a frame: median", crowded.DrawingTime(0.5f), level);
        _figures.AtMost(150, "", "draw calls in a frame: most", crowded.DrawCalls(1), level);
        _figures.AtMost(1024, "bytes", "garbage in a frame", usual.GarbageAFrame, level);
        _figures.AtMost(0, "", "full collections", GC.CollectionCount(2) - collections, level);
        Console.WriteLine(FormattableString.Invariant($"{level,-14} {ENEMIES} awake {crowded.GameTime(0.5f):0.0} ms and {crowded.GameTime(0.99f):0.0} ms, drawing {crowded.DrawingTime(0.5f):0.0} ms in {crowded.DrawCalls(1)} calls, garbage {usual.GarbageAFrame:0} bytes"));
    }

    /// <summary>From the start screen on, without the horde.</summary>
    private static void MeasureSpeed(float seconds)
    {
        GameData.Iddqd = false;
        NewRun.Leave();
        Drawing.IsPaused = true;
        var clock = Stopwatch.StartNew();
        for (float left = seconds; left > 0; left -= FRAME)
        {
            _robot.Act(FRAME);
            Loop.Frame(FRAME);
        }
        // Game seconds through real ones: the default of 20 gives 240 to play, which must be done
        // within 12.
        _figures.AtLeast(20, "times", "speed of unseen play", seconds / clock.Elapsed.TotalSeconds);
    }

    /// <summary>What levels leave behind on the graphics card when they are gone.</summary>
    private static void MeasureLeftovers()
    {
        const int LEVELS = 3, ROUNDS = 5;
        (Display.Width, Display.Height) = (1920, 1080);
        long first = Tour();
        // The first tour sets the baseline and the last one runs inside the call below, so this
        // loop does the three between: 1 + 3 + 1 rounds of 3 levels make 15.
        for (int i = 2; i < ROUNDS; i++)
            Tour();
        _figures.AtMost(10, "MB", $"graphics memory after {LEVELS * ROUNDS} levels: more", (Tour() - first) / 1048576.0);

        static long Tour()
        {
            foreach (string level in GameData.LevelsListData.levelsList.Take(LEVELS))
            {
                PlayCommand.Enter(level, "AmericanAutomaticRifle", null);
                foreach (string scene in (string[])["PreLevelScreen", level])
                {
                    Scenes.Load(scene);
                    Studio.Play(1);
                    Loop.Frame(FRAME);
                }
            }
            // Read while the last of the three levels is still loaded; that holds for each tour,
            // so its share falls out of the difference.
            return GpuObject.Held;
        }
    }

    private static Costs Play(float seconds, Horde? horde = null)
    {
        var costs = new Costs();
        // Costs leaves out frames in which the game is paused, so the end depends on recorded
        // frames and not on passes: 20 seconds need 1200 of them. The horde is filled on the first
        // pass and then every 30 passes, paused ones included.
        for (int i = 0; costs.Frames < seconds * FRAMES_A_SECOND; i++)
        {
            if (i % 30 == 0)
                horde?.Fill();
            _robot.Act(FRAME);
            costs.PlayFrame(FRAME);
        }
        return costs;
    }
}
