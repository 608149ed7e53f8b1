using static Drossen.InventoryLootItemVO;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class InventoryTests : HudFixture
{
    private static Inventory Inventory => Inventory.Instance;
    /// <summary>
    /// The live list of the bag, not a copy: what is added here is neither stacked, refused nor
    /// equipped.
    /// </summary>
    private static List<InventoryLootItemVO> Items => Inventory.InventoryItems;

    /// <summary>
    /// Tops the bag up to count entries and does nothing if it has them already. The number in the
    /// id makes each bandage a different item: with 2 entries, Fill(4) adds bandages2 and
    /// bandages3.
    /// </summary>
    private void Fill(int count)
    {
        for (int i = Items.Count; i < count; i++)
            Items.Add(new(ItemType.CONSUMABLE, "bandages" + i, 1));
    }

    [Theory]
    [InlineData(ItemType.AMMO, "nails", true, true)]
    [InlineData(ItemType.GADGET, "HandGrenadeGadget", true, true)]
    [InlineData(ItemType.AMMO, "fuel", true, false)]
    [InlineData(ItemType.CONSUMABLE, "bandages", true, false)]
    [InlineData(ItemType.CONSUMABLE, "bandages", false, true)]
    public void Only_what_stacks_goes_into_a_full_inventory(ItemType type, string id, bool isFull, bool fits)
    {
        Items.AddRange([new(ItemType.AMMO, "nails", 12), new(ItemType.GADGET, "HandGrenadeGadget", 1), new(ItemType.CONSUMABLE, "bandages", 1)]);
        // Eight places make a full bag. The three entries above and five bandages fill it; with 7
        // one place is free.
        Fill(isFull ? 8 : 7);
        Assert.Equal(fits, Inventory.SpaceAvailable(new(type, id, 30)));
    }

    [Fact]
    public void Stacks_grow_money_and_stats_are_never_held_and_doubles_are_refused()
    {
        List<string> hints = [];
        EventManager.OnHintRequest.Add(hints.Add);
        Items.AddRange([new(ItemType.AMMO, "nails", 12), new(ItemType.MELEE_WEAPON, "Crowbar", 0), new(ItemType.GADGET, "DetectorGadget", 1)]);
        // The array is a copy but holds the same objects, so it shows both that no entry was added
        // and that the amount of the first has grown.
        var held = Items.ToArray();
        foreach (var item in new InventoryLootItemVO[]
        {
            new(ItemType.AMMO, "nails", 30), new(ItemType.LOOTABLE_CASH, "", 40), new(ItemType.LOOTABLE_UPGRADED_STAT, "x", "MAX_HEALTH", 0.2f),
            new(ItemType.MELEE_WEAPON, "Crowbar", 0), new(ItemType.GADGET, "DetectorGadget", 1),
        })
            Inventory.AddItem(null, item);
        Assert.Equal(held, Items);
        // 12 nails and 30 more in the same entry.
        Assert.Equal(42, held[0].amount);
        Assert.Equal(40, GameData.SaveGameData.cash);
        // The stat of 0.2 raises 100 by a fifth.
        Assert.Equal(120, Player.MaxHealth);
        Assert.Equal(("x", 0.2f), GameData.SaveGameData.upgradedStats.ConvertAll(stat => (stat.id, stat.lootableUpgradedStatValue)).Single());
        Assert.Equal(2, hints.Count);
    }

    [Theory]
    [InlineData("medikit25", false, false)]
    [InlineData("medikit25", true, true)]
    [InlineData("medikit50", true, true)]
    [InlineData("bandages", true, false)]           // nobody bleeds here
    [InlineData("armor50", false, true)]
    [InlineData("armor100", false, true)]
    public void What_does_not_help_is_kept(string id, bool isHurt, bool helps)
    {
        // Set to 1 so that the blow of 40 counts in full and leaves room for a medikit.
        GameData.DamageReceivedMultiplier = 1;
        if (isHurt)
            Player.Take(new(40, default));
        Items.Add(new(ItemType.CONSUMABLE, id, 1));
        // Life and armor in one sum, so that one comparison serves medikits and vests alike.
        int before = Player.Life + Player.Armor;
        Press(Key.I);
        Press(Key.Enter);
        // What helped is used up; what did not is still in the bag.
        Assert.Equal((helps, helps ? 0 : 1), (Player.Life + Player.Armor > before, Items.Count));
    }

    [Fact]
    public void A_weapon_comes_back_with_what_was_in_its_clip_and_a_dropped_one_without()
    {
        Items.AddRange(
        [
            new(ItemType.SHOOTING_WEAPON, "RifleCal22", 0), new(ItemType.SHOOTING_WEAPON, "OldRevolver", 0),
            new(ItemType.AMMO, GameData.GetWeaponData("RifleCal22")!.ammoType, 100),
        ]);
        Press(Key.I);
        Press(Key.Enter);
        // Remembered before the change of guns, to be compared with what the inventory has kept.
        int rounds = Player.PrimaryWeapon!.AmmoInClip;
        Press(Key.Down);
        Press(Key.Enter);
        Assert.Equal("OldRevolver", Player.PrimaryWeapon!.Id);
        Assert.Equal(rounds, Inventory.GetPreviouslyUsedRangeWeaponAmmoInClip("RifleCal22"));
        // The first question took the count away; asked again, the inventory knows of none and
        // answers 9999.
        Assert.Equal(9999, Inventory.GetPreviouslyUsedRangeWeaponAmmoInClip("RifleCal22"));
    }

    [Fact]
    public void Two_keys_change_the_gun_or_take_in_hand_what_was_just_found()
    {
        // Two bandages lie before the guns, so E cannot simply take the first row.
        Fill(2);
        foreach (string gun in new[] { "RifleCal22", "OldRevolver" })
            Items.AddRange([new(ItemType.SHOOTING_WEAPON, gun, 0), new(ItemType.AMMO, GameData.GetWeaponData(gun)!.ammoType, 20)]);
        // With nothing in hand E takes the rifle, then each time the other gun.
        foreach (string gun in new[] { "RifleCal22", "OldRevolver", "RifleCal22" })
        {
            Press(Key.I);
            Press(Key.E);
            Assert.Equal(gun, Player.PrimaryWeapon!.Id);
            Press(Key.I);
            Run(1);
        }
        foreach (string gadget in new[] { "LaserTrapGadget", "HandGrenadeGadget" })
            Inventory.AddItem(null, new(ItemType.GADGET, gadget, 1));
        Press(Key.I);
        Press(Key.E);
        // The first gadget went into the empty hand when it was found; E brings the later one.
        Assert.Equal("HandGrenadeGadget", Player.Gadget!.Id);
    }

    [Fact]
    public void The_robot_takes_what_it_means_wherever_the_bag_opens()
    {
        // The medikit is not in the first row, so the robot has to move to it and must leave the
        // key card alone.
        Items.AddRange([new(ItemType.KEY_ITEM, "sslwRoomKeycard", 0), new(ItemType.CONSUMABLE, "medikit50", 1), new(ItemType.AMMO, "nails", 12)]);
        foreach (string gun in new[] { "RifleCal22", "OldRevolver" })
            Items.AddRange([new(ItemType.SHOOTING_WEAPON, gun, 0), new(ItemType.AMMO, GameData.GetWeaponData(gun)!.ammoType, 20)]);
        Player.Take(new(80, default, IsForced: true));
        int life = Player.Life;
        var robot = new Workbench.Robot();
        for (float seconds = 6; seconds > 0; seconds -= 1 / 60f)
        {
            // The robot acts before the frame, so that the frame sees the keys it holds.
            robot.Act(1 / 60f);
            Loop.Frame(1 / 60f);
        }
        // Input is shared: a key left down would reach into the next test.
        robot.ReleaseAll();
        Assert.Equal(life + 50, Player.Life);
        Assert.True(Inventory.ContainsItem("sslwRoomKeycard"));
    }

    [Fact]
    public void What_is_dropped_lies_in_the_crate_beside_or_in_a_new_box()
    {
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        // Three units from the player, near enough to get what he drops.
        crate.Transform.Position = new(3, 0, 0);
        foreach (string id in new[] { "medikit25", "bandages" })
            Items.Add(new(ItemType.CONSUMABLE, id, 1));
        Drop();
        Drop();
        Assert.Equal(["medikit25", "bandages"], crate.GetItems().Select(item => item.id));

        // With no crate beside him the next thing dropped gets a box of its own.
        crate.Object.Destroy();
        Items.Add(new(ItemType.CONSUMABLE, "armor50", 1));
        Drop();
        Assert.Equal("armor50", Assert.Single(Scenes.First<DroppedBox>()!.GetItems()).id);

    }

    [Fact]
    public void A_dropped_gun_frees_its_place_and_comes_back_with_its_rounds_once()
    {
        string rounds = GameData.GetWeaponData("RifleCal22")!.ammoType;
        Items.AddRange([new(ItemType.SHOOTING_WEAPON, "RifleCal22", 0), new(ItemType.AMMO, rounds, 50)]);
        Fill(9);
        // Nine entries but eight places: rounds for a gun in the bag share its place.
        Assert.Equal(Inventory.Capacity, Inventory.Taken);
        Drop();
        // One place is free because the rounds went along; left behind without their gun, they
        // would have filled it.
        Assert.Equal(Inventory.Capacity - 1, Inventory.Taken);
        var box = Scenes.First<DroppedBox>()!;
        box.StartInteracting(default);
        Run(1);
        // One press each for the gun and its rounds. The 50 afterwards show that nothing was
        // doubled on the way.
        Press(Key.E);
        Press(Key.E);
        Assert.Equal((Inventory.Capacity, 50), (Inventory.Taken, Inventory.GetAmmo("RifleCal22")));

        Items.RemoveAll(item => item.id == "RifleCal22");       // the rounds wait for a gun now, in its place
        Assert.False(Inventory.SpaceAvailable(new(ItemType.CONSUMABLE, "bandages", 1)));
        // The rifle fits into the full bag because its rounds give up their place to it.
        Assert.True(Inventory.SpaceAvailable(new(ItemType.SHOOTING_WEAPON, "RifleCal22", 0)));
    }

    [Fact]
    public void Who_dashes_away_from_the_closing_bag_uses_and_drops_nothing()
    {
        Items.Add(new(ItemType.GADGET, "HandGrenadeGadget", 1));
        Press(Key.I);
        Press(Key.Enter);
        // Closing has only begun here, so the two keys below fall into the time in which the bag
        // is still going away.
        InventoryView.Instance.Hide();
        foreach (var key in new[] { Key.Space, Key.X })
        {
            Input.Set(key, 1);
            Run(0.02f);
            Input.Set(key, 0);
            Run(0.02f);
        }
        Run(1);
        // The grenade is neither thrown nor dropped, and is still the one in hand.
        Assert.Same(Assert.Single(Items), GameData.SaveGameData.equippedGadget);
    }

    [Fact]
    public void A_press_too_many_drops_nothing_else()
    {
        Fill(3);
        Press(Key.I);
        // S and X drop bandages1. The second X finds nothing selected and drops nothing until W
        // selects a row again; then bandages0 goes and bandages2 is left.
        foreach (var (key, left) in new[] { (Key.S, 3), (Key.X, 2), (Key.X, 2), (Key.W, 2), (Key.X, 1) })
        {
            Press(key);
            Assert.Equal(left, Items.Count);
        }
        Assert.Equal("bandages2", Items[0].id);
    }

    /// <summary>The list beside it must go when the player does, and there must be a way back to the first one.</summary>
    [Fact]
    public void One_crate_is_searched_at_a_time_and_gets_what_is_dropped()
    {
        var (near, far) = (AddCrate(2), AddCrate(-4));
        // Returns to the first crate at the end, since a viewer that has changed its owner once
        // must be able to change back.
        foreach (var crate in new[] { far, near, far })
        {
            crate.StartInteracting(default);
            Run(1);
            Assert.Same(crate, LootViewer.Instance.Owner);
        }
        Items.Add(new(ItemType.CONSUMABLE, "bandages", 1));
        Drop();
        // The crate being searched gets it, although the other is nearer: 2 units against 4.
        Assert.Equal("bandages", Assert.Single(far.GetItems()).id);
        Player.Transform.Position = new(0, 0, 30);
        Run(0.5f);
        Assert.False(LootViewer.IsShown);

        static Crate AddCrate(float x)
        {
            var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
            crate.Transform.Position = new(x, 0, 0);
            return crate;
        }
    }

    [Fact]
    public void A_click_on_a_row_of_a_crate_takes_it()
    {
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        crate.StartInteracting(default);
        Run(1);
        // Puts two known rows in place of whatever the crate holds, so that the second is the
        // medikit.
        LootViewer.Instance.Refresh([new(ItemType.CONSUMABLE, "bandages", 1), new(ItemType.CONSUMABLE, "medikit50", 1)], crate);
        var row = LootViewer.Instance.Object.AllBelow<LootViewerItem>()[1].Get<Element>()!.Rect;
        // The middle of the row, well away from its neighbours.
        Input.MoveMouse((row.Min + row.Max) / 2);
        Press(Key.MouseLeft);
        Assert.Equal("medikit50", Assert.Single(Items).id);
    }

    [Fact]
    public void A_full_bag_still_takes_money_and_rounds_from_behind_a_bandage()
    {
        Items.AddRange([new(ItemType.AMMO, "nails", 12), new(ItemType.MELEE_WEAPON, "Crowbar", 0)]);
        Fill(8);
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        crate._persistent = true;       // a double lies there too
        foreach (var item in new InventoryLootItemVO[] { new(ItemType.MELEE_WEAPON, "Crowbar", 0), new(ItemType.CONSUMABLE, "bandages", 1), new(ItemType.AMMO, "nails", 30), new(ItemType.LOOTABLE_CASH, "", 40) })
            crate.Fill(item, fromJson: false);
        crate.StartInteracting(default);
        Run(1);
        for (int i = 0; i < 3; i++)
            Press(Key.E);
        // 12 + 30 nails and 40 in cash, neither of which needs a place. The double crowbar and the
        // bandage stay, and the third press takes nothing.
        Assert.Equal((42, 40, 2), (Items[0].amount, GameData.SaveGameData.cash, crate.GetItems().Count));
    }

    [Fact]
    public void Whoever_has_nothing_in_hand_or_on_takes_what_he_finds_and_the_next_one_goes_into_the_bag()
    {
        Fill(8);
        InventoryLootItemVO vest = new(ItemType.CONSUMABLE, "armor100", 1);
        // The bag is full, but a vest can be put on at once and needs no place there.
        Assert.True(Inventory.SpaceAvailable(vest));
        Inventory.AddItem(null, vest);
        Assert.Equal((100, 8), (Player.Armor, Items.Count));
        Assert.False(Inventory.SpaceAvailable(vest));
        // Key items are taken even when the bag is full.
        Assert.True(Inventory.SpaceAvailable(new(ItemType.KEY_ITEM, "transportCenterRedKey", 1)));
        InventoryLootItemVO kit = new(ItemType.CONSUMABLE, "medikit25", 1);
        Assert.False(Inventory.SpaceAvailable(kit));
        GameData.DamageReceivedMultiplier = 1;
        // More than the armor of 100, so that life is lost too and the medikit becomes useful.
        Player.Take(new(120, default));
        Assert.True(Inventory.SpaceAvailable(kit));
        int life = Player.Life;
        Inventory.AddItem(null, kit);
        // Life stops at 100, so only part of the 25 may count; the kit is used on the spot and the
        // bag stays at 8.
        Assert.Equal((Math.Min(life + 25, 100), 8), (Player.Life, Items.Count));

        Items.Clear();
        foreach (string id in new[] { "HandGrenadeGadget", "PortableRadio0Gadget" })
            Inventory.AddItem(null, new(ItemType.GADGET, id, 1));
        foreach (string id in new[] { "Crowbar", "Hammer" })
            Inventory.AddItem(null, new(ItemType.MELEE_WEAPON, id, 0));
        // The first of each kind goes into the hand, the second into the bag. What is in hand
        // stays in the list, which makes four.
        Assert.Equal(("HandGrenadeGadget", "Crowbar", 4), (Player.Gadget?.Id, Player.MeleeWeapon?.Id, Items.Count));
    }

    [Fact]
    public void What_is_in_hand_stays_there_and_after_the_last_one_comes_what_the_bag_has()
    {
        foreach (string id in new[] { "HandGrenadeGadget", "PortableRadio0Gadget", "DetectorGadget" })
            Inventory.AddItem(null, new(ItemType.GADGET, id, 1));
        Player.Gadget!.Use();
        Run(0.1f);
        Assert.DoesNotContain(Items, item => item.id == "HandGrenadeGadget");
        // The only grenade is used up, and the next gadget in the bag takes its place by itself.
        Assert.Equal("PortableRadio0Gadget", Player.Gadget?.Id);
        Inventory.AddItem(null, new(ItemType.GADGET, "HandGrenadeGadget", 1));
        Assert.Equal("HandGrenadeGadget", Player.Gadget?.Id);       // nobody had asked for the radio
        // Now the radio is chosen on purpose, so the gadget found next must not push it out.
        Inventory.Use(Items.Find(item => item.id == "PortableRadio0Gadget")!);
        Inventory.AddItem(null, new(ItemType.GADGET, "LaserTrapGadget", 1));
        Assert.Equal("PortableRadio0Gadget", Player.Gadget?.Id);
        Assert.Equal(Player.Gadget?.Id, GameData.SaveGameData.equippedGadget?.id);
    }

    [Fact]
    public void A_crate_holds_rounds_for_the_guns_of_whoever_opens_it()
    {
        Items.Add(new(ItemType.SHOOTING_WEAPON, "OldRevolver", 0));
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        foreach (var (type, id, amount) in new[]
        {
            (ItemType.AMMO, "shortBullets", 20), (ItemType.AMMO, "nails", 20), (ItemType.AMMO, "shortBullets", 5), (ItemType.SHOOTING_WEAPON, "PumpActionShotgunCal12", 1),
        })
            crate.Fill(new(type, id, amount), fromJson: false);
        crate.StartInteracting(default);
        Run(1);
        // The nails are gone, as no gun here fires them; both lots of short bullets are one entry;
        // the shotgun brings shells of its own.
        Assert.Equal(["shortBullets", "PumpActionShotgunCal12", "shotgunShells"], crate.GetItems().Select(item => item.id));
        // 20 and 5 were put in, and opening adds between 1 and 20 more.
        Assert.InRange(crate.GetItems()[0].amount, 26, 45);

        Press(Key.Escape);
        Assert.Equal((false, false), (LootViewer.IsShown, GameData.GamePaused));
    }

    [Theory]
    [InlineData(90, false, false)]
    [InlineData(10, true, true)]
    public void Who_has_plenty_finds_something_else(int rounds, bool isHurt, bool findsSupplies)
    {
        GameData.DamageReceivedMultiplier = 1;
        if (isHurt)
            Player.Take(new(40, default));
        Items.AddRange([new(ItemType.SHOOTING_WEAPON, "OldRevolver", 0), new(ItemType.AMMO, "shortBullets", rounds), new(ItemType.CONSUMABLE, "medikit25", 1)]);
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        crate.Fill(new(ItemType.AMMO, "shortBullets", 20), fromJson: false);
        crate.Fill(new(ItemType.CONSUMABLE, "medikit50", 1), fromJson: false);
        crate.StartInteracting(default);
        Run(1);
        // Supplies he has plenty of are exchanged, not just taken out: the crate must not end up
        // empty.
        Assert.NotEmpty(crate._items);
        Assert.Equal(findsSupplies, crate._items.Exists(item => item.id is "shortBullets" or "medikit50"));
    }

    /// <summary>
    /// Drops the row that is selected when the bag opens, closes the bag, and waits so that the
    /// next call can open it again.
    /// </summary>
    private static void Drop()
    {
        Press(Key.I);
        Press(Key.X);
        Press(Key.I);
        Run(0.5f);
    }
}
