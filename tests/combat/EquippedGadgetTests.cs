/*
 * Tests gadgets the volunteer carries: a radio, a mask, a detector, a grenade and drones. Each
 * test equips one and then steps through time around the moment at which something should change,
 * checking just before it and just after.
 */
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

public class EquippedGadgetTests : RangeTest
{
    /// <summary>
    /// The name of the class serves as the name of the gadget, so the two must be the same for a
    /// gadget tested this way.
    /// </summary>
    private T Equip<T>() where T : AbstractGadget
    {
        Enter("Crowbar", gadget: typeof(T).Name);
        return Player.Get<T>()!;
    }

    /// <summary>
    /// The song plays for 10 seconds, is broken off by an overview, and plays for 16 more. Those 26
    /// seconds don't count; it is listed only 18 seconds after the break, so listening begins anew
    /// there.
    /// </summary>
    [Fact]
    public void A_song_counts_once_it_was_heard_without_a_break()
    {
        var radio = Equip<PortableRadio1Gadget>();
        Play(10);
        EventManager.OnInGameOverviewShown.Dispatch();
        Assert.False(GlobalAudioSources.Instance.PortableRadio.IsPlaying);
        EventManager.OnInGameOverviewHidden.Dispatch();
        Play(16);
        Assert.Empty(GameData.PersistentAchData.portableRadioFullyListened);
        Play(2);
        Assert.Equal([radio.Id], GameData.PersistentAchData.portableRadioFullyListened);
        Press(Key.F);
        Assert.Equal(9, radio.Amount);
    }

    [Fact]
    public void The_mask_recovers_in_clean_air_and_breaks_when_spent()
    {
        var mask = Equip<SpecialGasMaskGadget>();
        GameData.Difficulty = GameData.DifficultyLevel.HARD;
        mask.Consume();
        // One unit comes back after three seconds: at 2.9 there are still 8, at 3.1 there are 9.
        // Nine uses in a row then spend the mask, and it leaves the player's hands.
        Play(2.9f);
        Assert.Equal(8, mask.Amount);
        Play(0.2f);
        Assert.Equal(9, mask.Amount);
        for (int i = 0; i < 9; i++)
            mask.Consume();
        Play(0.1f);
        Assert.Null(Player.Gadget);
    }

    [Fact]
    public void The_detector_beeps_only_near_a_wall_that_breaks()
    {
        Equip<DetectorGadget>();
        var wall = Templates.Create("Objects/Misc/DestructibleWall")!;
        // The far place comes first, so no beep from the near one can still be sounding when
        // silence is expected.
        foreach (var (ahead, beeps) in new[] { (30, false), (10, true) })
        {
            wall.Transform.Position = At(0, ahead);
            bool heard = false;
            for (int i = 0; i < 100; i++)
            {
                Play(FRAME);
                // Beeps have pauses, so one look could fall between two of them. A beep in any of
                // the 100 frames is enough.
                heard |= GlobalAudioSources.Instance.Generic.IsPlaying;
            }
            Assert.Equal(beeps, heard);
        }
    }

    [Fact]
    public void A_gadget_asked_for_in_a_dash_is_used_after_it()
    {
        Enter("Crowbar", gadget: "HandGrenadeGadget");
        Input.Set(Key.W, 1);
        Press(Key.Space);
        Press(Key.F);
        // Right after the key press nothing is used yet. The request has to be remembered, since
        // no key is pressed again before the amount falls to 8.
        Assert.Equal(9, Player.Gadget!.Amount);
        Play(1);
        Assert.Equal(8, Player.Gadget.Amount);
    }

    [Fact]
    public void A_drone_fires_only_at_whom_the_volunteer_can_see()
    {
        Enter("Crowbar", gadget: "MachineGunDroneGadget");
        var wall = AddWall(8, 1);
        var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 16)).Get<AbstractEnemy>()!;
        int unhurt = enemy.Life;
        Press(Key.F);
        Play(0.7f);
        Assert.Equal(unhurt, enemy.Life);
        // With the wall gone the same drone must hit the same enemy, which shows that the wall
        // held it back and not the distance.
        wall.Destroy();
        Play(1);
        Assert.True(enemy.Life < unhurt);
    }

    [Fact]
    public void An_empty_drone_falls_lies_there_and_flies_again()
    {
        Enter("Crowbar", gadget: "MachineGunDroneGadget");
        Press(Key.F);
        var drone = Scenes.All<Drone>().Single();
        // The drone goes back to the pool before its load is set to 3, so both uses start from the
        // pool. The second shows that a drone that fell is loaded again and rises above 1.9.
        GadgetsPool.Instance.AddToPool(drone.Object);
        drone._ammo = 3;
        for (int use = 0; use < 2; use++)
        {
            Press(Key.F);
            var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 20));
            Play(0.2f);
            Assert.True(drone.Transform.Position.Y > 1.9f);
            Play(3);
            Assert.InRange(drone.Transform.Position.Y, -1.5f, 1);
            EnemiesPool.Instance.AddToPool(enemy);
            Play(9);
            Assert.False(drone.IsActive);
        }
    }
}
