/*
 * Lets the volunteer man a mounted machine gun, and sets a wall trap on him. Man does the common
 * part: it builds the turret, waits for the hint and returns with the E key still down, since he
 * stays at the gun only while it is held. Tests then point, fire, let go or destroy the turret.
 * The hint last shown is kept in _hint by two event handlers.
 */
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

/// <summary>Guns that belong to a place.</summary>
public class TurretTests : RangeTest
{
    private string _hint = "";

    private MachineGunTurret Man(int rounds = 150)
    {
        Enter("AmericanAutomaticRifle");
        EventManager.OnHintRequest.Add(text => _hint = text);
        EventManager.OnHintCancel.Add(() => _hint = "");
        var mount = Templates.Create("Objects/Misc/MachineGunTurret")!;
        mount.Transform.Position = At(0, 3);
        mount.Transform.Yaw = 90;
        var turret = mount.GetBelow<MachineGunTurret>()!;
        turret._totAmmo = rounds;
        Play(0.5f);
        // The message begins with a mark in square brackets, so only the text after the first
        // closing bracket is compared.
        Assert.Contains(GameData.Locale.useMachineGunTurretMessage.Split(']')[1], _hint);
        Input.Set(Key.E, 1);
        Play(0.6f);
        return turret;
    }

    /// <summary>The view leans after the pointer.</summary>
    private static void KeepPointingAt(Vector3 place)
    {
        for (int i = 0; i < 60; i++)
        {
            RangeCommand.PointAt(place with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND });
            Play(FRAME);
        }
    }

    /// <summary>As long as the key is held.</summary>
    [Fact]
    public void Whoever_mans_it_turns_with_it_and_fires_where_he_points()
    {
        var turret = Man();
        int rounds = turret._totAmmo;
        Assert.Equal((true, $"{GameData.Locale.ammoLabel}: {rounds}"), (Player.UsingTurret, _hint));
        var dummy = AddDummy(16, 3);
        KeepPointingAt(dummy.Transform.Position);
        // The target lies straight to the right of the turret, which is a heading of 90. He stands
        // 2 to its left, and so behind it.
        Assert.Equal((90, -2), (MathF.Round(turret.Heading), MathF.Round(Player.Transform.Position.X - turret.Transform.Position.X)));
        Hold(Key.MouseLeft, 1);
        Assert.Equal(_hint, $"{GameData.Locale.ammoLabel}: {turret._totAmmo}");
        Assert.InRange(turret._totAmmo, 1, rounds - 5);
        Assert.True(dummy.Hits > 5);
        Input.Set(Key.E, 0);
        Play(0.1f);
        Assert.Equal((false, false, null), (Player.UsingTurret, turret.Interacting, Player.Object.Parent));
    }

    /// <summary>Though the view leans ahead; and a stick that rests leaves it where it was.</summary>
    [Fact]
    public void It_points_at_whom_the_pointer_covers_however_near()
    {
        var turret = Man();
        foreach (int side in (int[])[5, -5])
        {
            KeepPointingAt(At(side, 3));
            // For 5 to the right this gives 180 - 90 = 90, for 5 to the left 180 + 90 = 270.
            Assert.Equal(180 - 18 * side, turret.Heading, 1f);
        }
        Input.Set(Key.LeftStickX, 1);
        Play(0.1f);
        Input.Set(Key.LeftStickX, 0);
        Play(0.5f);
        // The tilt has turned it from 270 to 90, and there it must stay once the stick rests.
        Assert.Equal(90, turret.Heading, 1f);
    }

    [Fact]
    public void A_spent_one_is_dark_and_of_no_use()
    {
        var turret = Man(rounds: 3);
        Hold(Key.MouseLeft, 0.5f);
        // E is still held, yet he is let go as soon as the last round is spent. The trigger has to
        // be released as well, though the mouse button was no longer there to do it.
        Assert.Equal((0, true, false, false), (turret._totAmmo, turret.Disabled, Player.UsingTurret, turret._weapon.TriggerPulled));
        Input.Set(Key.E, 0);
        Play(0.6f);
        Press(Key.E);
        Assert.False(Player.UsingTurret);
        Assert.False(turret._blinkingParts[0].Active);
    }

    /// <summary>No dash would tear him free there.</summary>
    [Fact]
    public void Whoever_is_held_has_no_hand_free_for_it()
    {
        Enter("AmericanAutomaticRifle");
        Templates.Create("Objects/Misc/MachineGunTurret")!.Transform.Position = At(0, 3);
        Player.PlayerMovements.Holder = AddDummy(3, 0).Object;
        Play(0.5f);
        Press(Key.E);
        Assert.False(Player.UsingTurret);
    }

    [Fact]
    public void The_volunteer_outlives_the_turret_that_he_mans()
    {
        var turret = Man();
        EventManager.OnLevelComplete.Dispatch();
        // While he mans the turret he hangs below it in the scene, so destroying its root would
        // take him along unless he is freed first.
        turret.Object.Root.Destroy();
        Play(0.1f);
        Assert.True(Player.IsActive);
    }

    [Fact]
    public void A_trap_beeps_twice_before_it_fires_and_lets_go_of_whoever_is_far_away()
    {
        Enter("Crowbar");
        GameData.DamageReceivedMultiplier = 1;
        var trap = Templates.Create<MountedTurretTrapWall>("Objects/Misc/TurretTrap")!;
        trap.Transform.Position = At(0, 14);
        Play(1.9f);
        Assert.Equal(100, Player.Life);
        Play(0.6f);
        Assert.True(Player.Life < 100);
        // At 21 away he is out of its care. Half a second passes before his life is noted, so that
        // late shots do not count.
        Player.Transform.Position = At(0, 14 - 21);
        Play(0.5f);
        int life = Player.Life;
        Play(1);
        Player.Transform.Position = At(0, 0);
        // The warning has to start afresh on his return: again 1.9 s pass without harm, as at the
        // beginning.
        Play(1.9f);
        Assert.Equal(life, Player.Life);
    }
}
