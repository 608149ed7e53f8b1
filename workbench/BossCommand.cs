/*
 * Stages a boss fight and either reports on it or films it. Run chooses: with a file name Film
 * makes one strip with the first weapon, otherwise Fight plays every weapon through a series of
 * seeds. Both go through Enter, which prepares the room, shuts the doors, places the player and
 * wakes the boss. From then on the robot acts and the loop advances by a sixtieth of a second at a
 * time.
 */
namespace Drossen.Workbench;

/// <summary>The fight with a boss in its own room, from its entrance to somebody's end.</summary>
internal static class BossCommand
{
    /// <summary>
    /// In seconds of game time. It limits a whole fight, and also the wait for an attack before
    /// filming.
    /// </summary>
    private const float LONGEST = 240;
    private const float INSIDE = 5, BEND = 40;
    private const int ARMOR = 50;

    /// <summary>How the robot fares, weapon by weapon, and what the boss did; or pictures of one fight, in which nobody dies unless `life` says what the boss begins with. With `attack`, the name of a clip or `guns`, they begin with it, and it tells what the robot lost until the last one.</summary>
    [Command("boss", "PART [FILE.png] [weapons=Muzi,…] [fights=4] [difficulty=HARD] [armor=50] [rounds=9999] [seed=1] [life=] [attack=] [from=0] [step=0.4] [pictures=24] [across=6] [size=480x300] [stands=0]")]
    internal static int Run(Arguments arguments)
    {
        string[] weapons = (arguments.Text("weapons") ?? "Muzi,PumpActionShotgunCal12,MD5A2,AutomaticRifleCal762x39").Split(',');
        if (arguments.Count > 1)
            Film(arguments, weapons[0]);
        else
            foreach (string weapon in weapons)
                Console.WriteLine($"{weapon}: {string.Join("; ", Enumerable.Range(1, (int)arguments.Number("fights", 4)).Select(seed => Fight(arguments, weapon, seed)))}");
        return 0;
    }

    private static AbstractBoss Enter(Arguments arguments, string weapon, int seed) =>
        Enter(arguments[0], weapon, seed, arguments.Text("difficulty") ?? "HARD", (int)arguments.Number("armor", ARMOR), (int)arguments.Number("rounds", FiringRange.ENDLESS));

    internal static AbstractBoss Enter(string part, string weapon, int seed, string difficulty = "HARD", int armor = ARMOR, int rounds = FiringRange.ENDLESS)
    {
        Rng.Seed(seed);
        var room = Content.Rooms.All.FirstOrDefault(room => room.Name == part) ?? throw new ArgumentException($"There is no part {part}.");
        LevelStage.Prepare(room.Level);
        FiringRange.Equip(weapon, rounds: rounds);
        PartStage.Open(room);
        FiringRange.Equip(weapon, rounds: rounds);
        PartStage.Begin(room);
        GameData.Difficulty = Enum.Parse<GameData.DifficultyLevel>(difficulty);
        // The search includes inactive objects, as the boss may not have been woken yet.
        var boss = Scenes.All<AbstractBoss>(inactive: true).FirstOrDefault() ?? throw new ArgumentException($"Nobody waits in {room.Name}.");
        ShutDoors();
        // The factor spreads neighbouring seeds over different entries. With a trigger in the
        // room, seeds 1, 2 and 3 give 137, 274 and 411, which bend the way in by 17, 34 and 11
        // degrees.
        PlayerMain.Instance.Transform.Position = EntryOf(boss, seed * 137) with { Y = 0 };
        EventManager.OnArmorUse.Dispatch(armor);
        // Last, so that the boss wakes to shut doors and a player who is in place and armored.
        boss.Trigger();
        return boss;
    }

    /// <summary>As they do behind whoever walks in.</summary>
    private static void ShutDoors()
    {
        foreach (var trigger in Scenes.All<DoorsLockTrigger>(inactive: true))
        {
            trigger._doors.ForEach(door => door.Close());
            // Gone once its doors are told to close, so it can't do so again during the fight.
            trigger.Object.Destroy();
        }
        Studio.Play(1.5f);
    }

