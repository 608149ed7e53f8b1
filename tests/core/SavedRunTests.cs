/*
 * Checks what passes from one run or volunteer to the next: the things kept in a new run, the
 * equipment of a newcomer, what the dead leave behind and the stats that follow from age and
 * height. The constructor loads the save data, so each test has a record to change through Run
 * before it calls SaveManager and looks again. Methods that draw at random are called many times,
 * since a single draw could pass by luck.
 */
using static Drossen.InventoryLootItemVO;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class SavedRunTests : GameFixture
{
    public SavedRunTests() => SaveManager.LoadSaveGameData();

    /// <summary>
    /// Asks GameData at each use, so that a record put there by a load or a deletion is seen at
    /// once.
    /// </summary>
    private static SaveGameDataVO Run => GameData.SaveGameData;

    [Fact]
    public void A_new_run_keeps_only_what_was_earned_for_good()
    {
        (Run.level, Run.kills, Run.ngCounter, Run.ngPlus, Run.cash) = (7, 300, 1, true, 900);
        Run.gameplayModifiers.Add("StrayCat");
        GameData.Date = new(1977, 1, 1);
        SaveManager.DeleteSavedGameData();

        // Kills and ngCounter survive the deletion; level, ngPlus and cash fall back.
        Assert.Equal((0, 300, 1, false, 0), (Run.level, Run.kills, Run.ngCounter, Run.ngPlus, Run.cash));
        Assert.Equal(5, Run.ngPlusVolunteersLeft);
        Assert.Equal(["StrayCat"], Run.gameplayModifiers);
        Assert.Equal(SaveManager.GetStartDate(), GameData.Date);            // not that of the last run
    }

    [Fact]
    public void Every_volunteer_can_fight()
    {
        // 12 and 5 share no divisor, so within the first 60 rounds each level from 0 to 11 meets
        // ngPlus once, and goes without it four times.
        for (int i = 0; i < 200; i++)
        {
            (Run.level, Run.ngPlus) = (i % 12, i % 5 == 0);
            var items = SaveManager.GenerateRandomEquipment();
            // The order matters: the checks below take the weapon at 0 and its ammunition at 1.
            Assert.Equal([ItemType.SHOOTING_WEAPON, ItemType.AMMO, ItemType.MELEE_WEAPON], items.Take(3).Select(item => item.itemType));
            Assert.Equal(GameData.GetWeaponData(items[0].id)!.ammoType, items[1].id);
            Assert.True(items[1].amount > 0, items[0].id);
        }
    }

    [Fact]
    public void The_dead_leave_their_things_to_the_next()
    {
        // Kept to compare identity later: the same object must move to the body and to the
        // casualties, and a new one take its place.
        var dead = Run.employeeData;
        GameData.SaveGameData.cash = 100;
        GameData.CurrentLevelPartName = "RoomPumps";
        Run.gameplayModifiers.Add("FullEquipmentRecovery");
        Run.inventoryItems.Add(new(ItemType.GADGET, "PortableRadio1Gadget", 1));
        Run.inventoryItems.Add(new(ItemType.KEY_ITEM, "sslwRoomKeycard", 1));
        SaveManager.StoreUpgradedStat("x", "MAX_HEALTH", 0.1f);
        var before = GameData.Date;
        SaveManager.SaveGameAfterGameOver();

        var body = Run.previousDeadPlayerData;
        Assert.Equal((dead, "RoomPumps"), (body.employeeData, body.levelPartName));
        // The gadget and the key item added above are missing here: they don't pass to the body,
        // even with FullEquipmentRecovery.
        Assert.Equal([ItemType.LOOTABLE_CASH, ItemType.SHOOTING_WEAPON, ItemType.MELEE_WEAPON, ItemType.AMMO, ItemType.LOOTABLE_UPGRADED_STAT],
            body.stuff.Select(item => item.itemType));
        Assert.Same(dead, Assert.Single(Run.casualties));
        Assert.NotSame(dead, Run.employeeData);
        Assert.Equal((-1, 0), (Run.playerModelIndex, Run.upgradedStats.Count));
        // A death moves the date on by more than one day and less than three.
        Assert.InRange(GameData.Date - before, new(24, 0, 1), new(71, 16, 38));
    }

    /// <summary>
    /// With 100 in cash the bounds read as percentages, so EASY leaves 70 to 85. Of the twelve
    /// upgraded stats 10, 5 or 3 remain.
    /// </summary>
    [Theory]
    [InlineData(GameData.DifficultyLevel.EASY, 70, 85, 10)]
    [InlineData(GameData.DifficultyLevel.HARD, 30, 40, 5)]
    [InlineData(GameData.DifficultyLevel.IRON_MAN, 15, 20, 3)]
    public void A_part_of_them_is_left_by_difficulty(GameData.DifficultyLevel difficulty, int minCash, int maxCash, int upgrades)
    {
        GameData.Difficulty = difficulty;
        GameData.SaveGameData.cash = 100;
        for (int i = 0; i < 12; i++)
            SaveManager.StoreUpgradedStat($"{i}", "MAX_HEALTH", 0.1f);
        for (int i = 0; i < 50; i++)
        {
            var stuff = SaveManager.GeneratePartialPreviousDeadBodyStuff();
            Assert.InRange(stuff[0].amount, minCash, maxCash + 1);
            Assert.Equal(upgrades, stuff.Count(item => item.itemType == ItemType.LOOTABLE_UPGRADED_STAT));
            Assert.Equal(stuff.Count, stuff.Distinct().Count());
        }
    }

    [Theory]
    [InlineData(18, 155, 1, -1, -0.317f, 1)]
    [InlineData(55, 190, -0.662f, 0.996f, 0.342f, -0.998f)]
    public void Age_and_height_shape_a_volunteer(int age, float height, float health, float armor, float melee, float stamina)
    {
        // Fresh stats, so that what is measured comes from this age and height alone.
        Run.playerStats = new();
        (Run.employeeData.age, Run.employeeData.height) = (age, height);
        SaveManager.UpdatePlayerStatsWithDynamicStartingValues();
        var stats = Run.playerStats;
        // The share of the largest bonus that was given. Were that 10, a multiplier of 1.1 would
        // give 0.1 / 10 = 0.01, which the comparison below multiplies by 100 to get 1, the full
        // bonus. The order has to match health, armor, melee, stamina.
        float[] shares =
        [
            (stats.maxHealthMult - 1) / PlayerStats.MAX_START_HEALTH_BONUS_PERC, (stats.maxArmorMult - 1) / PlayerStats.MAX_START_ARMOR_BONUS_PERC,
            (stats.meleeDamageMult - 1) / PlayerStats.MAX_START_MELEE_DAMAGE_BONUS_PERC, (stats.staminaMult - 1) / PlayerStats.MAX_START_STAMINA_BONUS_PERC,
        ];
        Assert.Equal([health, armor, melee, stamina], shares, (a, b) => MathF.Abs(a - b * 100) < 0.005f);
    }
}
