using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>What all levels do with the loot of their data: vary it, draw from it, and put it into containers.</summary>
internal static class Loot
{
    private const int SECOND_WEAPON_CASH = 200;
    private const float ENOUGH_LOADS = 1.5f, LAST_LOAD = 0.25f;        // in units of a gun's initial ammunition

    /// <summary>Changes an amount at random by up to a tenth.</summary>
    internal static int Vary(int value) => value + (int)Rng.Range(-0.1f * value, 0.1f * value);

    /// <summary>The level's own rows stay as they are.</summary>
    internal static List<InventoryLootItemVO> Copy(List<InventoryLootItemVO> rows, Func<InventoryLootItemVO, int> ammo) => rows.ConvertAll(row =>
        new InventoryLootItemVO(row.itemTypeString, row.id, row.itemTypeString switch
        {
            "AMMO" => ammo(row),
            "LOOTABLE_CASH" => Vary(row.amount),
            _ => row.amount,
        }, row.rarity));

    /// <summary>Rounds and gadgets of a kind lie together, and money.</summary>
    internal static void Stack(List<InventoryLootItemVO> items, InventoryLootItemVO item)
    {
        if (item.itemType is ItemType.AMMO or ItemType.GADGET or ItemType.LOOTABLE_CASH && items.Find(other => other.itemType == item.itemType && other.id == item.id) is { } held)
            held.amount += item.amount;
        else
            items.Add(item);
    }

    /// <summary>Adapts what lies in a container to the player who opens it: items that he has plenty of are replaced, rounds for guns that he doesn't own become rounds for his own, and guns come with rounds.</summary>
    /// <param name="isFixed">Nothing is replaced: for supplies that were placed by hand, such as those before a boss.</param>
    internal static List<InventoryLootItemVO> Suit(List<InventoryLootItemVO> found, bool isReward, bool isFixed)
    {
        var carried = GunsIn(Inventory.Instance.InventoryItems);
        if (!isFixed && found.RemoveAll(item => Inventory.Instance.IsDuplicate(item) || IsPlenty(item, carried) || isReward && IsWeaker(item)) > 0)
            found.Add(DrawOther(isReward ? GameData.LevelData.prizes.FindAll(row => !IsWeaker(row)) : GameData.LevelData.cratesLoots));
        var lying = GunsIn(found);
        List<InventoryLootItemVO> suited = [];
        foreach (var item in found)
            Stack(suited, item.itemType == ItemType.AMMO && carried.Count > 0 && !carried.Concat(lying).Any(gun => gun.ammoType == item.id) ? Exchange(item, carried[0]) : item);
        if (!GameData.HasModifier("AmmoScarcity"))
            Refill(suited, carried);
        foreach (var gun in lying)
            if (Inventory.Instance.GetAmmo(gun.id) == 0 && !suited.Exists(item => item.id == gun.ammoType))
                suited.Add(new(ItemType.AMMO, gun.ammoType, gun.averageInitialAmmo / 2));
        return suited;
    }

    /// <summary>Adds rounds if the player has almost none left.</summary>
    private static void Refill(List<InventoryLootItemVO> suited, List<WeaponVO> guns)
    {
        if (guns.Count > 0 && Loads(guns) < LAST_LOAD && !suited.Exists(item => item.itemType == ItemType.AMMO))
            suited.Add(new(ItemType.AMMO, guns[0].ammoType, 0));
        foreach (var gun in guns)
            if (Inventory.Instance.GetAmmo(gun.id) < gun.averageInitialAmmo / 2 && suited.Find(item => item.id == gun.ammoType) is { } rounds)
                rounds.amount = Math.Max(rounds.amount, gun.averageInitialAmmo / 2);
    }

