/*
 * Drives a gun with simulated keys and frames, then checks its clip, the carried rounds, aiming,
 * the time scale and the notices shown. Each test begins with an Enter, which opens the range and
 * sets Player; only then may Gun be read. Gun asks Player.PrimaryWeapon afresh on every use, so it
 * follows a swap in the middle of a test. SetRounds comes after Enter, because it spends real
 * shots to reach the wanted clip. Settings that a test needs go straight into the static GameData.
 */
namespace Drossen.Tests.Combat;

public class GunTests : RangeTest
{
    private IWeapon Gun => Player.PrimaryWeapon!;

    /// <summary>By firing the rest.</summary>
    private void SetRounds(int carried, int inClip)
    {
        // The right button switches between raised and lowered, so this press readies the gun and
        // the one at the end lowers it again for the test.
        Press(Key.MouseRight);
        Input.Set(Key.MouseLeft, 1);
        // The only way out is a clip at or below inClip, so the gun must be able to fire. A clip
        // of 30 with inClip 12 spends 18 rounds; a clip that is already low enough spends none.
        while (Gun.AmmoInClip > inClip)
            Loop.Frame(FRAME);
        Input.Set(Key.MouseLeft, 0);
        Play(0.6f);
        Press(Key.MouseRight);
        // Written after the firing, because shots draw on the carried rounds too. A number set
        // earlier would be too low by the time the test begins.
        SetCarried(carried);
        Gun.CheckForAmmoUpdate();
    }

    /// <summary>
    /// Writes to the first AMMO entry and tells nobody, so callers follow it with
    /// CheckForAmmoUpdate or dispatch a weapon swap. It throws if no ammunition is carried.
    /// </summary>
    private static void SetCarried(int rounds) => GameData.SaveGameData.inventoryItems.Find(item => item.itemType == InventoryLootItemVO.ItemType.AMMO)!.amount = rounds;

    /// <summary>
    /// Alters the weapon's record before the base Enter equips it, so that the gun starts with
    /// these numbers. A call without a clip size goes to the base method and leaves the record
    /// alone.
    /// </summary>
    private void Enter(string weapon, int clipSize, float rateOfFire = 10, float reloadTime = 2)
    {
        var record = GameData.GetWeaponData(weapon)!;
        (record.clipSize, record.rateOfFire, record.reloadTime) = (clipSize, rateOfFire, reloadTime);
        Enter(weapon);
    }

    /// <summary>Slow motion makes the world slow, not the gun.</summary>
    [Theory]
    [InlineData("AmericanAutomaticRifle", 12, 1f, 12)]
    [InlineData("AmericanAutomaticRifle", 12, 0.4f, 12)]
    [InlineData("Type99SMG", 11, 1f, 11)]
    [InlineData("Revolver357", 2, 1f, 2)]
    [InlineData("MD5A2", 2, 1f, 6)]         // three at a time
    public void The_rate_of_fire_holds_in_real_time(string weapon, float rate, float timeScale, int shots)
    {
        Enter(weapon, clipSize: 30, rate);
        int fired = 0;
        Gun.OnShoot.Add(() => fired++);
        Press(Key.MouseRight);
        Time.Scale = timeScale;
        // Shots fall at 0, 1/rate, 2/rate and so on, and the next after the expected ones is due
        // at 1.0 s, just too late. At rate 12 the last falls at 0.92 s, which makes 12. Were the
        // gun slowed to 0.4, only 0.39 s would pass for it and 5 shots would be fired.
        Hold(Key.MouseLeft, 0.97f);
        Assert.Equal(shots, fired);
    }

