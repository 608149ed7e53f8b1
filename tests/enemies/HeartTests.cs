/*
 * Drives the heart at the end of Level6 from sleep to death, frame by frame, and checks its hall,
 * guns, mines and blasts. EnterHall builds the hall and turns Iddqd on, Wake brings the heart to
 * life at a chosen distance from the player, and RunUntil holds it in place while waiting for an
 * attack. Iddqd is static and would outlive a test, so Dispose clears it.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class HeartTests : GameFixture
{
    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private static SceneObject EnterHall(params string[] defeated)
    {
        Contents.Register();
        LevelStage.Prepare("Level6");
        SaveManager.LoadSaveGameData();
        GameData.DefeatedBossesData.bosses.AddRange(defeated);
        var hall = Templates.Create("Levels/Level6/Level6EndPart")!;
        PlayerMain.Instance.Reset(new(0, 0, 0));
        EventManager.OnLevelStart.Dispatch();
        Navigation.Build();
        Run(0.1f);
        GameData.Iddqd = true;
        return hall;
    }

    public override void Dispose()
    {
        GameData.Iddqd = false;
        base.Dispose();
    }

    private static Heart Wake(SceneObject hall, float awayFromIt)
    {
        // The heart is inactive until it is triggered, so a plain search would miss it.
        var heart = hall.GetBelow<Heart>(inactive: true)!;
        PlayerMain.Instance.Transform.Position = heart.Transform.Position + new Vector3(awayFromIt, 0, 0);
        heart.Trigger();
        Run(4.2f);
        Assert.True(heart.Activated);
        return heart;
    }

    /// <summary>Until it does something from afar, at the latest after a minute.</summary>
    private static void RunUntil(Heart heart, Func<bool> happens)
    {
        var bed = heart.Transform.Position;
        for (int i = 0; i < 3600 && !happens(); i++)
        {
            // Put back before every frame, so the heart can't close the distance Wake chose and
            // has to act from afar.
            heart.Transform.Position = bed;
            Loop.Frame(1 / 60f);
        }
        // Asks once more with no frame in between, so a condition that counts must give the same
        // answer when repeated.
        Assert.True(happens());
    }

    [Fact]
    public void What_it_was_dealt_asleep_it_wakes_up_with()
    {
        var hall = EnterHall();
        var asleep = hall.GetBelow<HeartAsleep>()!;
        int whole = hall.GetBelow<Heart>(inactive: true)!.Life;
        asleep.Take(new(300, default));
        // The 300 were dealt to HeartAsleep, a separate component, yet must be missing from the
        // life of the Heart that wakes.
        Assert.InRange(Wake(hall, awayFromIt: 30).Life, 1, whole - 1);
    }

    [Fact]
    public void It_shuts_the_hall_turns_its_guns_and_with_its_death_all_falls_silent()
    {
        var hall = EnterHall();
        var gate = hall.GetBelow<Level6EndPart>()!._fenceGate.Transform;
        var open = gate.Position;
        EventManager.OnPlatformBPowerRestored.Dispatch();
        var train = hall.GetBelow<Level6EndPart>()!._elementsPlatformB[0];
        Assert.True(train.IsActive);
        var heart = Wake(hall, awayFromIt: 30);
        Assert.Equal(12, Vector3.Distance(open, gate.Position), 0.01f);
        Assert.False(train.IsActive);

        RunUntil(heart, () => heart._guns.TrueForAll(gun => gun.Shooting));
        float before = heart._guns[0].Heading;
        Run(1);
        // With a tolerance of 10, a heading that has changed by less than that in the second
        // counts as not turned.
        Assert.NotEqual(before, heart._guns[0].Heading, 10f);

        heart.Take(new(heart.Life, default, IsForced: true));
        Assert.DoesNotContain(heart._guns, gun => gun.Shooting);
        Run(20);
        Assert.Equal(0, Heartbeat.Pace);
        Assert.Equal(open, gate.Position);
        Assert.True(train.IsActive);
        Assert.All(hall.GetBelow<Level6EndPart>()!._lightsAfterwards, light => Assert.True(light.Active));
    }

    [Fact]
    public void From_its_second_phase_on_it_throws_ten_mines_in_opposite_pairs()
    {
        var heart = Wake(EnterHall(), awayFromIt: 30);
        heart.Take(new(heart.Life / 3, default));
        List<Vector3> ways = [];
        HashSet<HeartMine> flying = [];
        RunUntil(heart, () => Watch() == 10);
        // Mines are paired in the order they were seen. Opposite unit vectors give a dot product
        // of -1, and the leeway of 0.02 allows about 11 degrees of error.
        for (int i = 0; i < ways.Count; i += 2)
            Assert.Equal(-1, Vector3.Dot(ways[i], ways[i + 1]), 0.02f);

        int Watch()
        {
            var mines = Scenes.All<HeartMine>();
            // Forgetting mines that are gone lets the same object count again if it comes back as
            // a new throw. Add is true only at first sight, so each flight gives one direction.
            flying.RemoveWhere(mine => !mines.Contains(mine));
            ways.AddRange(mines.Where(flying.Add).Select(mine => Vector3.Normalize((mine.Transform.Position - heart.Transform.Position) with { Y = 0 })));
            return ways.Count;
        }
    }

    [Fact]
    public void A_pillar_shelters_from_four_blasts_and_the_heart_is_safe_from_its_own()
    {
        var hall = EnterHall();
        var heart = Wake(hall, awayFromIt: 30);
        var pillar = hall.GetBelow<HallPillar>()!;
        var player = PlayerMain.Instance;
        int life = heart.Life;
        GameData.Iddqd = false;
        // With its own behaviour off, the heart starts no attacks that would blur what the waves
        // below do.
        heart.Object.Get<Heart>()!.Enabled = false;
        for (int blast = 0; blast < 5; blast++)
        {
            player.Transform.Position = pillar.Transform.Position + new Vector3(0, 0, 6);
            heart.Transform.Position = pillar.Transform.Position - new Vector3(0, 0, 9);
            // Checked before each blast, so the fifth pass proves that four did nothing; the harm
            // asserted after the loop can only come from the fifth.
            Assert.Equal(100, player.Life);
            MiscPool.Instance.GetFromPool<HeartBlastWave>(HeartBlastWave.NAME)!.Init(heart.Transform.Position, heart.Object, 80, 20, false);
            Run(0.5f);
        }
        Assert.InRange(player.Life, 1, 99);
        Assert.Equal(life, heart.Life);
    }

    [Fact]
    public void It_does_not_beat_twice()
    {
        var hall = EnterHall("Heart");
        Assert.Null(hall.GetBelow<Heart>(inactive: true));
        Assert.Null(hall.GetBelow<BossTrigger>());
        Assert.Null(hall.GetBelow<DoorsLockTrigger>());
        Assert.True(hall.GetBelow<Level6EndPart>()!._heartRemains.IsActive);
        Assert.Equal(0, Heartbeat.Pace);
    }
}
