using Drossen.Workbench;

namespace Drossen.Tests.Combat;

/// Gadgets that work by themselves once they stand.
public class DeployedGadgetTests : RangeTest
{
    private T Deploy<T>() where T : Component
    {
        Enter("Crowbar", gadget: _gadget);
        Press(Key.F);
        return Scenes.All<T>().Single();
    }

    private string _gadget = "";

    private static string Counter => Scenes.All<GadgetAmmoCounter>().Single()._label.Text;

    [Theory]
    [InlineData("MachineGunAutoTurretGadget")]
    [InlineData("HammerGunAutoTurretGadget")]
    [InlineData("TeslaCoilGadget")]
    public void It_waits_for_enemies_and_goes_when_it_is_empty(string gadget)
    {
        _gadget = gadget;
        var device = Deploy<HuntingGadget>();
        Play(2);
        Assert.Equal($"{device._ammo}", Counter);
        device.Object.Active = false;
        (device._ammo, device.Object.Active) = (5, true);
        var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 12)).Get<AbstractEnemy>()!;
        int life = enemy.life;
        for (int i = 0; i < 300 && device.IsActive; i++)
            Play(FRAME);
        Assert.False(device.IsActive);
        Assert.True(enemy.life < life);
        Assert.DoesNotContain(Scenes.All<GadgetAmmoCounter>(), counter => counter.shown && counter._label.Text == "0");
    }

    [Fact]
    public void A_turret_sees_nobody_behind_a_wall()
    {
        _gadget = "MachineGunAutoTurretGadget";
        Deploy<AutoTurret>();
        AddWall(8, 1);
        FiringRange.AddEnemy("ZombieBigDrossen", At(0, 16));
        Play(1.5f);
        Assert.Equal("150", Counter);
    }

    [Fact]
    public void A_laser_trap_counts_to_three_and_burns_by_time()
    {
        _gadget = "LaserTrapGadget";
        var trap = Deploy<LaserTrap>();
        var dummy = AddDummy(9, 0);
        Play(2.9f);
        Assert.Equal((0, "90"), (dummy.Hits, Counter));
        Play(4.6f);
        Assert.InRange(int.Parse(Counter), 44, 48);
        Assert.True(dummy.Hits > 2);
        Assert.Equal(100, Player.life);
        Play(5);
        Assert.False(trap.IsActive);
    }
}
