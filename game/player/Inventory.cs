using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>The items that the player carries. Equipping and dropping are in files of their own; `InventoryView` shows it.</summary>
public sealed partial class Inventory : Component
{
    public const int BASE_SLOTS = 8, MAX_EXTRA_SLOTS = 2;
    private const float LOST_AT_MOST = 0.25f, LOST_WITHOUT_PLACE = 0.5f, JUST_PUT_AWAY = 6;

    private static Inventory? _instance;
    private string _putAway = "";
    private Countdown _justPutAway;

    public static Inventory Instance => Single.Of(ref _instance, "UI/Inventory");

    /// <summary>The saved game's own list.</summary>
    public List<InventoryLootItemVO> InventoryItems { get; private set; } = [];

    public static int Capacity => BASE_SLOTS + PlayerStats.ExtraInventorySlots;

    /// <summary>The slots in use.</summary>
    public int Taken => InventoryItems.Count(TakesPlace);

    private static SaveGameDataVO Saved => GameData.SaveGameData;

    protected override void OnCreate()
    {
        Reset();
        ListenToHands();
        EventManager.OnDebugGetAmmo.Add(OnDebugGetAmmo);
        EventManager.OnDebugGetCash.Add(OnDebugGetCash);
    }

    /// <summary>After the saved game was replaced.</summary>
    public void Reset()
    {
        InventoryItems = Saved.inventoryItems;
        _itemsToDrop.Clear();
    }

    private InventoryLootItemVO? Find(string id)
    {
        foreach (var item in InventoryItems)
            if (item.id == id)
                return item;
        return null;
    }

    public bool ContainsItem(string itemId) => Find(itemId) != null;

    public void DestroyItem(string itemId)
    {
        if (Find(itemId) is { } item)
            InventoryItems.Remove(item);
    }

    /// <summary>The rounds carried for a weapon.</summary>
    public int GetAmmo(string weaponId) => GameData.GetWeaponData(weaponId) is { } weapon && Find(weapon.ammoType) is { } ammo ? ammo.amount : 0;

    public int GetGadgetAmount(string gadgetId) => Find(gadgetId)?.amount ?? 0;

    /// <summary>A share of the largest amount of rounds, for the equipped gun or another one; none while any gun has rounds.</summary>
    internal InventoryLootItemVO? FindMissingRounds(float share)
    {
        InventoryLootItemVO? rounds = null;
        foreach (var gun in InventoryItems)
        {
            if (gun.itemType != ItemType.SHOOTING_WEAPON || GameData.GetAmmoData(GameData.GetWeaponData(gun.id)?.ammoType ?? "") is not { } kind)
                continue;
            if (ContainsItem(kind.id))
                return null;
            int amount = (int)(kind.limit * share);
            if (amount > 0 && (rounds == null || gun.id == Saved.equippedShootingWeapon?.id))
                rounds = new(ItemType.AMMO, kind.id, amount);
        }
        return rounds;
    }

    internal bool FiresAny(string ammoType) => InventoryItems.Exists(item => GameData.GetWeaponData(item.id)?.ammoType == ammoType);

    public bool SpaceAvailable(InventoryLootItemVO item) => Stacks(item) && ContainsItem(item.id) || IsUsedAtOnce(item) || !TakesPlace(item) || TakenBeside(item) < Capacity;

    /// <summary>Cash and stat upgrades are used at once and never carried.</summary>
    internal static bool IsHeld(InventoryLootItemVO item) => item.itemType is not (ItemType.LOOTABLE_CASH or ItemType.LOOTABLE_UPGRADED_STAT);

    /// <summary>Whether the item can be taken now.</summary>
    internal bool Takes(InventoryLootItemVO item) => !IsHeld(item) || !IsDuplicate(item) && SpaceAvailable(item);

    /// <summary>Whether an item needs a slot. Key items don't, nor do rounds for a gun that the player carries.</summary>
    internal bool TakesPlace(InventoryLootItemVO item) => item.itemType != ItemType.KEY_ITEM && !(item.itemType == ItemType.AMMO && FiresAny(item.id));

    /// <summary>The slots in use once the player carries the item too: rounds that waited for such a gun give theirs up.</summary>
    private int TakenBeside(InventoryLootItemVO item) => RoundsOnlyFor(item) != null ? Taken - 1 : Taken;

    /// <summary>The carried rounds for a gun that no carried gun fires.</summary>
    private InventoryLootItemVO? RoundsOnlyFor(InventoryLootItemVO gun) =>
        gun.itemType == ItemType.SHOOTING_WEAPON && GameData.GetWeaponData(gun.id) is { } record && !FiresAny(record.ammoType) ? Find(record.ammoType) : null;

    private static bool Stacks(InventoryLootItemVO item) => item.itemType is ItemType.AMMO or ItemType.GADGET;

    private void Stack(InventoryLootItemVO item) => Loot.Stack(InventoryItems, item);

    /// <summary>Adds the item, or tells the player why it can't. Check the space with `SpaceAvailable` before.</summary>
    /// <param name="owner">The container that it is removed from.</param>
    /// <returns>A text for the player that tells what became of it, if he should know.</returns>
    public string? AddItem(AbstractLootable? owner, InventoryLootItemVO item)
    {
        CountAchievements(item);
        if (item.id.Contains("dataDisk_"))
            GameData.DataDiskFoundId = item.id;
        if (IsDuplicate(item))
        {
            RefuseDuplicate(item);
            return null;
        }
        string? place = TakeIn(item);
        if (owner != null && place != null)
            FloatingNotification.Say($"{ItemTexts.Record(item)?.Name}: {place}", PlayerMain.Instance.Object);
        owner?.WithdrawItem(item);
        return place;
    }

