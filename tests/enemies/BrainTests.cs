/*
 * Checks the Brain and the hall it guards: its change after a third of its life, the reach of its
 * blast, the switch it keeps locked, and the ten seconds that switch must be held. Each test
 * enters the hall through EnterHall, which resets the level's static power first. Wake triggers
 * the boss and waits out its entrance, after which it can be hurt.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class BrainTests : BossFixture
{
    private static SceneObject EnterHall(params string[] defeated)
    {
        Level9.ResetPower();
        return Enter("Level9", "Level9EndPart", defeated);
    }

    /// <summary>
    /// Sends the same code once for each port. One is too little for the last switch, two are
    /// enough.
    /// </summary>
    private static void Power(int ports)
    {
        for (; ports > 0; ports--)
            Level9.Direct("1010", toSystem: true);
    }

    private static Brain Wake(SceneObject hall)
    {
        // The boss is inactive until it is triggered, so the search has to include inactive
        // objects.
        var brain = hall.GetBelow<Brain>(inactive: true)!;
        brain.Trigger();
        Run(3.1f);
        Assert.True(brain.Activated);
        return brain;
    }

    [Fact]
    public void It_gets_up_once_a_third_of_its_life_is_gone()
    {
        var brain = Wake(EnterHall());
        PlayerMain.Instance.Reset(brain.Transform.Position + new Vector3(0, 0, -18));
        // Measures what a hit of 100 really costs, to compare the same hit during the change with
        // it.
        int lost = brain.Life;
        brain.Take(new(100, default));
        lost -= brain.Life;
        Assert.False(IsChanging());
        // Two fifths of what is left are more than a third of the whole, as long as the first hit
        // was a small one.
        brain.Take(new(brain.Life * 2 / 5, default));
        Assert.True(IsChanging());
        int life = brain.Life;
        brain.Take(new(100, default));       // no skin of stone while it lies open
        Assert.Equal(lost, life - brain.Life);
        Run(5);
        Assert.True(brain._legs.Enabled);
        Assert.False(IsChanging());

        bool IsChanging()
        {
            // The animator changes its state as frames run, so a few of them pass before it is
            // read.
            Run(0.05f);
            return brain._animator.State == "transform";
        }
    }

    /// <summary>A machine of the base stands between them, or none does.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Its_blast_reaches_nobody_behind_a_machine(bool isSheltered)
    {
        var hall = EnterHall();
        var machine = hall.GetBelow<HallPillar>()!;
        var brain = hall.GetBelow<Brain>(inactive: true)!;
        brain.Object.Active = true;
        var (player, place) = (PlayerMain.Instance, machine.Transform.Position);
        player.Reset(place - new Vector3(0, 0, 6));
        // The volunteer stands 6 units before the machine. Sheltered, the boss is 12 units behind
        // it on the same line; otherwise it stands 16 units to his side at the same depth, with
        // nothing between them.
        brain.Transform.Position = place + new Vector3(isSheltered ? 0 : 16, 0, isSheltered ? 12 : -6);
        int hits = 0;
        EventManager.OnPlayerDamaged.Add(_ => hits++);
        ProjectilesPool.Instance.GetFromPool<BrainBlastProjectile>(BrainBlastProjectile.NAME)!.Init(brain, player);
        Run(1);
        Assert.Equal(isSheltered ? 0 : 1, hits);
        Assert.Equal(3, machine.Life);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_guards_the_switch_as_long_as_it_lives(bool isDefeated)
    {
        var hall = EnterHall(isDefeated ? ["Brain"] : []);
        var end = hall.Get<Level9EndPart>()!;
        // Until the power is up there is neither a fight to trigger nor a lock on the switch.
        Assert.False(end._bossTrigger.Active || end._finalSwitch.Disabled);
        EventManager.OnObjectiveCompleted.Dispatch("PowerUpSSLWSystem");
        Assert.Equal(!isDefeated, end._bossTrigger.Active && end._doorsLockTrigger.Active && end._bossFightCrates.TrueForAll(crate => crate.Active) && end._finalSwitch.Disabled);
        if (isDefeated)
            return;
        // Its death has to free the switch and enter its name in the list, the same list through
        // which the other case arrives with the boss already defeated.
        Wake(hall).Take(new(100000, default));
        Assert.False(end._finalSwitch.Disabled);
        Assert.Contains("Brain", GameData.DefeatedBossesData.bosses);
    }

    [Fact]
    public void The_last_switch_must_be_held_for_ten_seconds_with_enough_power()
    {
        var end = EnterHall().Get<Level9EndPart>()!;
        int ends = 0;
        List<string> shown = [];
        end._finalSwitch.OnCounter.Add(_ => shown.Add(end._sslwNumbers[0].Text));
        end._finalSwitch.OnCounterReset.Add(() => shown.Add(end._sslwNumbers[^1].Text));
        EventManager.OnSSLWCountdownEnd.Add(() => ends++);

        Power(1);
        // With one port the count does not even begin.
        Hold(2);
        Assert.Empty(shown);
        Power(1);
        Hold(3.5f);
        // 10 comes at once, 9, 8 and 7 after one, two and three seconds, and the X when he lets go
        // at 3.5 s.
        Assert.Equal(["10", "9", "8", "7", "X"], shown);
        shown.Clear();
        Hold(10.1f);
        // The count begins anew at 10. Down to 0 that makes eleven numbers, and letting go after
        // the end adds no X.
        Assert.Equal(("10", "0", 11, 1), (shown[0], shown[^1], shown.Count, ends));

        void Hold(float seconds)
        {
            end._finalSwitch.StartInteracting(default);
            Run(seconds);
            end._finalSwitch.StopInteracting();
        }
    }
}
