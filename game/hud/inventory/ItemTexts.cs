/*
 * Builds the texts that lists and descriptions show for carried items, loot and shop offers. An
 * item goes through Record, which picks the catalog by item type, and the name found there is then
 * dressed with amount, ammunition or marks. Description goes further and adds stats for weapons,
 * with the equipped weapon for comparison. Nothing is stored here: each text is built anew from
 * GameData and Inventory, so callers must ask again after a change.
 */
namespace Drossen;

/// <summary>What the lists write about a carried item.</summary>
internal static class ItemTexts
{
    /// <summary>In a row whose thing is gone.</summary>
    internal const string NOTHING = "—";

    private static Locale Texts => GameData.Locale;
    private static SaveGameDataVO Saved => GameData.SaveGameData;

    /// <summary>None for what is never carried, and for an id that no catalog knows.</summary>
    internal static CatalogRecord? Record(InventoryLootItemVO item) => item.itemType switch
    {
        InventoryLootItemVO.ItemType.SHOOTING_WEAPON or InventoryLootItemVO.ItemType.MELEE_WEAPON => GameData.GetWeaponData(item.id),
        InventoryLootItemVO.ItemType.CONSUMABLE => GameData.GetConsumableData(item.id),
        InventoryLootItemVO.ItemType.GADGET => GameData.GetGadgetData(item.id),
        InventoryLootItemVO.ItemType.AMMO => GameData.GetAmmoData(item.id),
        InventoryLootItemVO.ItemType.KEY_ITEM => GameData.GetKeyItemData(item.id),
        _ => null,
    };

    /// <summary>
    /// Falls back to the bare id, so a row still has some text when Record finds nothing.
    /// </summary>
    private static string Name(InventoryLootItemVO item) => Record(item)?.Name ?? item.id;

    /// <summary>
    /// Cash and upgraded stats have no record, so their names come from the locale instead. Only
    /// gadgets, ammunition and cash show an amount; a consumable shows its name alone, whatever its
    /// amount.
    /// </summary>
    internal static string InContainer(InventoryLootItemVO item) => item.itemType switch
    {
        InventoryLootItemVO.ItemType.GADGET or InventoryLootItemVO.ItemType.AMMO => $"{Name(item)} ({item.amount})",
        InventoryLootItemVO.ItemType.LOOTABLE_CASH => $"{Texts.lootableCash} ({item.amount})",
        InventoryLootItemVO.ItemType.LOOTABLE_UPGRADED_STAT => Locale.Find(Texts.upgradesOnly, item.id).name,
        _ => Name(item),
    };

    /// <summary>
    /// Weapons and gadgets can be marked as equipped, the rest as taking no room. A gadget with
    /// amount 3 reads as name, 3 and then the mark.
    /// </summary>
    internal static string InInventory(InventoryLootItemVO item) => item.itemType switch
    {
        InventoryLootItemVO.ItemType.SHOOTING_WEAPON => WithAmmo(Name(item), item.id) + Mark(item, Saved.equippedShootingWeapon),
        InventoryLootItemVO.ItemType.MELEE_WEAPON => Name(item) + Mark(item, Saved.equippedMeleeWeapon),
        InventoryLootItemVO.ItemType.GADGET => $"{Name(item)} {item.amount}{Mark(item, Saved.equippedGadget)}",
        InventoryLootItemVO.ItemType.AMMO => $"{Name(item)} {item.amount}{MarkFree(item)}",
        _ => Name(item) + MarkFree(item),
    };

    /// <summary>Marks items that need no slot, so that the count of slots can be understood.</summary>
    private static string MarkFree(InventoryLootItemVO item) => Inventory.Instance.TakesPlace(item) ? "" : $" ({Texts.takesNoRoom})";

    /// <summary>
    /// Compares ids, not objects, so two carried items with the same id are both marked. With
    /// nothing equipped the left side is null and matches no real id.
    /// </summary>
    private static string Mark(InventoryLootItemVO item, InventoryLootItemVO? equipped) => equipped?.id == item.id ? $" ({Texts.equipped})" : "";

