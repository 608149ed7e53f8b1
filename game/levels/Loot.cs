using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// What all levels do with the loot of their data: vary it, draw from it, and put it into containers.
internal static class Loot
{
    private const int SECOND_WEAPON_CASH = 200;
    private const float ENOUGH_LOADS = 1.5f, LAST_LOAD = 0.25f;        // of what one begins with

    /// By up to a tenth.
    internal static int Vary(int value) => value + (int)Rng.Range(-0.1f * value, 0.1f * value);

    /// The level's own rows stay as they are.
    internal static List<InventoryLootItemVO> Copy(List<InventoryLootItemVO> rows, Func<InventoryLootItemVO, int> ammo) => rows.ConvertAll(row =>
        new InventoryLootItemVO(row.itemTypeString, row.id, row.itemTypeString switch
        {
            "AMMO" => ammo(row),
            "LOOTABLE_CASH" => Vary(row.amount),
            _ => row.amount,
        }, row.rarity));

    /// Rounds and gadgets of a kind lie together, and money.
    internal static void Stack(List<InventoryLootItemVO> items, InventoryLootItemVO item)
    {
        if (item.itemType is ITEM_TYPE.AMMO or ITEM_TYPE.GADGET or ITEM_TYPE.LOOTABLE_CASH && items.Find(other => other.itemType == item.itemType && other.id == item.id) is { } held)
            held.amount += item.amount;
        else
            items.Add(item);
    }

    /// For whoever opens it: in place of what he has plenty of lies something else, rounds for which he has no gun become fewer ones for his own, and a gun comes with something to fire.
    /// <param name="isFixed">Nobody goes into a boss's room without the supplies that lie before it.</param>
    internal static List<InventoryLootItemVO> Suit(List<InventoryLootItemVO> found, bool isReward, bool isFixed)
    {
        var carried = GunsIn(Inventory.Instance.inventoryItems);
        if (!isFixed && found.RemoveAll(item => Inventory.Instance.IsDuplicate(item) || IsPlenty(item, carried) || isReward && IsWeaker(item)) > 0)
            found.Add(DrawOther(isReward ? GameData.levelData.prizes.FindAll(row => !IsWeaker(row)) : GameData.levelData.cratesLoots));
        var lying = GunsIn(found);
        List<InventoryLootItemVO> suited = [];
        foreach (var item in found)
            Stack(suited, item.itemType == ITEM_TYPE.AMMO && carried.Count > 0 && !carried.Concat(lying).Any(gun => gun.ammoType == item.id) ? Exchange(item, carried[0]) : item);
        if (!GameData.HasModifier("AmmoScarcity"))
            Refill(suited, carried);
        foreach (var gun in lying)
            if (Inventory.Instance.GetAmmo(gun.id) == 0 && !suited.Exists(item => item.id == gun.ammoType))
                suited.Add(new(ITEM_TYPE.AMMO, gun.ammoType, gun.averageInitialAmmo / 2));
        return suited;
    }

    /// Nobody who searches runs dry.
    private static void Refill(List<InventoryLootItemVO> suited, List<WeaponVO> guns)
    {
        if (guns.Count > 0 && Loads(guns) < LAST_LOAD && !suited.Exists(item => item.itemType == ITEM_TYPE.AMMO))
            suited.Add(new(ITEM_TYPE.AMMO, guns[0].ammoType, 0));
        foreach (var gun in guns)
            if (Inventory.Instance.GetAmmo(gun.id) < gun.averageInitialAmmo / 2 && suited.Find(item => item.id == gun.ammoType) is { } rounds)
                rounds.amount = Math.Max(rounds.amount, gun.averageInitialAmmo / 2);
    }

