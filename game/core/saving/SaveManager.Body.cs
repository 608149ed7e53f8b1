/*
 * Decides what can be recovered from a dead volunteer's body. SaveGameAfterGameOver calls the full
 * or the partial generator, before EnlistVolunteer replaces inventory, cash and upgrades. The
 * partial one looks up shares and limits for the difficulty, works out a chance for each of four
 * kinds of items, and takes a few at random from what Carried returns. As items are shared, a
 * changed amount also shows in the old inventory.
 */
using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>The items that are left on a dead volunteer's body. They are the same objects as in his inventory.</summary>
public static partial class SaveManager
{
    private const int MIN_CASH = 2;
    private static readonly string[] GRANTED = ["RANGED/GADGET", "MELEE", "CONSUMABLES", "AMMO"];
    /// <summary>
    /// Both name lists follow the order of the chances in RecoveryChances and serve only its log
    /// lines, by index.
    /// </summary>
    private static readonly string[] PROBABILITIES = ["rangedsGadgetsProbability", "meleeWeaponsProbability", "consumablesProbability", "ammoProbability"];

    /// <summary>
    /// The cash and ammo values are shares from 0 to 1, Bonus is added to each chance, and Upgrades
    /// and Weapons are upper limits of pieces.
    /// </summary>
    private readonly record struct Recovery(float MinCash, float MaxCash, float MinAmmo, float MaxAmmo, float Bonus, int Upgrades, int Weapons);

    /// <summary>
    /// Difficulties not named fall to the last case, the most generous. On MEDIUM, 100 cash leave
    /// 40 to 60.
    /// </summary>
    private static Recovery RecoveryRules => GameData.Difficulty switch
    {
        GameData.DifficultyLevel.MEDIUM => new(0.4f, 0.6f, 0.5f, 0.7f, 0.4f, 7, 2),
        GameData.DifficultyLevel.HARD => new(0.3f, 0.4f, 0.4f, 0.55f, 0.25f, 5, 1),
        GameData.DifficultyLevel.NIGHTMARE or GameData.DifficultyLevel.NEW_GAME_PLUS or GameData.DifficultyLevel.IRON_MAN => new(0.15f, 0.2f, 0.35f, 0.45f, 0.15f, 3, 1),
        _ => new(0.7f, 0.85f, 0.65f, 0.85f, 0.6f, 10, 2),
    };

    /// <summary>Masks, lamps and radios are never left on a body.</summary>
    private static bool NonRecoverableGadget(InventoryLootItemVO vo) =>
        vo.id is "SpecialGasMaskGadget" or "FlashlightDroneGadget" or "PortableRadio0Gadget" or "PortableRadio1Gadget" or "PortableRadio2Gadget";

    /// <summary>
    /// The list is new and can be shuffled freely, while its items are still those of the
    /// inventory.
    /// </summary>
    private static List<InventoryLootItemVO> Carried(params ItemType[] types) =>
        GameData.SaveGameData.inventoryItems.FindAll(item => types.Contains(item.itemType) && !NonRecoverableGadget(item));

    internal static List<InventoryLootItemVO> GenerateFullPreviousDeadBodyStuff()
    {
        List<InventoryLootItemVO> stuff = [];
        if (GameData.SaveGameData.cash >= MIN_CASH)
            stuff.Add(new(ItemType.LOOTABLE_CASH, "LootableCash", GameData.SaveGameData.cash));
        stuff.AddRange(Carried(ItemType.SHOOTING_WEAPON, ItemType.GADGET));
        stuff.AddRange(Carried(ItemType.MELEE_WEAPON));
        stuff.AddRange(Carried(ItemType.CONSUMABLE));
        stuff.AddRange(Carried(ItemType.AMMO));
        stuff.AddRange(GameData.SaveGameData.upgradedStats);
        return stuff;
    }

    internal static List<InventoryLootItemVO> GeneratePartialPreviousDeadBodyStuff()
    {
        var rules = RecoveryRules;
        List<InventoryLootItemVO> stuff = [];
        if (GameData.SaveGameData.cash >= MIN_CASH)
        {
            // Rounded up, so that even the smallest case leaves something: 2 cash at a share of
            // 0.15 give 0.3, hence 1.
            int cash = (int)MathF.Ceiling(Rng.Range(rules.MinCash, rules.MaxCash) * GameData.SaveGameData.cash);
            Log.Info($"recover {cash}$");
            stuff.Add(new(ItemType.LOOTABLE_CASH, "LootableCash", cash));
        }

        float[] chances = RecoveryChances(rules.Bonus);
        // Shooting weapons and gadgets share one draw and one limit.
        foreach (var item in Drawn(chances[0], ItemType.SHOOTING_WEAPON, ItemType.GADGET).Take(rules.Weapons))
        {
            if (item.itemType == ItemType.GADGET)
                item.amount = 1;
            stuff.Add(item);
        }
        stuff.AddRange(Drawn(chances[1], ItemType.MELEE_WEAPON).Take(1));
        stuff.AddRange(Drawn(chances[2], ItemType.CONSUMABLE).Take(1));
        foreach (var item in Drawn(chances[3], ItemType.AMMO).Take(1))
        {
            // Rounded up as well: a share of 0.5 leaves 10 of 20.
            item.amount = (int)MathF.Ceiling(Rng.Range(rules.MinAmmo, rules.MaxAmmo) * item.amount);
            stuff.Add(item);
        }
        // Reorders the run's own list, which EnlistVolunteer then replaces.
        Misc.Shuffle(GameData.SaveGameData.upgradedStats);
        stuff.AddRange(GameData.SaveGameData.upgradedStats.Take(rules.Upgrades));
        return stuff;
    }

    /// <summary>The chances of the four kinds of items. One kind, drawn at random, is certain.</summary>
    private static float[] RecoveryChances(float bonus)
    {
        var level = GameData.LevelData ?? new();
        float[] chances =
        [
            level.previousDeadBodyRangedsGadgetsProbability, level.previousDeadBodyMeleeWeaponsProbability,
            level.previousDeadBodyConsumablesProbability, level.previousDeadBodyAmmoProbability,
        ];
        int granted = Rng.Range(0, chances.Length);
        // Set before the bonus is added, so the cap at 1 swallows the bonus here; another chance
        // of 0.3 becomes 0.55 on HARD.
        chances[granted] = 1;
        Log.Info($"GRANTED PROB {GRANTED[granted]}");
        for (int i = 0; i < chances.Length; i++)
        {
            chances[i] = MathF.Min(1, chances[i] + bonus);
            Log.Info($"{PROBABILITIES[i]} {chances[i]}");
        }
        return chances;
    }

    /// <summary>The carried items of these types in random order, or none if the draw fails.</summary>
    private static List<InventoryLootItemVO> Drawn(float chance, params ItemType[] types)
    {
        var items = Carried(types);
        // Shuffled before the draw, even if that fails; keep this order for seeded runs.
        Misc.Shuffle(items);
        return Rng.Value < chance ? items : [];
    }
}
