/*
 * Repeats one fight in one room with different seeds and prints a line on each. Fight resets the
 * loop, prepares level and room, arms the player, and lets Begin set off what the arguments name.
 * A Robot then fights while health is restored in each frame, and once a second the enemies awake
 * are counted. It ends when nobody has been awake for long enough, the time is up or the game is
 * over.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>The great fight of a room, alone and again and again.</summary>
internal static class SiegeCommand
{
    private const float LONGEST = 150, QUIET = 12;

    /// <summary>What it costs a newcomer who can't die, and how many hunt him from second to second. It begins with a wave, a task that is done, or a switch that is used.</summary>
    [Command("siege", "PART COLUMN ROW [wave=ID] [task=OBJECTIVE] [switch=NAME] [fights=4] [weapon=AutomaticRifleCal762x39] [difficulty=MEDIUM] [seconds=150] [after=12]   (until nobody has come for so long)")]
    internal static int Run(Arguments arguments)
    {
        var room = Rooms.All.FirstOrDefault(room => room.Name == arguments[0]) ?? throw new ArgumentException($"There is no part {arguments[0]}.");
        Log.Least = LogLevel.Warning;
        // The number of the fight is its seed, so a second run meets the same seeds and its lines
        // can be held against the first.
        for (int seed = 1; seed <= arguments.Number("fights", 4); seed++)
            Fight(room, arguments, seed);
        return 0;
    }

    private static void Fight(Room room, Arguments arguments, int seed)
    {
        Loop.Reset();
        Rng.Seed(seed);
        string weapon = arguments.Text("weapon") ?? "AutomaticRifleCal762x39";
        LevelStage.Prepare(room.Level);
        FiringRange.Equip(weapon);
        PartStage.Open(room);
        FiringRange.Equip(weapon);
        // Column and row count from 1, and the row is turned over: in a room 10 high, row 1
        // becomes 9 and row 10 becomes 0.
        LevelStage.Begin(room.Cells.Middle(int.Parse(arguments[1]) - 1, room.Cells.Height - int.Parse(arguments[2])));
        Navigation.Build();
        GameData.Difficulty = Enum.Parse<GameData.DifficultyLevel>(arguments.Text("difficulty") ?? "MEDIUM");
        Studio.Play(0.5f);
        float lost = 0;
        int killed = 0;
        // Life is refilled all the time, so the loss can only be summed from the events. Both
        // listeners are added before Begin, to miss nothing of the start.
        EventManager.OnPlayerDamaged.Add(life => lost += life);
        EventManager.OnEnemyKilled.Add(_ => killed++);
        Begin(arguments);
        var robot = new Robot(isNew: true);
        List<int> awake = [];
        // Seconds in a row, up to now, without an enemy awake.
        int alone = 0;
        float frames = 0, longest = arguments.Number("seconds", LONGEST), quiet = arguments.Number("after", QUIET);
        // The list gets one entry a second, so its length serves as the clock.
        for (; awake.Count < longest && alone < quiet && !GameData.GameOver; frames++)
        {
            EventManager.OnPlayerHealthRestore.Dispatch(100, false);
            robot.Act(1 / 60f);
            Loop.Frame(1 / 60f);
            // Counts at frames 0, 60, 120 and so on.
            if (frames % 60 != 0)
                continue;
            awake.Add(Scenes.All<AbstractEnemy>().Count(enemy => enemy is { Activated: true, Dead: false }));
            alone = awake[^1] == 0 ? alone + 1 : 0;
        }
        // Drops the quiet seconds at the end, which only showed that the fight was over: 3 5 0 2 0
        // 0 becomes 3 5 0 2. Quiet seconds in between stay and are printed as alone.
        awake.RemoveRange(awake.Count - alone, alone);
        Console.WriteLine($"{awake.Count} s, {awake.Count(count => count == 0)} alone, at most {awake.Max()} awake, {killed} killed, {lost} life lost{(GameData.GameOver ? ", dies" : "")}; {string.Join(' ', awake)}");
    }

    /// <summary>
    /// The three triggers don't exclude each other; those given are set off in this order.
    /// </summary>
    private static void Begin(Arguments arguments)
    {
        if (arguments.Text("wave") is { } wave)
            EventManager.OnWaveTriggered.Dispatch(wave);
        if (arguments.Text("task") is { } task)
            Objectives.Complete(task);
        if (arguments.Text("switch") is not { } name)
            return;
        var used = Scenes.All<BaseSwitch>().Find(one => one.Object.Name == name) ?? throw new ArgumentException($"There is no switch {name}.");
        used.OnSwitchStateChange.Dispatch();
        used.SetAsUsed();
    }
}