    /// <summary>Whether the player has no need of an item: enough medicine to heal himself, or enough rounds.</summary>
    private static bool IsPlenty(InventoryLootItemVO item, List<WeaponVO> guns)
    {
        var (player, bag) = (PlayerMain.Instance, Inventory.Instance);
        return item.itemType == ItemType.AMMO && Loads(guns) >= ENOUGH_LOADS
            || Consumables.LifeOf(item) > 0 && Mends(Consumables.LifeOf, player.MaxHealth - player.Life)
            || Consumables.ArmorOf(item) > 0 && Mends(Consumables.ArmorOf, player.MaxArmor - player.Armor);

        bool Mends(Func<InventoryLootItemVO, int> worth, int lost) => bag.InventoryItems.Sum(worth) is > 0 and var carried && carried >= lost + Reserve;
    }

    /// <summary>A melee weapon, or a gun for the same rounds, that is no better than one that the player has.</summary>
    private static bool IsWeaker(InventoryLootItemVO item) => GameData.GetWeaponData(item.id) is { } weapon && Inventory.Instance.InventoryItems.Exists(other =>
        GameData.GetWeaponData(other.id) is { } held && held.ammoType == weapon.ammoType && held.DamagePerSecond >= weapon.DamagePerSecond);

    /// <summary>On hard and above, one kit in the bag is plenty.</summary>
    private static int Reserve => GameData.Difficulty >= GameData.DifficultyLevel.HARD ? 0 : 25;

    private static float Loads(List<WeaponVO> guns) => guns.DistinctBy(gun => gun.ammoType).Sum(gun => (float)Inventory.Instance.GetAmmo(gun.id) / gun.averageInitialAmmo);

    /// <summary>A weapon or gadget that the player doesn't own and has room for, and that no other container holds; otherwise a little cash.</summary>
    private static InventoryLootItemVO DrawOther(List<InventoryLootItemVO> rows)
    {
        var others = Copy(rows, row => row.amount);
        others.ForEach(row => row.ParseType());
        var money = others.FindAll(row => row.itemType == ItemType.LOOTABLE_CASH).MinBy(row => row.amount);
        var lying = Inventory.Instance.InventoryItems.Concat(Scenes.All<AbstractLootable>(inactive: true).SelectMany(lootable => lootable._items)).Select(item => item.id).ToHashSet();
        others.RemoveAll(row => row.itemType is ItemType.AMMO or ItemType.CONSUMABLE || (Inventory.IsHeld(row) ? lying.Contains(row.id) || !Inventory.Instance.Takes(row) : row != money));
        FilterByRarity(others);
        return others.Count > 0 ? Rng.Pick(others) : new(ItemType.LOOTABLE_CASH, "LootableCash", SECOND_WEAPON_CASH);
    }

    private static List<WeaponVO> GunsIn(List<InventoryLootItemVO> items) =>
        [.. items.Where(item => item.itemType == ItemType.SHOOTING_WEAPON).Select(item => GameData.GetWeaponData(item.id)).OfType<WeaponVO>()];

    /// <summary>Changes rounds into those of another gun: fewer if they are worth more, but at least a handful.</summary>
    private static InventoryLootItemVO Exchange(InventoryLootItemVO rounds, WeaponVO gun)
    {
        const int HANDFUL = 7;      // a handful is the initial ammunition divided by this
        float worth = (float)GameData.GetAmmoData(gun.ammoType)!.limit / GameData.GetAmmoData(rounds.id)!.limit;
        return new(ItemType.AMMO, gun.ammoType, Math.Max(Misc.Ceiling(rounds.amount * Math.Min(1, worth) / 3), gun.averageInitialAmmo / HANDFUL));
    }

    internal static void FilterByRarity(List<InventoryLootItemVO> rows) => rows.RemoveAll(row => Rng.Value <= row.rarity);

    /// <summary>Gives each container one or more rows from the front of the list, fewer than `limit`. Containers that get nothing are removed.</summary>
    internal static void Distribute(List<InventoryLootItemVO> rows, IEnumerable<AbstractLootable> containers, int limit)
    {
        foreach (var container in containers)
        {
            for (int count = rows.Count == 0 ? 0 : Rng.Range(1, Math.Min(rows.Count + 1, limit)); count > 0; count--)
            {
                container.Fill(rows[0], fromJson: true);
                rows.RemoveAt(0);
            }
            if (container.Empty)
                container.Object.Destroy();
        }
    }
}