    /// <summary>
    /// Carried rounds include those in the clip. A plain reload therefore leaves 100 at 100, while
    /// a realistic one throws the 12 left in the clip away: 100 becomes 88, and 20 becomes 8, all
    /// of which go into the clip. The revolver loses nothing even with the modifier.
    /// </summary>
    [Theory]
    [InlineData("AutomaticRifleCal762x39", 100, 12, false, 100, 30)]
    [InlineData("AutomaticRifleCal762x39", 100, 12, true, 88, 30)]
    [InlineData("AutomaticRifleCal762x39", 20, 12, true, 8, 8)]
    [InlineData("OldRevolver", 100, 2, true, 100, 6)]
    [InlineData("OldRevolver", 4, 2, false, 4, 4)]
    public void A_reload_fills_the_clip(string weapon, int carried, int inClip, bool isRealistic, int carriedThen, int inClipThen)
    {
        Enter(weapon, weapon == "OldRevolver" ? 6 : 30);
        if (isRealistic)
            GameData.SaveGameData.gameplayModifiers.Add("RealisticReload");
        SetRounds(carried, inClip);
        Press(Key.R);
        Assert.True(Gun.Reloading);
        Play(Gun.ReloadTime + 0.5f);
        Assert.Equal((false, carriedThen, inClipThen), (Gun.Reloading, Gun.Ammo, Gun.AmmoInClip));
        // The gun and the inventory each report a count, and the two must agree after the reload.
        Assert.Equal(carriedThen, Inventory.Instance.GetAmmo(weapon));
    }

    [Theory]
    [InlineData("AutomaticRifleCal762x39", 11)]
    [InlineData("OldRevolver", 3)]
    public void A_shot_breaks_a_reload_off_and_keeps_what_is_loaded_but_raising_the_gun_does_not(string weapon, int inClip)
    {
        Enter(weapon, weapon == "OldRevolver" ? 6 : 30, reloadTime: 2.4f);
        SetRounds(100, weapon == "OldRevolver" ? 2 : 12);
        Press(Key.R);
        Play(1.1f);
        Press(Key.MouseRight);
        // Raising the gun has to wait while the reload goes on. The trigger then ends the reload
        // and raises the gun in one press.
        Assert.Equal((true, false), (Gun.Reloading, Player.Aiming));
        Press(Key.MouseLeft);
        Assert.True(Player.Aiming);
        Play(3);
        // The rifle had 12, gained nothing from the broken reload and fired one: 11. The revolver
        // had 2, had taken in two more by then and fired one: 3.
        Assert.Equal((false, inClip), (Gun.Reloading, Gun.AmmoInClip));
    }

    [Fact]
    public void A_click_at_the_end_of_a_reload_waits_for_the_full_magazine()
    {
        Enter("AutomaticRifleCal762x39", 30, reloadTime: 2);
        SetRounds(100, 16);
        Press(Key.MouseRight);
        Press(Key.R);
        Play(1.8f);
        Press(Key.MouseLeft);
        // With about 0.2 s of the reload to go, the click is kept instead of breaking it off. One
        // shot from the full 30 leaves 29; a broken reload would have left 15.
        Assert.True(Gun.Reloading);
        Play(0.5f);
        Assert.Equal((false, 29), (Gun.Reloading, Gun.AmmoInClip));
    }

    [Fact]
    public void An_empty_gun_clicks_once_and_no_shot_is_made_of_nothing()
    {
        Enter("MD5A2");
        int clicks = 0;
        EventManager.OnCustomDurationFloatingNotificationRequest.Add((text, _, _) => clicks += text == GameData.Locale.noMoreAmmo ? 1 : 0);
        SetCarried(2);
        // Swapping to the weapon already in hand makes the gun take up the count just written. Two
        // rounds are fewer than the three of one burst, so the burst has to stop at zero.
        EventManager.OnPrimaryWeaponSwap.Dispatch("MD5A2");
        Press(Key.MouseRight);
        Hold(Key.MouseLeft, 2);
        // Two seconds on the trigger give a single notice; it takes a new press to get the second.
        Assert.Equal((0, 0, 1), (Gun.Ammo, Gun.AmmoInClip, clicks));
        Press(Key.MouseLeft);
        Assert.Equal((0, 2), (Gun.Ammo, clicks));
    }