    /// <summary>Where one wakes it, or somewhere within its sight.</summary>
    private static Vector3 EntryOf(AbstractBoss boss, float yaw)
    {
        // Five units from the trigger towards the boss, turned aside by less than BEND degrees.
        if (Scenes.First<BossTrigger>() is { } trigger)
            return trigger.Transform.Position + Angle.Direction(Angle.Of(boss.Transform.Position - trigger.Transform.Position) + yaw % BEND) * INSIDE;
        // Tries rings from 24 units down to 12, in 18 directions each, and takes the first place
        // that is clear of edges and can be walked to from the boss. A rooted boss doesn't need
        // the path. If none fits, the place 16 units off along Z is taken unchecked.
        for (float distance = 24; distance > 10; distance -= 2)
            for (int turn = 0; turn < 360; turn += 20)
                if (boss.Transform.Position + Angle.Direction(yaw + turn) * distance is var place && Navigation.EdgeDistance(place) > 4 && (boss._isRooted || Navigation.CanWalk(boss.Transform.Position, place)))
                    return place;
        return boss.Transform.Position - new Vector3(0, 0, 16);
    }

    private static string Fight(Arguments arguments, string weapon, int seed)
    {
        Loop.Reset();
        var boss = Enter(arguments, weapon, seed);
        var robot = new Robot(sway: 2.5f);
        Dictionary<string, int> seen = [], hurt = [];
        // Damage is booked under the clip the boss is playing when it lands, which for a slow shot
        // may be a later one than the clip that fired it. Fractions are cut off.
        EventManager.OnPlayerDamaged.Add(lost => hurt[boss._animator.State] = hurt.GetValueOrDefault(boss._animator.State) + (int)lost);
        string last = "";
        float seconds = 0;
        for (; seconds < LONGEST && !boss.Dead && !GameData.GameOver; seconds += 1 / 60f)
        {
            robot.Act(1 / 60f);
            Loop.Frame(1 / 60f);
            string state = boss._animator.State;
            // Counts beginnings, not frames. An attack, idle and the same attack again make two,
            // but a clip that follows itself directly stays one.
            if (state != last && state is not ("idle" or "walk" or ""))
                seen[state] = seen.GetValueOrDefault(state) + 1;
            last = state;
        }
        // Anything but a dead boss reads as lost, also when time runs out; the life shown is then
        // the boss's.
        return $"{(boss.Dead ? "won" : "lost")} in {seconds:F0} s, {(boss.Dead ? PlayerMain.Instance.Life : boss.Life)} life left, {List(seen)}; hurt by {List(hurt)}";

        static string List(Dictionary<string, int> counts) => string.Join(" ", counts.Select(pair => $"{pair.Key} {pair.Value}"));
    }

    private static bool IsAt(AbstractBoss boss, string attack) =>
        attack == "guns" ? boss is Heart heart && heart._guns.Exists(gun => gun._sight.Enabled) : boss._animator.State == attack;

    private static void Film(Arguments arguments, string weapon)
    {
        string size = arguments.Text("size") ?? "480x300";
        Studio.Open(size);
        var boss = Enter(arguments, weapon, (int)arguments.Number("seed", 1));
        GameData.Iddqd = true;
        boss._life = (int)arguments.Number("life", 1000000);
        var robot = new Robot(sway: 2.5f);
        int pictures = (int)arguments.Number("pictures", 24), calls = 0;
        var strip = new FilmStrip(pictures, (int)arguments.Number("across", 6), Drawing.Output.Width, Drawing.Output.Height);
        Play(arguments.Number("from", 0));
        // If the attack doesn't come within LONGEST, the pictures begin anyway.
        if (arguments.Text("attack") is { } attack)
            for (float waited = 0; waited < LONGEST && !IsAt(boss, attack); waited += 1 / 60f)
                Play(1 / 60f);
        // Protection holds during the wait and ends here, so that the loss counted below is real
        // damage.
        GameData.Iddqd = false;
        float lost = 0;
        EventManager.OnPlayerDamaged.Add(life => lost += life);
        // The picture comes before the step, so the first shows the very start. One more step
        // follows the last picture, and its damage counts too.
        for (int i = 0; i < pictures; i++)
        {
            strip.Add(Camera.Main!.Transform.Position);
            calls = Math.Max(calls, Gpu.DrawCalls);
            Play(arguments.Number("step", 0.4f));
        }
        strip.Save(arguments[1]);
        Console.WriteLine($"{calls} draw calls at most, the robot lost {lost:F0} life");

        void Play(float seconds)
        {
            Drawing.IsPaused = true;
            // The small margin absorbs rounding left by the repeated subtraction, so that 0.4 s
            // stays 24 frames and doesn't gain another.
            for (; seconds > 0.001f; seconds -= 1 / 60f)
            {
                if (arguments.Number("stands", 0) == 0 && !boss.Dead)
                    robot.Act(1 / 60f);
                Loop.Frame(1 / 60f);
            }
            Drawing.IsPaused = false;
        }
    }
}
