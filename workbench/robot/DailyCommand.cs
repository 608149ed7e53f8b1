/*
 * Has a robot play the daily challenge rooms while a referee watches for faults. Run calls Play
 * for each pair of room and day, and Play starts one game after another until its minutes are used
 * up or the referee reports a fault. Faults are printed and counted, and a single one makes the
 * exit code 1.
 */
namespace Drossen.Workbench;

internal static class DailyCommand
{
    private const float FRAME = 1 / 60f, RECAP_TIME = 5;

    /// <summary>One volunteer after the other, in each room and on each day for so many minutes. Fails on whatever the referee sees.</summary>
    [Command("daily", "[room=0..4] [day=200] [days=1] [minutes=10] [seed=1] [sway=4] [new=0]")]
    internal static int Run(Arguments arguments)
    {
        string folder = Directory.CreateTempSubdirectory("drossen-daily-").FullName;
        DataFolder.Use(folder);
        Log.Least = LogLevel.Warning;
        Content.Contents.Register();
        int first = (int)arguments.Number("day", 200), faults = 0;
        var rooms = arguments.Text("room") is { } room ? [int.Parse(room)] : Enumerable.Range(0, 5);
        foreach (int number in rooms)
            for (int day = first; day < first + (int)arguments.Number("days", 1); day++)
                if (Play(DailyStage.ROOM + number, day, (int)arguments.Number("seed", 1), arguments) is { } fault)
                {
                    Console.WriteLine($"room {number}, day {day}: {fault}");
                    faults++;
                }
        Directory.Delete(folder, recursive: true);
        return faults > 0 ? 1 : 0;
    }

    /// <summary>
    /// Gives the referee's fault, or null if the time ran out without one. The seed rises with each
    /// game, so a start at 1 plays 1, 2, 3 and so on; the minutes are shared by these games, not
    /// given to each.
    /// </summary>
    private static string? Play(string room, int day, int seed, Arguments arguments)
    {
        using var referee = new Referee();
        float left = arguments.Number("minutes", 10) * 60;
        for (; left > 0 && referee.Fault == null; seed++)
        {
            // Games follow one another in one process, so the shared state is set up again before
            // the room is loaded.
            Loop.Reset();
            PretendedStorefront.Close();
            Content.Contents.Register();
            Settings.Load();
            DailyStage.Prepare(room, day, seed);
            Scenes.Load(room);
            var robot = new Robot(arguments.Number("sway", 4), arguments.Number("new", 0) == 1);
            using var diary = new Diary(robot);
            float played = 0;
            int points = 0;
            // Leaving the room does not end the game at once: the robot plays on for 5 seconds,
            // about 300 frames, under the referee's eyes. Coming back within that time sets the
            // count to zero.
            for (float recap = 0; recap < RECAP_TIME && played < left && referee.Fault == null; played += FRAME)
            {
                robot.Act(FRAME);
                Loop.Frame(FRAME);
                referee.Look(robot, FRAME);
                // The score is noted only while the room is current, so the line printed below
                // shows the last one from there, whatever happens to it afterwards.
                if (Scenes.Current == room)
                    (recap, points) = (0, GameData.SessionScore);
                else
                    recap += FRAME;
            }
            left -= played;
            diary.Close();
            if (referee.Fault != null)
                foreach (var enemy in Scenes.All<AbstractEnemy>().Where(enemy => !enemy.Dead))
                    Console.WriteLine($"          left: {enemy.Object.Name} with {enemy.Life} at {enemy.Transform.Position:0.0}, {(enemy.Activated ? "awake" : "asleep")}, the volunteer at {PlayerMain.Current?.Transform.Position:0.0}");
            Console.WriteLine($"{room} day {day} seed {seed}: {played / 60:0.0} min, {DailyChallengeData.CurrentWaveInd} waves, {DailyChallengeData.EnemiesKilled} killed, {points} points"
                + $" | {DailyChallengeData.FirstRangedWeaponId} {DailyChallengeData.SecondRangedWeaponId} {DailyChallengeData.MeleeWeaponId} {DailyChallengeData.AbilityId}");
        }
        return referee.Fault;
    }
}