    [Theory]
    [InlineData("PumpActionShotgunCal12", false, 2)]
    [InlineData("SniperRifle", false, 2)]
    [InlineData("Pickaxe", false, 2)]
    [InlineData("Pickaxe", true, 1)]
    public void Two_quick_clicks_are_two_shots_or_two_blows(string weapon, bool dashes, int expected)
    {
        Enter(weapon);
        int count = 0;
        // Blows and shots feed one counter, so guns and the pickaxe share the same assertion. With
        // the pickaxe there is no primary weapon, hence the null checks below.
        Player.Get<PlayerMelee>()!.OnMeleeStart.Add(() => count++);
        Player.PrimaryWeapon?.OnShoot.Add(() => count++);
        if (Player.PrimaryWeapon != null)
            Press(Key.MouseRight);
        Play(0.3f);
        Press(Key.MouseLeft);
        // The first Press has already used two frames. These 16 bring the sum to 18, so the two
        // clicks begin exactly 0.3 s apart.
        Play(0.3f - 2 * FRAME);
        Press(Key.MouseLeft);
        // W is held in every row, so the dash alone makes the difference: it costs the pickaxe its
        // second blow.
        Input.Set(Key.W, 1);
        if (dashes)
            Press(Key.Space);
        Play(3);
        Assert.Equal(expected, count);
    }

