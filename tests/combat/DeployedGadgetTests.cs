/*
 * Plays turrets, a coil and a laser trap on a firing range: each test deploys a gadget with a key
 * press, places enemies, dummies or walls, lets time pass, and then checks ammunition, life or the
 * text of the counter. Enemies are often put back in place on each frame, so that their own
 * movement can't decide the result.
 */
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

/// <summary>Gadgets that work by themselves once they stand.</summary>
public class DeployedGadgetTests : RangeTest
{
    /// <summary>
    /// Single throws unless exactly one such component stands in the scene, so a gadget that failed
    /// to deploy ends the test here.
    /// </summary>
    private T Deploy<T>(string gadget) where T : Component
    {
        Enter("Crowbar", gadget: gadget);
        Press(Key.F);
        return Scenes.All<T>().Single();
    }

    private static string Counter => Scenes.All<GadgetAmmoCounter>().Single()._label.Text;

    /// <summary>
    /// After two idle seconds the counter must still show the full load. Then the same device is
    /// used twice with a small load that is set only once: the second round passes only if a device
    /// taken from the pool again has its ammunition back.
    /// </summary>
    [Theory]
    [InlineData("MachineGunAutoTurretGadget", 5)]
    [InlineData("HammerGunAutoTurretGadget", 5)]
    [InlineData("FlamethrowerAutoTurretGadget", 12)]
    [InlineData("RocketLauncherAutoTurretGadget", 1)]
    [InlineData("TeslaCoilGadget", 5)]
    public void It_waits_for_enemies_and_goes_when_it_is_empty(string gadget, int ammo)
    {
        var device = Deploy<HuntingGadget>(gadget);
        Play(2);
        Assert.Equal($"{device._ammo}", Counter);
        GadgetsPool.Instance.AddToPool(device.Object);
        device._ammo = ammo;
        for (int use = 0; use < 2; use++)
        {
            Press(Key.F);
            Assert.True(device.IsActive);
            var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 12)).Get<AbstractEnemy>()!;
            // Enough life to outlast the load, so that the device stops for want of ammunition and
            // not of a target.
            int life = enemy._life = 9999;
            for (int i = 0; i < 360 && device.IsActive; i++)
                Play(FRAME);
            Assert.False(device.IsActive);
            // Gives what was fired last time to arrive before the life is read.
            Play(0.5f);
            Assert.True(enemy.Life < life);
            EnemiesPool.Instance.AddToPool(enemy.Object);
        }
    }

    /// <summary>
    /// The player is held two units from the turret and the enemy at ten ahead, until the enemy is
    /// dead or 300 frames are over. The enemy has to die while the player keeps all 100 points.
    /// </summary>
    [Fact]
    public void A_rocket_turret_spares_who_stands_at_it()
    {
        var turret = Deploy<AutoTurret>("RocketLauncherAutoTurretGadget");
        var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 10)).Get<AbstractEnemy>()!;
        for (int i = 0; i < 300 && enemy.Life > 0; i++)
        {
            (Player.Transform.Position, enemy.Transform.Position) = (turret.Transform.Position + Vector3.UnitZ * 2, At(0, 10));
            Play(FRAME);
        }
        Assert.Equal((true, 100), (enemy.Life <= 0, Player.Life));
    }

    [Fact]
    public void A_turret_sees_nobody_behind_a_wall()
    {
        var turret = Deploy<AutoTurret>("MachineGunAutoTurretGadget");
        AddWall(8, 1);
        FiringRange.AddEnemy("ZombieBigDrossen", At(0, 16));
        Play(1.5f);
        Assert.Equal($"{turret._ammo}", Counter);
        // The second half of the test: reloading the level must leave neither a gadget nor its
        // counter behind.
        EventManager.OnReloadingLevel.Dispatch();
        Play(FRAME);
        Assert.DoesNotContain(Scenes.All<Component>(), left => left is DeployedGadget or GadgetAmmoCounter);
    }

    [Fact]
    public void A_turret_hits_whoever_stands_on_it()
    {
        var turret = Deploy<AutoTurret>("MachineGunAutoTurretGadget");
        var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 10)).Get<AbstractEnemy>()!;
        int life = enemy.Life;
        // Moves the player out of the way, as the enemy is held in the turret's own place.
        Player.Transform.Position = At(0, -3);
        for (int i = 0; i < 150; i++)
        {
            enemy.Transform.Position = turret.Transform.Position;
            Play(FRAME);
        }
        Assert.True(enemy.Life < life - 100);
    }

    [Fact]
    public void A_turret_stays_with_the_one_it_has_wounded()
    {
        Deploy<AutoTurret>("MachineGunAutoTurretGadget");
        AbstractEnemy[] pair = [.. new[] { 8, 12 }.Select(way => FiringRange.AddEnemy("ZombieBigDrossen", At(0, way)).Get<AbstractEnemy>()!)];
        foreach (var enemy in pair)
            enemy._life = 9999;
        for (int i = 0; i < 200; i++)
        {
            // The first enemy is nearer for 100 frames, enough to be wounded. From then on the
            // places change every 20 frames: at frame 100, 100 / 20 = 5 is odd and the second is
            // nearer, at 120 it is the first again.
            bool isFirstNear = i < 100 || i / 20 % 2 == 0;      // then they change places again and again
            pair[0].Transform.Position = At(-6, isFirstNear ? 8 : 12);
            pair[1].Transform.Position = At(6, isFirstNear ? 12 : 8);
            Play(FRAME);
        }
        Assert.Equal((true, 9999), (pair[0].Life < 9999, pair[1].Life));
    }

    [Fact]
    public void A_laser_trap_counts_to_three_and_burns_by_time()
    {
        var trap = Deploy<LaserTrap>("LaserTrapGadget");
        int full = trap._ammo;
        var dummy = AddDummy(9, 0);
        Play(2.9f);
        Assert.Equal((0, $"{full}"), (dummy.Hits, Counter));
        // Now 5.5 seconds have passed, 2.5 of them after the count of three. A loss of 22 to 26
        // means about ten units a second.
        Play(2.6f);
        Assert.InRange(full - int.Parse(Counter), 22, 26);
        Play(5);
        Assert.True(dummy.Hits > 2);
        Assert.Equal(100, Player.Life);
        Assert.False(trap.IsActive);
    }
}
