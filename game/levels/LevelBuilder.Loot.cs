/*
 * Fills the containers of a level and thins out its pick-up items. Prizes, crate loot and secret
 * loot go the same way: rows are copied from the level data with adjusted amounts, shuffled, and
 * handed to Loot.Distribute. GenerateLoot, GenerateSecretLoot and SpacePickableItems are the entry
 * points, called by BuildLevel once _addedParts and _startPart are set.
 */
using static Drossen.InventoryLootItemVO;

namespace Drossen;

public sealed partial class LevelBuilder
{
    private const int MAX_LOOT_PER_CRATE = 4, MAX_SECRET_LOOT_PER_CRATE = 2;        // exclusive
    private const int MAX_SHOOTING_WEAPONS_SPAWNS_PER_LEVEL = 5, MAX_GADGETS_SPAWNS_PER_LEVEL = 3;
    private const float MINIMUM_DISTANCE_BETWEEN_PICKABLE_ITEMS = 200;

    private void GenerateLoot()
    {
        bool hasPrizes = GameData.LevelData.prizes.Count > 0;
        // Comes before the crates are gathered, because it marks further crates as prized, which
        // the filter below must leave out.
        if (hasPrizes)
            GeneratePrizes();
        var crates = AllInMisc<Crate>(_addedParts);
        // In a level without prizes, prized crates are filled like the others.
        crates.RemoveAll(crate => crate.Persistent || crate.Secret || hasPrizes && crate.Prized);
        Misc.Shuffle(crates);
        var loots = Loot.Copy(GameData.LevelData.cratesLoots, GameData.HasModifier("AmmoScarcity") ? ScarcityAmount : AmmoAmount);
        Misc.Shuffle(loots);
        Loot.FilterByRarity(loots);
        if (!GameData.LevelData.ignoreLimitShootingWeaponsAndGadgets)
        {
            // The rows were shuffled above, so chance decides which weapons and gadgets survive
            // the limits.
            Limit(loots, row => row.itemTypeString == "SHOOTING_WEAPON", MAX_SHOOTING_WEAPONS_SPAWNS_PER_LEVEL);
            Limit(loots, row => row.itemTypeString == "GADGET" && !row.id.Contains("PortableRadio"), MAX_GADGETS_SPAWNS_PER_LEVEL);
        }
        Loot.Distribute(loots, crates, MAX_LOOT_PER_CRATE);
        // Must follow Distribute, since bandages go only into crates that already hold something.
        if (GameData.HasModifier("Bleeding"))
            GenerateBandages(crates);
    }

    /// <summary>Fills the containers marked as `prized`. No prize comes twice until all have been used.</summary>
    private void GeneratePrizes()
    {
        PrizeDeadEnds();
        List<InventoryLootItemVO> prizes = [];
        foreach (var lootable in AllInMisc<AbstractLootable>(_addedParts).Where(lootable => lootable.Prized))
        {
            // A new shuffled set is made only when the last one is used up: with 3 prizes and 5
            // containers, the fourth container starts the second set.
            if (prizes.Count == 0)
                Misc.Shuffle(prizes = Loot.Copy(GameData.LevelData.prizes, AmmoAmount));
            Loot.Distribute(prizes, [lootable], limit: 2);
        }
    }

    /// <summary>Marks one crate in each dead end as `prized`.</summary>
    private void PrizeDeadEnds()
    {
        // Takes the first crate that isn't secret, and leaves the part alone if it has none or one
        // of them is prized already.
        foreach (var part in _addedParts.Where(part => part.IsDeadEnd && part != _startPart))
            if (AllInMisc<Crate>([part]).FindAll(crate => !crate.Secret) is [var first, ..] crates && !crates.Exists(crate => crate.Prized))
                first._prized = true;
    }

    /// <summary>Also finds inactive objects.</summary>
    private static List<T> AllInMisc<T>(IEnumerable<LevelPart> parts) where T : class =>
        [.. parts.SelectMany(part => part.Object.Child("Misc")?.AllBelow<T>(inactive: true) ?? [])];

    /// <summary>
    /// Keeps the first matching rows in list order and removes the rest. With a limit of 3 and 5
    /// matches, the last 2 go; rows that don't match are neither counted nor removed.
    /// </summary>
    private static void Limit(List<InventoryLootItemVO> rows, Predicate<InventoryLootItemVO> isMeant, int most)
    {
        int count = 0;
        rows.RemoveAll(row => isMeant(row) && ++count > most);
    }

    private static void GenerateBandages(List<Crate> crates)
    {
        // Upper bounds are exclusive: EASY gives 3 or 4 crates, MEDIUM 2 or 3, and difficulties
        // not named here 1.
        int count = GameData.SaveGameData.difficulty switch
        {
            GameData.DifficultyLevel.EASY => Rng.Range(3, 5),
            GameData.DifficultyLevel.MEDIUM => Rng.Range(2, 4),
            GameData.DifficultyLevel.HARD => 2,
            _ => 1,
        };
        // The crates come shuffled, so these are random ones; if fewer are filled, fewer get
        // bandages. Each gets 1 or 2.
        foreach (var crate in crates.Where(crate => !crate.Empty).Take(count))
            crate.Fill(new(ItemType.CONSUMABLE, "bandages", Rng.Range(1, 3)), fromJson: false);
    }