    [Fact]
    public void Whoever_reloads_a_gun_that_is_spent_takes_the_next_one()
    {
        Enter("MD5A2");
        Inventory.Instance.AddItem(null, new(InventoryLootItemVO.ItemType.SHOOTING_WEAPON, "PumpActionShotgunCal12", 1));
        Inventory.Instance.AddItem(null, new(InventoryLootItemVO.ItemType.AMMO, "shotgunShells", 6));
        // Only the first ammunition entry is emptied. The six shells added above stay, which is
        // why the shotgun has 6 at the end.
        SetCarried(0);
        EventManager.OnPrimaryWeaponSwap.Dispatch("MD5A2");
        // The value is thrown away; the access itself is what counts, ahead of the click that has
        // to raise a notice.
        _ = FloatingNotificationManager.Instance;
        Press(Key.MouseRight);
        Press(Key.MouseLeft);
        FloatingNotification.Say("Something knocks", Player.Object);
        // One notice comes from the empty gun and one from Say. The swap must remove the first and
        // leave the second.
        Assert.Equal(2, Scenes.All<FloatingNotification>().Count);
        Press(Key.R);
        Assert.Equal(("PumpActionShotgunCal12", 6), (Gun.Id, Gun.Ammo));
        Assert.Equal("SOMETHING KNOCKS", Assert.Single(Scenes.All<FloatingNotification>())._label.Text);     // nothing says that the new one is empty
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.I)]
    public void A_reload_that_was_broken_off_begins_again_by_itself(Key key)
    {
        Enter("AutomaticRifleCal762x39", 30, reloadTime: 1);
        SetRounds(100, 12);
        Input.Set(Key.W, 1);
        Press(Key.R);
        Press(key);
        Assert.False(Gun.Reloading);
        Play(0.5f);
        if (key == Key.I)
            Press(key);
        Play(2);
        Assert.Equal((false, 30), (Gun.Reloading, Gun.AmmoInClip));
    }

    [Fact]
    public void A_rifle_slows_time_until_it_is_fired()
    {
        Enter("BoltActionRifle303");
        var dummy = AddDummy(0, 20);
        Press(Key.MouseRight);
        Input.Set(Key.MouseLeft, 1);
        Play(0.2f);
        // Holding the trigger only slows time to a tenth. The shot comes with the release, which
        // also restores the scale.
        Assert.Equal((0.1f, 0), (Time.Scale, dummy.Hits));
        Input.Set(Key.MouseLeft, 0);
        Play(0.3f);
        Assert.Equal((1, 1), (Time.Scale, dummy.Hits));
        Hold(Key.MouseLeft, 0.2f);      // the bolt is still open
        Assert.Equal((1, 1), (Time.Scale, dummy.Hits));
    }

    [Fact]
    public void An_aimed_rifle_is_lowered_unfired_when_something_else_begins()
    {
        Enter("SniperRifle");
        int inClip = Player.PrimaryWeapon!.AmmoInClip;
        Press(Key.MouseRight);
        // The right button is pressed once, before the loop, so Player.Aiming has to come back
        // unaided after each interruption. Letting go of the trigger meanwhile must not cost a
        // round.
        foreach (var begins in new[] { EventManager.OnInGameOverviewShown, EventManager.OnLootViewerShown })
        {
            Input.Set(Key.MouseLeft, 1);
            Play(0.1f);
            Assert.True(Player.PrimaryWeapon.Aiming);
            begins.Dispatch();
            Assert.Equal((false, false), (Player.PrimaryWeapon.Aiming, Player.Aiming));
            Input.Set(Key.MouseLeft, 0);
            Play(0.1f);
            EventManager.OnInGameOverviewHidden.Dispatch();
            Play(FRAME);
            Assert.Equal((inClip, true, 1), (Player.PrimaryWeapon.AmmoInClip, Player.Aiming, Time.Scale));
        }
    }

    /// <summary>Also when the trigger is held before the stick is tilted, as after a dash.</summary>
    [Fact]
    public void With_a_stick_the_first_shot_goes_where_it_points()
    {
        Enter("HighCaliberRevolver");
        Input.SetGamepad(true);
        Hold(Key.LeftStickX, 0.2f);
        // Tilting the left stick has moved him, so he is put back in line with the dummy. Stick
        // and trigger are then set in the same frame, and the shot must still go ahead.
        Player.Transform.Position = At(0, 0);
        var dummy = AddDummy(0, 14);
        Input.Set(Key.RightStickY, 1);
        Input.Set(Key.RightTrigger, 1);
        Play(0.2f);
        Assert.Equal(1, dummy.Hits);
    }

    [Fact]
    public void A_name_from_a_damaged_file_leaves_the_hands_empty()
    {
        Enter("OldRevolver");
        EventManager.OnPrimaryWeaponSwap.Dispatch("SceneObject");
        EventManager.OnMeleeWeaponSwap.Dispatch("Crowbar9");
        EventManager.OnGadgetSwap.Dispatch("");
        Assert.Equal((null, null, null), (Player.PrimaryWeapon, Player.MeleeWeapon, Player.Gadget));
        // Every key that would use a weapon or gadget is tried with empty hands; none may throw.
        Press(Key.MouseRight);
        Hold(Key.MouseLeft, 0.2f);
        Press(Key.F);
        ExpectWarning("There is no");
    }

    [Fact]
    public void A_jammed_gun_wants_a_few_strokes()
    {
        Enter("MachineGun");
        GameData.GetWeaponData("MachineGun")!.jammingProbability = 0.2f;
        GameData.SaveGameData.gameplayModifiers.Add("WeaponsJamming");
        EventManager.OnLevelStart.Dispatch();
        Press(Key.MouseRight);
        Input.Set(Key.MouseLeft, 1);
        Play(5);
        int left = Gun.AmmoInClip;
        Assert.InRange(left, 50, 99);
        Play(1);
        // The trigger is still down, so a clip that no longer shrinks means that the gun has
        // jammed.
        Assert.Equal(left, Gun.AmmoInClip);
        Input.Set(Key.MouseLeft, 0);
        for (int i = 0; i < 4; i++)
            Press(Key.R);
        Press(Key.MouseLeft);
        // The jam may clear before the fourth stroke, and a further R then starts a reload. Either
        // result proves that the gun works again.
        Assert.True(Gun.AmmoInClip < left || Gun.Reloading);
    }

    [Fact]
    public void A_new_weapon_has_to_be_drawn_first()
    {
        Enter("OldRevolver");
        GameData.SaveGameData.gameplayModifiers.Add("WeaponsSwapTime");
        EventManager.OnPrimaryWeaponSwap.Dispatch("Muzi");
        int full = Gun.AmmoInClip;
        Press(Key.MouseRight);
        Input.Set(Key.MouseLeft, 1);
        // The trigger stays down from here on. Nothing may leave the gun before SwapTime is over,
        // and then it fires without a new press.
        Play(Gun.SwapTime - 0.1f);
        Assert.Equal(full, Gun.AmmoInClip);
        Play(0.3f);
        Assert.True(Gun.AmmoInClip < full);
    }
}
