/*
 * Tests the shop: what it offers, in which order, what a purchase costs and why it is refused.
 * Stock puts offers into the level data and makes the view draw its stock from them; the tests
 * then open the shop, press keys and read AvailableUpgrades and the cash. Modifiers take effect
 * when the stock is drawn, crates and carried guns when the shop is opened, so the order of the
 * steps matters.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class UpgradesTests : HudFixture
{
    private static UpgradesView Shop => UpgradesView.Instance;

    /// <summary>
    /// Reset must follow the assignment, as it builds the stock from LevelData.upgrades.
    /// </summary>
    private static void Stock(params UpgradeVO[] offers)
    {
        GameData.LevelData.upgrades = [.. offers];
        Shop.Reset();
    }

    /// <summary>
    /// The price is 100. With no cash and 8 items held, bandages give inventoryFull and not
    /// insufficientFunds, so the later reason replaces the earlier one. Nails pass at 8 items
    /// because a pile of them is already there, while a second Crowbar is refused although there is
    /// room.
    /// </summary>
    [Theory]
    [InlineData("STAT", "MAX_HEALTH", "x", 100, 0, 0, null)]
    [InlineData("STAT", "MAX_HEALTH", "x", 99, 0, 0, "insufficientFunds")]
    [InlineData("STAT", "INVENTORY_SLOT", "x", 100, 0, 2, "maxInventorySlotsReached")]
    [InlineData("INVENTORY_ITEM", "CONSUMABLE", "bandages", 100, 7, 0, null)]
    [InlineData("INVENTORY_ITEM", "CONSUMABLE", "bandages", 0, 8, 0, "inventoryFull")]
    [InlineData("INVENTORY_ITEM", "AMMO", "nails", 100, 8, 0, null)]
    [InlineData("INVENTORY_ITEM", "MELEE_WEAPON", "Crowbar", 100, 3, 0, "dupeUpgradeBuy")]
    public void A_refusal_names_its_last_reason_and_costs_nothing(string category, string type, string id, int cash, int held, int slots, string? reason)
    {
        var items = Inventory.Instance.InventoryItems;
        items.AddRange([new(InventoryLootItemVO.ItemType.AMMO, "nails", 1), new(InventoryLootItemVO.ItemType.MELEE_WEAPON, "Crowbar", 0)]);
        // The two items above are part of held: 7 adds five medikits, 0 adds none and leaves the
        // two.
        while (items.Count < held)
            items.Add(new(InventoryLootItemVO.ItemType.CONSUMABLE, "medikit25", 1));
        GameData.SaveGameData.playerStats.extraInventorySlots = slots;
        Stock(new UpgradeVO(id, 100, category, type, 0.1f, 5, -1, false));
        GameData.SaveGameData.cash = cash;
        Shop.Show();
        Run(0.05f);
        Press(Key.Enter);
        Assert.Equal(reason == null ? cash - 100 : cash, GameData.SaveGameData.cash);
        // The single offer is not alwaysAvailable, so a sale leaves the list empty.
        Assert.Equal(reason == null, Shop.AvailableUpgrades.Count == 0);
        Assert.EndsWith(reason == null ? "" : "-> " + GameData.Locale.Text(reason), Shop._transactionErrorMessageLabel.Text);
    }

    [Fact]
    public void What_lies_in_a_crate_beside_it_is_sold_once_that_is_empty()
    {
        Stock(new("armor50", 10, "INVENTORY_ITEM", "CONSUMABLE", 0, 1, -1, true), new("nails", 10, "INVENTORY_ITEM", "AMMO", 0, 25, -1, true));
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        crate.Fill(new(InventoryLootItemVO.ItemType.CONSUMABLE, "armor50", 1), fromJson: false);
        // The first visit finds armor50 in the crate and offers one thing, the second finds the
        // crate empty and offers both. Stock is not called again between them, so the crates are
        // looked at when the shop opens.
        foreach (int count in new[] { 1, 2 })
        {
            Shop.Show();
            Run(0.5f);
            Assert.Equal(count, Shop.AvailableUpgrades.Count);
            Press(Key.Escape);
            Run(0.5f);
            crate._items.Clear();
        }
    }

    [Fact]
    public void A_press_too_many_buys_nothing_else()
    {
        Stock([.. Enumerable.Range(0, 3).Select(i => new UpgradeVO("nails", 10, "INVENTORY_ITEM", "AMMO", 0, 25, -1, false))]);
        GameData.SaveGameData.cash = 100;
        Shop.Show();
        Run(0.5f);
        // Each pair is a key and the cash left after it, at 10 a piece: E buys nothing, a second
        // Enter on a sold offer buys nothing either, S goes to another one that is then bought,
        // and W goes back to a sold one.
        foreach (var (key, cash) in new[] { (Key.E, 100), (Key.Enter, 90), (Key.Enter, 90), (Key.S, 90), (Key.Enter, 80), (Key.W, 80), (Key.Enter, 80) })
        {
            Press(key);
            Assert.Equal(cash, GameData.SaveGameData.cash);
        }
    }

    [Fact]
    public void There_are_always_rounds_for_the_guns_that_one_carries()
    {
        Stock([.. new[] { "nails", "fuel" }.Select(id => new UpgradeVO(id, 10, "INVENTORY_ITEM", "AMMO", 0, 25, 1, true))]);
        Inventory.Instance.InventoryItems.Add(new(InventoryLootItemVO.ItemType.SHOOTING_WEAPON, "Nailgun2Barrels", 0));
        GameData.SaveGameData.cash = 100;
        // Nails can be bought on both visits, although they were sold on the first. Fuel stays
        // away, since the gun carried doesn't use it.
        foreach (int cash in new[] { 90, 80 })
        {
            Shop.Show();
            Run(0.5f);
            Assert.Equal("nails", Assert.Single(Shop.AvailableUpgrades).id);
            Press(Key.Enter);
            Assert.Equal(cash, GameData.SaveGameData.cash);
            Press(Key.Escape);
            Run(0.5f);
        }
    }

    [Fact]
    public void What_one_has_seen_there_keeps_its_place()
    {
        Stock([.. new[] { "nails", "fuel" }.Select(id => new UpgradeVO(id, 10, "INVENTORY_ITEM", "AMMO", 0, 25, -1, true))]);
        Shop.Show();
        Run(0.5f);
        // The copy keeps the order of the first visit apart from the view's own list.
        var list = Shop.AvailableUpgrades.ToArray();
        Press(Key.Escape);
        Run(0.5f);
        // The gun added is the one for the second offer; if the list were ordered anew by what is
        // carried, that offer could move up.
        Inventory.Instance.InventoryItems.Add(new(InventoryLootItemVO.ItemType.SHOOTING_WEAPON, list[1].id == "fuel" ? "Flamethrower" : "Nailgun2Barrels", 0));
        Shop.Show();
        Assert.Equal(list, Shop.AvailableUpgrades);
    }

    [Fact]
    public void The_stock_holds_ten_draws_and_all_that_is_always_there()
    {
        // Both modifiers must be set before Stock. AmmoScarcity halves 25 to 12.5, which becomes
        // 13, and Bleeding brings one to three bandages on top of the draws.
        GameData.SaveGameData.gameplayModifiers = ["AmmoScarcity", "Bleeding"];
        // Two of the 15 nail offers are alwaysAvailable; 10 of the other 13 are drawn, and 10 + 2
        // gives the 12 expected below.
        Stock([.. Enumerable.Range(0, 15).Select(i => new UpgradeVO("nails", i, "INVENTORY_ITEM", "AMMO", 0, 25, -1, i < 2)), new("fuel", 1, "INVENTORY_ITEM", "AMMO", 0, 1, 1, true)]);
        var stock = Shop.AvailableUpgrades;
        Assert.All(stock.Where(offer => offer.id == "nails"), offer => Assert.Equal(13, offer.amount));
        Assert.Equal(12, stock.Count(offer => offer.id == "nails"));
        Assert.Equal(2, stock.Count(offer => offer is { id: "nails", alwaysAvailable: true }));
        Assert.InRange(stock.Count(offer => offer.id == "bandages"), 1, 3);
        Assert.DoesNotContain(stock, offer => offer.id == "fuel");
    }
}