    private string? TakeIn(InventoryLootItemVO item)
    {
        switch (item.itemType)
        {
            case ItemType.LOOTABLE_CASH:
                Earnings.Collect(item.amount);
                return null;
            case ItemType.LOOTABLE_UPGRADED_STAT:
                PlayerStats.UpdateStat(Enum.Parse<PlayerStats.Stat>(item.lootableUpgradedStatType), item.lootableUpgradedStatValue);
                SaveManager.StoreUpgradedStat(item.id, item.lootableUpgradedStatType, item.lootableUpgradedStatValue);
                return null;
            case ItemType.AMMO:
                Stack(item);
                EventManager.OnAmmoCollectedOrDropped.Dispatch();
                return null;
            case ItemType.GADGET:
                bool isNew = !ContainsItem(item.id);
                Stack(item);
                EventManager.OnGadgetCollected.Dispatch();
                return IsWantedInHand(item) ? TakeInHand(Find(item.id)!, EquipGadget) : isNew ? PutAway(item) : null;
            case ItemType.CONSUMABLE when IsUsedAtOnce(item):
                int life = PlayerMain.Instance.Life;
                Consumables.EffectOf(item)!();
                return Consumables.ArmorOf(item) > 0 ? GameData.Locale.putOn : $"+{PlayerMain.Instance.Life - life}";
            case ItemType.KEY_ITEM:
                InventoryItems.Add(item);
                return Scenes.All<SwitchWithKeyItem>().Exists(locked => locked._keyItemId == item.id) ? GameData.Locale.lockOnMap : InBag;
            default:
                InventoryItems.Add(item);
                return IsWeapon(item) && EquippedLike(item) is not { id: not "" } ? TakeInHand(item, EquipWeapon) : PutAway(item);
        }
    }

    /// <summary>Whether armor or medicine is used directly instead of being carried: armor if little of it would be wasted; with a full inventory also medicine, and up to half may be wasted.</summary>
    private bool IsUsedAtOnce(InventoryLootItemVO item)
    {
        if (PlayerMain.Current is not { } player)
            return false;
        bool isFull = Taken >= Capacity;
        float used = 1 - (isFull ? LOST_WITHOUT_PLACE : LOST_AT_MOST);
        return Consumables.ArmorOf(item) is > 0 and var armor && (player.Armor == 0 || player.Armor + armor * used <= player.MaxArmor)
            || isFull && Consumables.LifeOf(item) is > 0 and var life && player.Life + life * used <= player.MaxHealth;
    }

    private string PutAway(InventoryLootItemVO item)
    {
        _putAway = item.id;
        _justPutAway.Start(JUST_PUT_AWAY);
        return InBag;
    }

    internal static string InBag => Controls.NameKeys($"{GameData.Locale.inventory} [Inventory]");

    private static void CountAchievements(InventoryLootItemVO item)
    {
        if (item.id == "Katana")
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Forged);
        else if (item.id == "RocketLauncher")
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_SeriousStuff);
        CollectionAchievements.CountFoundWeapon(item);
    }

    /// <summary>A second weapon of a kind, or a second detector, stays where it is.</summary>
    internal bool IsDuplicate(InventoryLootItemVO item) => (IsWeapon(item) || item.id == "DetectorGadget") && ContainsItem(item.id);

    private static bool IsWeapon(InventoryLootItemVO item) => item.itemType is ItemType.SHOOTING_WEAPON or ItemType.MELEE_WEAPON;

    private static void RefuseDuplicate(InventoryLootItemVO item) =>
        EventManager.OnHintRequest.Dispatch(IsWeapon(item)
            ? GameData.Locale.dupeWeaponPickup.Replace("[WEAPON]", GameData.GetWeaponData(item.id)?.Name)
            : GameData.Locale.dupeDetectorAdd.Replace("[DETECTOR]", GameData.GetGadgetData(item.id)?.Name));

    /// <summary>The item that the player probably wants next: one that was put away a moment ago, otherwise another loaded gun.</summary>
    internal InventoryLootItemVO? Suggested => (_justPutAway.IsRunning ? Find(_putAway) : null) ?? LoadedGun;

    internal static bool CanUse(InventoryLootItemVO item) => item.itemType switch
    {
        ItemType.CONSUMABLE => Consumables.EffectOf(item) != null,
        ItemType.AMMO or ItemType.KEY_ITEM => false,
        _ => true,
    };

    /// <summary>Equips a weapon or gadget, unequips the gadget that is in use, or uses up a consumable.</summary>
    internal void Use(InventoryLootItemVO item)
    {
        switch (item.itemType)
        {
            case ItemType.SHOOTING_WEAPON or ItemType.MELEE_WEAPON: EquipWeapon(item); break;
            case ItemType.CONSUMABLE: UseConsumable(item); break;
            case ItemType.GADGET: EquipGadget(item == Saved.equippedGadget ? null : item); break;
        }
    }

    private void UseConsumable(InventoryLootItemVO item)
    {
        InventoryItems.Remove(item);
        Consumables.EffectOf(item)!();
    }

    internal static void Play(string clip, float volume) => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, clip, volume);

    private void OnDebugGetAmmo()
    {
        if (PlayerMain.Instance.PrimaryWeapon is { } weapon)
            AddItem(null, new(ItemType.AMMO, GameData.GetWeaponData(weapon.Id)!.ammoType, 9999));
    }

    private void OnDebugGetCash() => Earnings.Collect(25000);
}
