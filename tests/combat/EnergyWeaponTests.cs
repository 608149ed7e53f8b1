/*
 * Tests the weapons that feed on cells, and the electric baton, against dummies at set places. The
 * tests hold the trigger for a measured time and compare the cells left, the hits and the damage
 * taken with the weapon's data, so most bounds follow from charge time and rate of fire.
 */
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

public class EnergyWeaponTests : RangeTest
{
    private IWeapon Gun => Player.PrimaryWeapon!;

    /// <summary>
    /// The weapon must be entered first, as its ammunition is then looked up in the inventory. The
    /// amount is changed there, and the swap event makes the weapon in hand take notice of it.
    /// </summary>
    private void Enter(string weapon, int cells)
    {
        Enter(weapon);
        GameData.SaveGameData.inventoryItems.Find(item => item.itemType == InventoryLootItemVO.ItemType.AMMO)!.amount = cells;
        EventManager.OnPrimaryWeaponSwap.Dispatch(weapon);
        Press(Key.MouseRight);
    }

    /// <summary>A blow hurts the nearest; from there it leaps on, by half each time.</summary>
    [Fact]
    public void A_batons_blow_leaps_on_to_two_others()
    {
        Enter("ElectricBaton");
        Dummy[] row = [AddDummy(0, 4), AddDummy(5, 8), AddDummy(-5, 10), AddDummy(0, 13)];
        Play(0.5f);
        Assert.All(row, dummy => Assert.Equal(0, dummy.Hits));
        Hold(Key.MouseLeft, FRAME);
        Play(1);
        int damage = DamageOf("ElectricBaton");
        // The blow and two leaps make three victims, with whole-number halves. The fourth dummy
        // shows that there is no third leap.
        Assert.Equal([damage, damage / 2, damage / 4, 0], row.Select(dummy => dummy.Taken));
    }

    /// <summary>
    /// Releasing after 0.9 seconds costs nothing. Holding for four would be time enough for several
    /// shots, but the first leaves 20 - 15 = 5 cells, too few for another. That one shot goes
    /// through both dummies.
    /// </summary>
    [Fact]
    public void A_railgun_charges_a_second_for_each_shot_and_wants_fifteen_cells()
    {
        Enter("Railgun", cells: 20);
        Dummy[] row = [AddDummy(0, 10), AddDummy(0, 15)];
        Hold(Key.MouseLeft, 0.9f);
        Play(1);
        Assert.Equal((20, 0), (Gun.AmmoInClip, row[0].Hits));
        Hold(Key.MouseLeft, 4);
        Assert.Equal((5, 1, 1), (Gun.AmmoInClip, row[0].Hits, row[1].Hits));
    }

    [Fact]
    public void A_beam_that_finds_nobody_counts_as_a_miss_once_for_each_tick()
    {
        Enter("LaserRifleLight", cells: 100);
        float before = PlayerStats.OptimalDamage;
        Hold(Key.MouseLeft, 1.8f);
        // Of the 1.8 seconds, 0.3 go into the charge, which leaves 1.5 of burning. At a rate of
        // 10, for example, at most 1.5 * 10 + 1 = 16 ticks may count.
        Assert.InRange((PlayerStats.OptimalDamage - before) / DamageOf("LaserRifleLight"), 1, 1.5f * GameData.GetWeaponData("LaserRifleLight")!.rateOfFire + 1);
    }

    /// <summary>The second one stands behind the first.</summary>
    [Theory]
    [InlineData("LaserRifleLight", 0.3f, 0.15f, 0)]
    [InlineData("LaserRifleMedium", 0.2f, 0.12f, 0)]
    [InlineData("LaserRifleHeavy", 0.3f, 0.1f, 0)]
    [InlineData("LaserRifleExperimental", 0.5f, 0.1f, 10)]
    public void A_laser_charges_and_burns_the_first_in_its_way_until_its_cells_are_spent(string weapon, float charge, float pace, int left)
    {
        Enter(weapon, cells: 10);
        Dummy[] row = [AddDummy(0, 10), AddDummy(0, 15)];
        Input.Set(Key.MouseLeft, 1);
        Play(charge - 0.05f);
        Assert.Equal((10, 0), (Gun.AmmoInClip, row[0].Hits));
        // Plays the rest of the charge and then the time for ten cells, with a frame to spare for
        // each. The experimental rifle must still have all ten, and its sound must still be
        // looping.
        Play(0.05f + 10 * (pace + FRAME));
        Assert.Equal((left, left > 0), (Gun.AmmoInClip, Player.AudioSource.Loop));
        // With a pace of 0.15, ten cells last 1.5 seconds. A fifth more or less is allowed, as
        // ticks fall on whole frames.
        float ticks = 10 * pace * GameData.GetWeaponData(weapon)!.rateOfFire;
        Assert.InRange(row[0].Hits, ticks * 0.8f, ticks * 1.2f);
        Assert.Equal((row[0].Hits * DamageOf(weapon), 0), (row[0].Taken, row[1].Hits));
    }

    /// <summary>However far the barrel reaches through it.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    public void Walls_stop_beams(float ahead)
    {
        Enter("LaserRifleHeavy", cells: 50);
        AddWall(ahead, 0.1f);
        var dummy = AddDummy(0, 12);
        // Longer than the 0.3 seconds this rifle needs to charge, so the beam does burn and only
        // the wall can keep it from the dummy.
        Hold(Key.MouseLeft, 1);
        Assert.Equal(0, dummy.Hits);
    }

    [Fact]
    public void A_shock_rifle_finds_three_by_itself_or_tells_that_nobody_is_there()
    {
        Enter("ShockRifle", cells: 50);
        int told = 0;
        EventManager.OnFloatingNotificationRequest.Add((text, _, _) => told += text == GameData.Locale.shockRifleNoTarget ? 1 : 0);
        Hold(Key.MouseLeft, 0.5f);
        // Told once, though the trigger was held for half a second.
        Assert.Equal((1, false), (told, Player.AudioSource.Loop));
        // They stand 6, 9, about 12.4 and 18 units from At(0, 0), one of them behind it, so aiming
        // can't explain the hits. The first takes full damage and the last none.
        Dummy[] around = [AddDummy(0, -6), AddDummy(9, 0), AddDummy(-12, 3), AddDummy(0, 18)];
        Press(Key.MouseLeft);
        int[] taken = [.. around.Select(dummy => dummy.Taken)];
        Assert.Equal((DamageOf("ShockRifle"), 0), (taken[0], taken[3]));
        Assert.True(taken[0] > taken[1] && taken[1] > taken[2] && taken[2] > 0, "Whoever is farther away takes less.");
    }
}