    private void GenerateSecretLoot()
    {
        if (GameData.LevelData.secretLoots.Count == 0 || !GameData.LevelData.hasSecretParts)
            return;
        var lootables = AllInMisc<AbstractLootable>(_addedParts.Where(part => part.Get<SecretLevelPart>() != null));
        lootables.RemoveAll(lootable => !lootable.Secret);
        Misc.Shuffle(lootables);
        var loots = Loot.Copy(GameData.LevelData.secretLoots, AmmoAmount);
        loots.RemoveAll(IsAlreadyFound);
        Misc.Shuffle(loots);
        // The later call wins the front: from a, Katana, b, dataDisk_1 the list becomes
        // dataDisk_1, Katana, a, b.
        MoveLastToFront(loots, "Katana");
        MoveLastToFront(loots, "dataDisk_");
        foreach (var row in loots)
            Log.Info($"secret loot: {row.id} - {row.itemTypeString}");
        Loot.FilterByRarity(loots);
        Loot.Distribute(loots, lootables, MAX_SECRET_LOOT_PER_CRATE);
    }

    /// <summary>
    /// Unlocked items are listed under the row's id with "Data" added, the same form in which
    /// LevelFlow.Archive stores a disk.
    /// </summary>
    private static bool IsAlreadyFound(InventoryLootItemVO row)
    {
        if (!GameData.IsItemUnlocked(row.id + "Data"))
            return false;
        Log.Info($"secret loot DataDiskAlreadyFound {row.id}, REMOVED");
        return true;
    }

    /// <summary>
    /// Moves one row at most, the last whose id contains the text; without a match the order stays.
    /// </summary>
    private static void MoveLastToFront(List<InventoryLootItemVO> rows, string id)
    {
        if (rows.FindLast(row => row.id.Contains(id)) is not { } found)
            return;
        rows.Remove(found);
        rows.Insert(0, found);
    }

    /// <summary>Removes documents that lie too close to another one.</summary>
    private void SpacePickableItems()
    {
        List<PickableItem> items = [];
        foreach (var part in _addedParts)
        {
            if (part.Object.Child("Misc")?.GetBelow<PickableItem>(inactive: true) is not { } item)
                continue;
            // Set for each item found, even one that is switched off below.
            item.LevelPartIndex = part.IndexInCombination;
            if (!GameData.IsItemUnlocked(item.ItemId))
            {
                // Items in mandatory parts and in the start part stay, and are not measured
                // against the others.
                if (!part.Mandatory && part != _startPart)
                    items.Add(item);
            }
            else if (!item.PersistentItem)
                item.Object.Active = false;
        }
        // Keeps the first item left and switches off those within range of it, then goes on with
        // the rest. With items at 0, 150 and 300 along a line, 150 goes but 300 stays, as it is
        // measured only against kept ones.
        while (items.Count > 0)
        {
            var kept = items[0];
            items.RemoveAt(0);
            foreach (var near in items.FindAll(item => Vector3.Distance(item.Transform.Position, kept.Transform.Position) <= MINIMUM_DISTANCE_BETWEEN_PICKABLE_ITEMS))
            {
                near.Object.Active = false;
                items.Remove(near);
            }
        }
    }

    /// <summary>
    /// Varies the amount first, then scales it: a varied 20 becomes 22 on HARD and 23 on NIGHTMARE
    /// or NEW_GAME_PLUS.
    /// </summary>
    internal static int AmmoAmount(InventoryLootItemVO row)
    {
        int amount = Loot.Vary(row.amount);
        return GameData.SaveGameData.difficulty switch
        {
            GameData.DifficultyLevel.HARD => (int)MathF.Round(amount * 1.1f),
            GameData.DifficultyLevel.NIGHTMARE or GameData.DifficultyLevel.NEW_GAME_PLUS => (int)MathF.Round(amount * 1.15f),
            _ => amount,
        };
    }

    /// <summary>
    /// Used in place of AmmoAmount, so difficulty plays no part here. 100 nails become 50, then
    /// shift by something between -5 and 7.5, cut towards zero; small amounts may therefore not
    /// shift at all.
    /// </summary>
    internal static int ScarcityAmount(InventoryLootItemVO row)
    {
        float factor = row.id switch
        {
            "shortBullets" or "nails" or "fuel" => 0.5f,
            "mediumBullets" or "energyCells" => 0.4f,
            "shotgunShells" => 0.3f,
            _ => 1,
        };
        int amount = (int)MathF.Round(row.amount * factor);
        return amount + (int)Rng.Range(-0.1f * amount, 0.15f * amount);
    }
}
