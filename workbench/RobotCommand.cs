/*
 * Lets a Robot play from the SplashScreen scene with a fixed seed and turns the outcome into an
 * exit code. Run gives the game a temporary data folder of its own, opens the Studio if pictures
 * are wanted, and hands over to Play. Play moves robot and Loop on by the same short frame until
 * the wanted scene is reached, the time is up, an error is logged or nothing has changed for too
 * long. The folder is deleted at the end, even after an exception.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

/// Plays from the splash screen on, as fast as the machine can, and fails on any error.
internal static class RobotCommand
{
    private const float FRAME = 1 / 60f, LONGEST_STANDSTILL = 120;

    [Command("robot", "[seed=1] [until=SCENE] [seconds=600] [pictures=FOLDER] [every=5]")]
    internal static int Run(Arguments arguments)
    {
        // The process number keeps the folders of two robots that run at once apart.
        string folder = Path.Combine(Path.GetTempPath(), "drossen-robot-" + Environment.ProcessId);
        DataFolder.Use(folder);
        try
        {
            if (arguments.Text("pictures") is { } pictures)
            {
                Directory.CreateDirectory(pictures);
                Studio.Open(arguments.Text("size"));
                // Stays paused between pictures; Play lifts it only around Studio.Save.
                Drawing.IsPaused = true;
            }
            return Play((int)arguments.Number("seed", 1), arguments.Text("until"), arguments.Number("seconds", 600), arguments.Text("pictures"), arguments.Number("every", 5)) ? 0 : 1;
        }
        finally
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
    }

    /// True when it got there, or played to the end of its time, without an error.
    internal static bool Play(int seed, string? until, float seconds, string? pictures = null, float every = 5)
    {
        List<string> errors = [];
        void Listen(LogLevel level, string text)
        {
            if (level == LogLevel.Error)
                errors.Add(text);
        }
        // Listens before the first scene loads, so an error logged while loading ends the run too.
        Log.Written += Listen;
        Rng.Seed(seed);
        Scenes.Load("SplashScreen");
        var robot = new Robot();
        var clock = Stopwatch.StartNew();
        string scene = "", doing = "";
        float time = 0, since = 0, nextPicture = 0;
        int picture = 0;
        for (; time < seconds && errors.Count == 0 && since < LONGEST_STANDSTILL && (until == null || Scenes.Current != until); time += FRAME, since += FRAME)
        {
            robot.Act(FRAME);
            Loop.Frame(FRAME);
            if (Scenes.Current != scene || robot.Doing != doing)
            {
                if (Scenes.Current != scene)
                    Console.WriteLine($"{time,6:0.0} s  {Scenes.Current}");
                (scene, doing, since) = (Scenes.Current, robot.Doing, 0);
            }
            // The continue still lets time and since grow. With every=5 the pictures fall at about
            // 0, 5 and 10 s.
            if (pictures == null || time < nextPicture)
                continue;
            nextPicture = time + every;
            Drawing.IsPaused = false;
            Studio.Save(Path.Combine(pictures, $"{picture++:000}.png"));
            Drawing.IsPaused = true;
        }
        Log.Written -= Listen;
        // Without a scene to reach, playing to the end of the time is enough; with one, the same
        // end is a failure.
        bool arrived = since < LONGEST_STANDSTILL && (until == null || Scenes.Current == until);
        Console.WriteLine($"seed {seed}: {time:0} s of play at {time / clock.Elapsed.TotalSeconds:0} times real speed; {(errors.Count > 0 ? "stopped by an error" : arrived ? "fine" : $"got no farther: {robot.Doing} in {Scenes.Current}")}");
        return errors.Count == 0 && arrived;
    }
}