    /// He has what would make him whole, or rounds for a while.
    private static bool IsPlenty(InventoryLootItemVO item, List<WeaponVO> guns)
    {
        var (player, bag) = (PlayerMain.Instance, Inventory.Instance);
        return item.itemType == ITEM_TYPE.AMMO && Loads(guns) >= ENOUGH_LOADS
            || Consumables.LifeOf(item) > 0 && Mends(Consumables.LifeOf, player.maxHealth - player.life)
            || Consumables.ArmorOf(item) > 0 && Mends(Consumables.ArmorOf, player.maxArmor - player.armor);

        bool Mends(Func<InventoryLootItemVO, int> worth, int lost) => bag.inventoryItems.Sum(worth) is > 0 and var carried && carried >= lost + Reserve;
    }

    /// A blade, or a gun for the same rounds, that does no more than one he has.
    private static bool IsWeaker(InventoryLootItemVO item) => GameData.GetWeaponData(item.id) is { } weapon && Inventory.Instance.inventoryItems.Exists(other =>
        GameData.GetWeaponData(other.id) is { } held && held.ammoType == weapon.ammoType && held.damagePerSecond >= weapon.damagePerSecond);

    /// On hard a single fight may take all that one has.
    private static int Reserve => GameData.difficulty >= GameData.DIFFICULTIES.HARD ? 50 : 0;

    private static float Loads(List<WeaponVO> guns) => guns.DistinctBy(gun => gun.ammoType).Sum(gun => (float)Inventory.Instance.GetAmmo(gun.id) / gun.averageInitialAmmo);

    /// A gun, a blade or a toy that he hasn't got and has room for, and that lies nowhere else; or a little money.
    private static InventoryLootItemVO DrawOther(List<InventoryLootItemVO> rows)
    {
        var others = Copy(rows, row => row.amount);
        others.ForEach(row => row.ParseType());
        var money = others.FindAll(row => row.itemType == ITEM_TYPE.LOOTABLE_CASH).MinBy(row => row.amount);
        var lying = Inventory.Instance.inventoryItems.Concat(Scenes.All<AbstractLootable>(inactive: true).SelectMany(lootable => lootable.items)).Select(item => item.id).ToHashSet();
        others.RemoveAll(row => row.itemType is ITEM_TYPE.AMMO or ITEM_TYPE.CONSUMABLE || (Inventory.IsHeld(row) ? lying.Contains(row.id) || !Inventory.Instance.Takes(row) : row != money));
        FilterByRarity(others);
        return others.Count > 0 ? Rng.Pick(others) : new(ITEM_TYPE.LOOTABLE_CASH, "LootableCash", SECOND_WEAPON_CASH);
    }

    private static List<WeaponVO> GunsIn(List<InventoryLootItemVO> items) =>
        [.. items.Where(item => item.itemType == ITEM_TYPE.SHOOTING_WEAPON).Select(item => GameData.GetWeaponData(item.id)).OfType<WeaponVO>()];

    /// Of what is worth more there are fewer, but never two for whoever has searched a locker.
    private static InventoryLootItemVO Exchange(InventoryLootItemVO rounds, WeaponVO gun)
    {
        const int HANDFUL = 7;      // so many of them are what one begins with
        float worth = (float)GameData.GetAmmoData(gun.ammoType)!.limit / GameData.GetAmmoData(rounds.id)!.limit;
        return new(ITEM_TYPE.AMMO, gun.ammoType, Math.Max(Misc.Ceiling(rounds.amount * Math.Min(1, worth) / 3), gun.averageInitialAmmo / HANDFUL));
    }

    internal static void FilterByRarity(List<InventoryLootItemVO> rows) => rows.RemoveAll(row => Rng.Value <= row.rarity);

    /// One row or more for each, from the front of the list, but fewer than `limit`. Containers that stay empty go.
    internal static void Distribute(List<InventoryLootItemVO> rows, IEnumerable<AbstractLootable> containers, int limit)
    {
        foreach (var container in containers)
        {
            for (int count = rows.Count == 0 ? 0 : Rng.Range(1, Math.Min(rows.Count + 1, limit)); count > 0; count--)
            {
                container.Fill(rows[0], fromJson: true);
                rows.RemoveAt(0);
            }
            if (container.empty)
                container.Object.Destroy();
        }
    }
}