    /// <summary>Title and body.</summary>
    internal static string Description(InventoryLootItemVO item)
    {
        // Cash, upgraded stats and unknown ids have no record and so no description.
        if (Record(item) is not { } record)
            return "";
        // For what is no weapon this is the whole text. Ammunition gets a last line when no gun in
        // the inventory fires it.
        if (record is not WeaponVO weapon)
            return $"{record.Name}\n{record.Description}{(record is AmmoVO && !Inventory.Instance.FiresAny(record.id) ? "\n" + Texts.noGunForIt : "")}";
        // Decides both which equipped weapon is compared and which list of stats follows, so that
        // a melee weapon is measured against a melee weapon.
        bool isMelee = weapon.weaponType == "melee";
        // MathF.Round takes halves to the even neighbour: 12.5 is shown as 12, and 13.5 as 14.
        List<string> stats = [Stat(Texts.damagePerSecondLabel, MathF.Round(weapon.DamagePerSecond))];
        // The comparison is left out when nothing of that kind is equipped, when it is the same
        // weapon, or when its id has no weapon data.
        if ((isMelee ? Saved.equippedMeleeWeapon : Saved.equippedShootingWeapon) is { } equipped && equipped.id != weapon.id && GameData.GetWeaponData(equipped.id) is { } other)
            stats.Add(Stat(Texts.equipped, MathF.Round(other.DamagePerSecond)));
        if (GameData.HasModifier("WeaponsStats"))
            stats.AddRange(isMelee ? MeleeStats(weapon) : ShootingStats(weapon));
        return $"{WithAmmo(weapon.Name, weapon.id)}\n{string.Join(" | ", stats)}\n{weapon.Description}";
    }

    /// <summary>What a station sells, with how much of it there is.</summary>
    internal static string Offer(UpgradeVO offer) => offer.upgradeType switch
    {
        "SHOOTING_WEAPON" => WithAmmo(offer.Name, offer.id, $" {Inventory.Instance.GetAmmo(offer.id)}"),
        "AMMO" => $"{offer.Name} ({offer.amount})",
        _ when offer.category != nameof(UpgradesItem.UpgradeCategory.STAT) => offer.Name,
        nameof(PlayerStats.Stat.INVENTORY_SLOT) => $"{offer.Name} (+{offer.value})",
        nameof(PlayerStats.Stat.CRITICAL_CHANCE) => $"{offer.Name} (+{offer.value}%)",
        _ => $"{offer.Name} (+{offer.value * 100:0}%)",
    };

    /// <summary>
    /// Cash comes first, then the price: with 40 in hand and a price of 250 the brackets hold ¢40 /
    /// ¢250.
    /// </summary>
    internal static string TooDear(int price) => $"{Texts.insufficientFunds.ToUpperInvariant()} (¢{Saved.cash} / ¢{price})";

    /// <summary>A shooting weapon with the name of what it fires.</summary>
    /// <param name="carried">Whoever buys one should know that he has nothing to load it with.</param>
    internal static string WithAmmo(string name, string weaponId, string carried = "") =>
        GameData.GetWeaponData(weaponId) is { } weapon && GameData.GetAmmoData(weapon.ammoType) is { } ammo ? $"{name} ({ammo.Name.ToUpperInvariant()}{carried})" : name;

    /// <summary>
    /// The randomness is listed only when it isn't 0; the other stats are always there.
    /// </summary>
    private static string[] ShootingStats(WeaponVO weapon) =>
    [
        Stat(Texts.damageDealtLabel, weapon.damageDealt),
        Stat(Texts.rateOfFireLabel, weapon.ShotsPerMinute),
        Stat(Texts.bulletForceLabel, weapon.bulletForce),
        .. weapon.maxShootingRandomness != 0 ? [Stat(Texts.maxShootingRandomnessLabel, weapon.maxShootingRandomness)] : Array.Empty<string>(),
        Stat(Texts.clipSizeLabel, weapon.clipSize),
        Stat(Texts.reloadTimeLabel, weapon.reloadTime) + "s",
    ];

    /// <summary>
    /// The hit force goes under the same label as the bullet force of guns. The range is divided by
    /// 3.3 and keeps at most two decimals: 6.6 gives 2m, 5 gives 1.52m.
    /// </summary>
    private static string[] MeleeStats(WeaponVO weapon) =>
    [
        Stat(Texts.damageDealtLabel, weapon.damageDealt),
        Stat(Texts.bulletForceLabel, weapon.hitForce),
        Stat(Texts.swingDurationLabel, weapon.swingDuration) + "s",
        $"{Texts.rangeLabel.ToUpperInvariant()} {weapon.range / 3.3f:0.##}m",
    ];

    /// <summary>
    /// Prints the value as it is, so callers round it first or append a unit themselves.
    /// </summary>
    private static string Stat(string label, float value) => $"{label.ToUpperInvariant()} {value}";
}
