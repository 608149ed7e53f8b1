/*
 * Loads a level, keeps it filled with enemies and measures what each Loop.Frame costs in time and
 * garbage. A Robot plays the volunteer, and twice in a second of game time Fill replaces the
 * enemies that fell. The first stretch of frames is played but not measured; the rest is sorted
 * and printed as median, 99th percentile and worst.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

internal static class HordeCommand
{
    /// <summary>
    /// Fill walks through these in turn, so a kind that is listed twice comes twice as often.
    /// </summary>
    private static readonly string[] _kinds =
    [
        "ZombieDrossen", "ZombieDrossenScientist", "ZombieDrossenSoldier", "ZombieDrossen", "MiniSpider", "BladedDrossen", "MiniSpider", "HandEnemy", "ShootingDrossenAutomaticRifle", "ZombieBigDrossen",
    ];

    /// The game's part of a frame in an assembled level, while so many enemies hunt a volunteer who runs and shoots.
    [Command("horde", "[level=Level0] [enemies=100] [seconds=60] [seed=1]")]
    internal static int Run(Arguments arguments)
    {
        // Seeded before anything draws a number, so that the level and the places of the enemies
        // come from the seed.
        Rng.Seed((int)arguments.Number("seed", 1));
        string level = arguments.Text("level") ?? "Level0";
        LevelStage.Prepare(level);
        GameData.compendiumProgressData = new();
        GameData.persistentAchData = new();
        GameData.singleRunStatsData = new();
        FiringRange.Equip("AmericanAutomaticRifle");
        Scenes.Load(level);
        // Two seconds of game time for the level to be put together, before the first enemies are
        // added.
        for (int i = 0; i < 120; i++)
            Loop.Frame(1 / 60f);
        GameData.IDDQD = true;
        GameData.generatedLevelData = null;
        var robot = new Robot();
        // Sixty seconds make 3600 measured frames, after 900 more to warm up.
        int count = (int)arguments.Number("enemies", 100), frames = (int)(arguments.Number("seconds", 60) * 60), warm = frames / 4;
        // Has its full size from the start: Add runs before the garbage is read, and a growing
        // list would be counted as the game's.
        var times = new List<double>(frames);
        long garbage = 0;
        int collections = 0;
        for (int i = 0; i < warm + frames; i++)
        {
            if (i % 30 == 0)
                Fill(count);
            if (i == warm)
                collections = GC.CollectionCount(2);
            // Acts before the clock starts, so the robot's own work isn't in the figures.
            robot.Act(1 / 60f);
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            Loop.Frame(1 / 60f);
            if (i < warm)
                continue;
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // Sorted so that a place in the list is a percentile: of 3600 times, number 1800 is the
        // median and number 3564 the 99th percentile.
        times.Sort();
        Console.WriteLine($"{count} awake: median {times[frames / 2]:F2} ms, 99th percentile {times[frames * 99 / 100]:F2} ms, worst {times[^1]:F2} ms; {garbage / frames} bytes of garbage a frame, {GC.CollectionCount(2) - collections} full collections");
        return 0;
    }

    /// New ones come up around the volunteer for those that fell.
    private static void Fill(int count)
    {
        // Counting on from those awake also picks the kind: with 93 awake and 100 wanted, entries
        // 3 to 9 are added.
        int awake = Scenes.All<AbstractEnemy>().Count(enemy => enemy.activated);
        for (; awake < count; awake++)
        {
            var enemy = EnemiesPool.Instance.GetFromPool<AbstractEnemy>(_kinds[awake % _kinds.Length])!;
            Navigation.Nearest(PlayerMain.Instance.Transform.Position + Angle.Direction(Rng.Range(0f, 360)) * Rng.Range(30f, 90), 200, out var place);
            enemy.Transform.Position = place;
            enemy.Activate();
        }
    }
}
