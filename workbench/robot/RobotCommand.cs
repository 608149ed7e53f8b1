/*
 * Lets the robot play from the command line and turns the outcome into an exit code: 0 when
 * Playthrough.Run returns null, 1 when it returns a fault. Run first moves the game's data to a
 * fresh temporary folder, then builds the playthrough and sets its route. Scene lines, difficulty,
 * fights and pictures all hang on AfterFrame, so they have to be hooked up before play.Run starts.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

internal static class RobotCommand
{
    /// <summary>Fails on an error, on a level that can't be finished, and on whatever else the referee sees.</summary>
    [Command("robot", "[seed=1] [level=LEVEL] [until=SCENE] [seconds=600] [pictures=FOLDER] [every=5] [from=0] [new=0] [difficulty=EASY] [power=100] [platform=A] [special=1] [shop=0] [edition=prologue] [fights=0]   (shop=0 tells what it earns; fights=1 how each great fight goes; new=1 finds the way and misses, as a newcomer does)")]
    internal static int Run(Arguments arguments)
    {
        string folder = Directory.CreateTempSubdirectory("drossen-robot-").FullName;
        DataFolder.Use(folder);
        arguments.ReadEdition();
        Log.Least = LogLevel.Warning;
        int seed = (int)arguments.Number("seed", 1);
        var play = new Playthrough(seed, arguments.Number("new", 0) == 1);
        SetRoute(play.Robot.Route, arguments);
        // Asks whether shop was given, not what it is: shop=0 still opens the storefront, and
        // leaving it out doesn't.
        if (arguments.Text("shop") != null)
            PretendedStorefront.Open((int)arguments.Number("shop", 0));
        // This and the onslaughts are disposed as Run returns, after the summary is printed and
        // the folder deleted.
        using var diary = new Diary(play.Robot);
        using var onslaughts = arguments.Number("fights", 0) == 1 ? new Onslaughts() : null;
        play.AfterFrame += () => onslaughts?.Look();
        TellScenes(play, diary);
        var difficulty = Enum.Parse<GameData.DifficultyLevel>(arguments.Text("difficulty") ?? "EASY");
        play.AfterFrame += () =>
        {
            if (Scenes.Current == "PreLevelScreen")
                GameData.Difficulty = difficulty;
        };
        if (arguments.Text("level") is { } level)
            play.BeginIn(level);
        if (arguments.Text("pictures") is { } pictures)
            TakePictures(play, pictures, arguments);
        var clock = Stopwatch.StartNew();
        string? fault = play.Run(arguments.Text("until"), arguments.Number("seconds", 600));
        if (fault != null && Gpu.IsReady)
            Save(Path.Combine(arguments.Text("pictures")!, "fault.png"));
        Console.WriteLine($"seed {seed}: {play.Played:0} s of play at {play.Played / clock.Elapsed.TotalSeconds:0} times real speed; {fault ?? "fine"}");
        Directory.Delete(folder, recursive: true);
        return fault == null ? 0 : 1;
    }

    private static void SetRoute(Route route, Arguments arguments)
    {
        route.Power = (int)arguments.Number("power", route.Power);
        route.Platform = arguments.Text("platform") ?? route.Platform;
        route.IsSpecial = arguments.Number("special", 1) == 1;
    }

    private static void TellScenes(Playthrough play, Diary diary)
    {
        string scene = "";
        play.AfterFrame += () =>
        {
            if (scene == Scenes.Current)
                return;
            diary.Close();
            // Printing also stores the new scene; without that the test above would let a line
            // through in every frame.
            Console.WriteLine($"{play.Played,6:0.0} s  {scene = Scenes.Current}");
        };
    }

    private static void TakePictures(Playthrough play, string folder, Arguments arguments)
    {
        Directory.CreateDirectory(folder);
        Studio.Open(arguments.Text("size"));
        Drawing.IsPaused = true;
        int picture = 0;
        float every = arguments.Number("every", 5), from = arguments.Number("from", 0);
        play.AfterFrame += () =>
        {
            // With from=10 and every=5 the pictures fall due at 10, 15 and 20 s. One at most is
            // saved per frame, so after a long frame the next ones catch up.
            if (play.Played >= from + picture * every)
                Save(Path.Combine(folder, $"{picture++:000}.png"));
        };
    }

    private static void Save(string file)
    {
        // Drawing stays paused between pictures, and is on only while one is saved.
        Drawing.IsPaused = false;
        Studio.Save(file);
        Drawing.IsPaused = true;
    }
}
