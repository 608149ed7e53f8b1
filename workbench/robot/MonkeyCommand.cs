/*
 * Plays one run for each seed with random keys, mouse moves and gamepad switches, and prints what
 * stopped it. A run starts from a reset game with a temporary data folder, then goes frame by
 * frame: input first, then the game loop, then the look for a standstill. The first warning in the
 * log, or a picture that is stuck too long, ends the run. The exit code is 1 if a run had a fault.
 */
namespace Drossen.Workbench;

/// <summary>Presses whatever it finds; the robot gets the game on in between. Fails where a press breaks something, or leaves the player before a black or a frozen picture.</summary>
internal static class MonkeyCommand
{
    private const float FRAME = 1 / 60f, TURN = 20, PATIENCE = 8;
    private static readonly Key[]
        _all = [.. Enum.GetValues<Key>().Where(key => key is > Key.None and < Key.LeftStickLeft)],
        _useful = [Key.Enter, Key.Escape, Key.E, Key.W, Key.A, Key.S, Key.D, Key.Up, Key.Down, Key.MouseLeft, Key.MouseRight, Key.I, Key.Tab, Key.Space, Key.R, Key.F, Key.South, Key.East, Key.Start];

    /// <summary>
    /// When each pressed key shall come up, in seconds of the run; pressing it again sets a new
    /// end.
    /// </summary>
    private static readonly Dictionary<Key, float> _held = [];

    [Command("monkey", "[seed=1] [runs=10] [seconds=600]")]
    internal static int Run(Arguments arguments)
    {
        Log.Least = LogLevel.Warning;
        int first = (int)arguments.Number("seed", 1), faults = 0;
        for (int seed = first; seed < first + arguments.Number("runs", 10); seed++)
        {
            string? fault = Play(seed, arguments.Number("seconds", 600));
            Console.WriteLine($"seed {seed}: {fault ?? "fine"}");
            faults += fault == null ? 0 : 1;
        }
        return faults == 0 ? 0 : 1;
    }

    private static string? Play(int seed, float seconds)
    {
        string folder = Directory.CreateTempSubdirectory("drossen-monkey-").FullName;
        StartAnew(folder);
        Rng.Seed(seed);
        var chance = new Random(seed);
        var robot = new Robot();
        string? fault = null;
        void Listen(LogLevel level, string text) => fault ??= level >= LogLevel.Warning ? text : null;
        Log.Written += Listen;
        Scenes.Load("SplashScreen");
        float stuck = 0;
        for (float time = 0; time < seconds && fault == null; time += FRAME)
        {
            // Of each 60 seconds the first 40 are random and the last 20 the robot's: at 50 s the
            // remainder is 50, more than 40.
            bool isRobotsTurn = time % (3 * TURN) > 2 * TURN;
            if (isRobotsTurn)
                robot.Act(FRAME);
            else
                Press(chance, time);
            // With float.MaxValue every end has passed, so no random key stays down while the
            // robot plays.
            LetGo(isRobotsTurn ? float.MaxValue : time);
            Loop.Frame(FRAME);
            stuck = IsStuck() ? stuck + FRAME : 0;
            if (stuck > PATIENCE)
                fault = $"{Scenes.Current} is black or stands still after {time:0} s";
        }
        Log.Written -= Listen;
        Directory.Delete(folder, recursive: true);
        return fault;
    }

    private static void StartAnew(string folder)
    {
        Loop.Reset();
        EventManager.Reset();
        (GameData.Language, GameData.RedoingIntro) = (null, false);
        DataFolder.Use(folder);
        Bindings.Define(DefaultKeys.ALL);
        _held.Clear();
    }

    private static void Press(Random chance, float time)
    {
        if (chance.Next(20) == 0)
            Input.MoveMouse(new(chance.Next(Display.Width), chance.Next(Display.Height)));
        if (chance.Next(3000) == 0)
            Input.SetGamepad(!Input.HasGamepad);
        // Only one frame in six gets past this, which makes about ten keys a second.
        if (chance.Next(6) > 0)
            return;
        var keys = chance.Next(3) == 0 ? _all : _useful;
        var key = keys[chance.Next(keys.Length)];
        Input.Set(key, key.IsAxis() ? chance.NextSingle() * 2 - 1 : 1);
        if (key.Controller() == Controller.Keyboard)
            Input.Type(new(key));
        _held[key] = time + chance.NextSingle() * (chance.Next(5) == 0 ? 4 : 0.3f);
    }

    private static void LetGo(float time)
    {
        // A Dictionary in modern .NET allows removal while it is enumerated. The wheel is
        // forgotten here, but not set to 0.
        foreach (var (key, end) in _held)
            if (end < time && _held.Remove(key) && key != Key.Wheel)
                Input.Set(key, 0);
    }

    /// <summary>
    /// Stopped time counts only without an open overview, a black screen in either case.
    /// </summary>
    private static bool IsStuck() => Time.Scale == 0 && GameData.CurrentOverview == null || MonitorOverlay.Instance._blackScreen.Color.A > 0.95f;
}
