/*
 * Builds levels from their stored layouts and checks what comes out: that the parts fit, how much
 * ammunition and loot there is, and where prizes, key items and secret parts end up. A test first
 * calls LevelStage.Prepare for a level, then takes a layout from Catalogs.ReadLayouts and hands it
 * to LevelStage.Build, after which the objects are looked up through Scenes. Changes to
 * GameData.LevelData or to a layout have to come between Prepare and Build to have an effect. The
 * ammunition tests need no level and call LevelBuilder directly.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class LevelBuilderTests : GameFixture
{
    public LevelBuilderTests() => Contents.Register();

    /// <summary>`assemble` looks at all of them.</summary>
    [Fact]
    public void Stored_layouts_can_be_played()
    {
        const int SAMPLE = 8;
        foreach (string level in GameData.LevelsListData.levelsList.Where(Catalogs.HasLayouts))
        {
            LevelStage.Prepare(level);
            var layouts = Catalogs.ReadLayouts(level).combinations;
            // Takes steps through the list instead of building all: 100 layouts give a step of 12
            // and so 9 builds, from 0 to 96. Below 8 the division gives 0, and without Max the
            // loop would never end.
            for (int i = 0; i < layouts.Count; i += Math.Max(1, layouts.Count / SAMPLE))
            {
                // Seeded with the number of the layout, so the one named in a failure message can
                // be built again with the same draws.
                Rng.Seed(i);
                var builder = LevelStage.Build(layouts[i]);
                Assert.True(builder != null, $"{level}, layout {i} is never done");
                // FindFault returns null when nothing is wrong; the pattern only gives the result
                // a name for the message.
                Assert.True(LevelStage.FindFault(builder) is var fault && fault == null, $"{level}, layout {i}: {fault}");
            }
        }
    }

    /// <summary>Whoever changes the outline of a room has to make its level's layouts anew.</summary>
    [Fact]
    public void The_parts_of_all_stored_layouts_fit_together()
    {
        // Nothing is built here, only the layout data is looked at, which is why this test can go
        // through all layouts and the one above takes a sample.
        foreach (string level in GameData.LevelsListData.levelsList.Where(Catalogs.HasLayouts))
        {
            LevelStage.Prepare(level);
            Assert.All(Catalogs.ReadLayouts(level).combinations, layout => Assert.Null(LevelStage.FindMisfit(layout)));
        }
    }

    /// <summary>
    /// A factor of 1.1 gives 16.5 and 27.5 for the two HARD rows, hence 16 and 28. NIGHTMARE turns
    /// 10 into 12, and MEDIUM leaves the amount as it is.
    /// </summary>
    [Theory]
    [InlineData(GameData.DifficultyLevel.HARD, 15, 16)]        // ties go to the even neighbour
    [InlineData(GameData.DifficultyLevel.HARD, 25, 28)]
    [InlineData(GameData.DifficultyLevel.NIGHTMARE, 10, 12)]
    [InlineData(GameData.DifficultyLevel.MEDIUM, 15, 15)]
    public void Ammunition_grows_with_the_difficulty(GameData.DifficultyLevel difficulty, int amount, int expected)
    {
        GameData.SaveGameData = new() { difficulty = difficulty };
        // Whole division: 15 gives 1, so draws from 14 to 18 pass for an expected 16.
        int tenth = amount / 10;        // it varies by up to so much
        // The amount is random, so 200 draws go into a set: the expected one has to be among them,
        // and none may lie outside the range.
        var drawn = Enumerable.Range(0, 200).Select(_ => LevelBuilder.AmmoAmount(new("AMMO", "nails", amount, 0))).ToHashSet();
        Assert.Contains(expected, drawn);
        Assert.All(drawn, n => Assert.InRange(n, expected - tenth * 2, expected + tenth * 2));
    }

    /// <summary>
    /// Short bullets are halved, 7.5 and 12.5 going to the even 8 and 12. Shotgun shells drop to
    /// about a third, while grenades keep their number.
    /// </summary>
    [Theory]
    [InlineData("shortBullets", 15, 8)]
    [InlineData("shortBullets", 25, 12)]
    [InlineData("shotgunShells", 10, 3)]
    [InlineData("grenades", 6, 6)]
    public void Scarce_ammunition_shrinks_by_its_kind(string id, int amount, int least)
    {
        // For 15 short bullets this lets through 7 to 10.
        for (int i = 0; i < 50; i++)
            Assert.InRange(LevelBuilder.ScarcityAmount(new("AMMO", id, amount, 0)), least - 1, least + 2);
    }

    [Fact]
    public void A_level_holds_five_guns_three_gadgets_and_all_radios()
    {
        LevelStage.Prepare("Level0");
        var loot = GameData.LevelData.cratesLoots;
        // The level's own loot and prizes are emptied, so that the counts below come from the
        // entries put in here.
        loot.Clear();
        GameData.LevelData.prizes.Clear();
        // More guns and gadgets are offered than may be placed: 5 of 7 and 3 of 5 have to remain.
        // Both radios stay although they are gadgets too, and the fuel, the one entry with 1 as
        // its last argument, must not turn up.
        foreach (var (type, id, count) in new[] { ("SHOOTING_WEAPON", "Muzi", 7), ("GADGET", "HandGrenadeGadget", 5), ("GADGET", "PortableRadio0Gadget", 2), ("AMMO", "fuel", 1) })
            loot.AddRange(Enumerable.Range(0, count).Select(_ => new InventoryLootItemVO(type, id, 1, id == "fuel" ? 1 : 0)));
        Assert.NotNull(LevelStage.Build(Catalogs.ReadLayouts("Level0").combinations[0]));

        var crates = Scenes.All<Crate>(inactive: true);     // some come only when a crane or a switch is worked
        var items = crates.SelectMany(crate => crate._items).ToList();
        Assert.Equal((5, 3, 2, 0), (Count("Muzi"), Count("HandGrenadeGadget"), Count("PortableRadio0Gadget"), Count("fuel")));
        Assert.All(crates.Where(crate => !crate.Secret && !crate.Prized), crate => Assert.InRange(crate._items.Count, 1, 3));     // a prized one has something of its own

        // Adds up amounts, not entries, so a stack of two counts as two.
        int Count(string id) => items.Where(item => item.id == id).Sum(item => item.amount);
    }

    [Fact]
    public void At_the_end_of_each_way_that_leads_nowhere_lies_a_prize()
    {
        LevelStage.Prepare("Level0");
        Assert.NotNull(LevelStage.Build(Catalogs.ReadLayouts("Level0").combinations[0]));
        // Secret parts are left out even if they are dead ends.
        var ends = Scenes.All<LevelPart>().FindAll(part => part.IsDeadEnd && part.Get<SecretLevelPart>() == null);
        // Assert.All passes on an empty list, so without this line a level with no dead ends would
        // prove nothing.
        Assert.NotEmpty(ends);
        Assert.All(ends, end => Assert.Contains(end.Object.AllBelow<AbstractLootable>(inactive: true), lootable => lootable.Prized && GameData.LevelData.prizes.Exists(prize => lootable._items.Exists(item => item.id == prize.id))));
    }

    [Fact]
    public void A_key_item_asked_for_in_a_secret_part_lies_in_the_next_one_that_is_none()
    {
        LevelStage.Prepare("Level0");
        // The last part of this layout is a secret one. The next statement swaps only the indices,
        // not the places in the list: the secret part gets index 3, and the part at place 3 gets
        // the old last index.
        var layout = Catalogs.ReadLayouts("Level0").combinations.First(layout => layout.levelPartsData[^1].id.Contains("Secret"));
        (layout.levelPartsData[^1].indexInCombination, layout.levelPartsData[3].indexInCombination) = (3, layout.levelPartsData[^1].indexInCombination);
        Assert.NotNull(LevelStage.Build(layout));
        // Asks for the keycard in part 3, which is now the secret one.
        EventManager.OnKeyItemSpawnRequest.Dispatch(3, new(InventoryLootItemVO.ItemType.KEY_ITEM, "sslwRoomKeycard", 0));
        var crate = Assert.Single(Scenes.All<Crate>(), crate => crate._items.Exists(item => item.id == "sslwRoomKeycard"));
        // Place 4 in the list was not touched by the swap, so its part is the one that follows the
        // secret part and its spawner is where the crate has to stand.
        Assert.Equal(Scenes.Find(layout.levelPartsData[4].id)!.GetBelow<KeyItemSpawner>()!.Transform.Position, crate.Transform.Position);
    }

    [Fact]
    public void Nobody_sees_into_a_secret_part_before_its_wall_is_broken()
    {
        LevelStage.Prepare("Level0");
        // Two secret parts are needed, so that opening one can be told from opening both.
        LevelStage.Build(Catalogs.ReadLayouts("Level0").combinations.First(layout => layout.levelPartsData.Count(part => part.id.Contains("Secret")) == 2));
        var shapes = Scenes.All<SecretLevelPart>().ConvertAll(part => part.Object.GetBelow<LevelShape>()!);
        Assert.Equal([true, true], shapes.Select(shape => shape.IsRoofed));
        Scenes.First<DestructibleWall>()!.Break(Vector3.UnitZ);
        // Exactly one roof is left: breaking a wall uncovers its own part and not the other.
        Assert.Single(shapes, shape => shape.IsRoofed);
    }
}
