/*
 * Keeps the items carried and takes new ones in. After Reset the list is that of the saved game,
 * so a change here is a change to the save. AddItem decides by type: cash and upgraded stats take
 * effect at once without entering the list, ammo and gadgets stack by id, and other items are
 * added as they are. Updates from the weapon and the gadget write the remaining amount into the
 * record in use, and one that reaches zero leaves the list. Callers ask SpaceAvailable before they
 * add.
 */
namespace Drossen;

/// What the volunteer carries, and all that is done with it.
public sealed partial class Inventory : InGameOverview
{
    public const int BASE_SLOTS = 8, MAX_EXTRA_SLOTS = 2;
    /// <summary>
    /// Stands for "no clip remembered", because 0 could just as well mean an empty clip.
    /// </summary>
    private const int NOTHING_STORED = 9999;
    private const float DROP_RADIUS = 6, SAFE_DISTANCE = 8;

    private static Inventory? _instance;
    private readonly List<InventoryLootItemVO> _itemsToDrop = [];
    private readonly Dictionary<string, int> _previouslyUsedRangedWeapons = [];
    private readonly List<Collider> _nearby = [];
    /// <summary>
    /// These point at records in the list itself, so setting an amount here changes what is
    /// carried.
    /// </summary>
    private InventoryLootItemVO? _ammoInUse, _gadgetInUse;

    public static Inventory Instance => Single.Of(ref _instance);

    /// The saved game's own list.
    public List<InventoryLootItemVO> inventoryItems { get; private set; } = [];

    /// <summary>
    /// 8 without extra slots, 10 with the maximum of two.
    /// </summary>
    public static int Capacity => BASE_SLOTS + PlayerStats.extraInventorySlots;

    private static SaveGameDataVO Saved => GameData.saveGameData;

    private void Listen()
    {
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnAmmoUpdate.Add(OnAmmoUpdate);
        EventManager.OnGadgetUpdate.Add(OnGadgetUpdate);
        // A clip remembered before the game over must not be told after it.
        EventManager.OnGameOver.Add(_previouslyUsedRangedWeapons.Clear);
        EventManager.OnDebugGetAmmo.Add(OnDebugGetAmmo);
        EventManager.OnDebugGetCash.Add(OnDebugGetCash);
    }

    /// After the saved game was replaced.
    public void Reset()
    {
        inventoryItems = Saved.inventoryItems;
        _itemsToDrop.Clear();
    }

    private InventoryLootItemVO? Find(string id)
    {
        foreach (var item in inventoryItems)
            if (item.id == id)
                return item;
        return null;
    }

    public bool ContainsItem(string itemId) => Find(itemId) != null;

    /// <summary>
    /// Removes the whole record, a stack of any size included. An unknown id changes nothing.
    /// </summary>
    public void DestroyItem(string itemId)
    {
        if (Find(itemId) is { } item)
            inventoryItems.Remove(item);
    }

    /// The rounds carried for a weapon.
    public int GetAmmo(string weaponId) => GameData.GetWeaponData(weaponId) is { } weapon && Find(weapon.ammoType) is { } ammo ? ammo.amount : 0;

    public int GetGadgetAmount(string gadgetId) => Find(gadgetId)?.amount ?? 0;

    /// <summary>
    /// The &amp;&amp; binds first: ammo or a gadget already carried needs no new slot, so it fits
    /// even with 8 of 8 taken. Anything else needs a free one.
    /// </summary>
    public bool SpaceAvailable(InventoryLootItemVO item) => Stacks(item) && ContainsItem(item.id) || inventoryItems.Count < Capacity;

    private static bool Stacks(InventoryLootItemVO item) => item.itemType is InventoryLootItemVO.ITEM_TYPE.AMMO or InventoryLootItemVO.ITEM_TYPE.GADGET;

    /// Takes the record in, or refuses it with a hint. It never asks for space.
    /// <param name="owner">Gives the record up.</param>
    public void AddItem(AbstractLootable? owner, InventoryLootItemVO item)
    {
        // Stands before the duplicate check, so a weapon that is then refused still counts here.
        CountAchievements(item);
        if (item.id.Contains("dataDisk_"))
            GameData.dataDiskFoundId = item.id;
        // Returning here skips WithdrawItem, so the owner keeps what was refused.
        if (IsDuplicate(item))
            return;
        switch (item.itemType)
        {
            case InventoryLootItemVO.ITEM_TYPE.LOOTABLE_CASH:
                EventManager.OnCashCollected.Dispatch(item.amount);
                break;
            case InventoryLootItemVO.ITEM_TYPE.LOOTABLE_UPGRADED_STAT:
                // The stat arrives as a string, and Enum.Parse throws when STATS has no such name.
                // It is stored separately below because no record of it stays in the list.
                PlayerStats.UpdateStat(Enum.Parse<PlayerStats.STATS>(item.lootableUpgradedStatType), item.lootableUpgradedStatValue);
                SaveManager.StoreUpgradedStat(item.id, item.lootableUpgradedStatType, item.lootableUpgradedStatValue);
                break;
            case InventoryLootItemVO.ITEM_TYPE.AMMO:
                Stack(item);
                EventManager.OnAmmoCollectedOrDropped.Dispatch();
                break;
            case InventoryLootItemVO.ITEM_TYPE.GADGET:
                Stack(item);
                EventManager.OnGadgetCollected.Dispatch();
                break;
            default:
                inventoryItems.Add(item);
                break;
        }
        owner?.WithdrawItem(item);
    }

    /// <summary>
    /// With 30 rounds held, 12 more make 42 in the held record, and the new record is not kept.
    /// With none held, the record passed in goes into the list itself.
    /// </summary>
    private void Stack(InventoryLootItemVO item)
    {
        if (Find(item.id) is { } held)
            held.amount += item.amount;
        else
            inventoryItems.Add(item);
    }

    private static void CountAchievements(InventoryLootItemVO item)
    {
        if (item.id == "Katana")
            SteamAchievementsManager.Instance.UnlockAchievement("Ach_Forged");
        else if (item.id == "RocketLauncher")
            SteamAchievementsManager.Instance.UnlockAchievement("Ach_SeriousStuff");
        Misc.CheckFoundWeaponsAchievements(item);
    }

    /// A second weapon of a kind, or a second detector, stays where it is.
    private bool IsDuplicate(InventoryLootItemVO item)
    {
        bool isWeapon = item.itemType is InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON or InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON;
        // Reads as: neither a weapon nor the detector, or not carried yet. A first Katana passes,
        // and so does more ammo; a second Katana does not.
        if (!isWeapon && item.id != "DetectorGadget" || !ContainsItem(item.id))
            return false;
        // For an id without data the name is null, and Replace then just removes the placeholder.
        EventManager.OnHintRequest.Dispatch(isWeapon
            ? GameData.locale.dupeWeaponPickup.Replace("[WEAPON]", GameData.GetWeaponData(item.id)?.name)
            : GameData.locale.dupeDetectorAdd.Replace("[DETECTOR]", GameData.GetGadgetData(item.id)?.name));
        return true;
    }

    /// What was in the weapon's clip when it was put away; told once.
    public int GetPreviouslyUsedRangeWeaponAmmoInClip(string id) => _previouslyUsedRangedWeapons.Remove(id, out int rounds) ? rounds : NOTHING_STORED;

    private void OnLevelStart()
    {
        SetAmmoInUse();
        // A player who already has a gadget needs no swap, nor does a save that names none.
        if (PlayerMain.Instance.gadget != null || Saved.equippedGadget is not { id: not "" } equipped)
            return;
        // Set before the swap is announced, so that updates from the new gadget find their record.
        // If it isn't carried this is null, and those updates change nothing.
        _gadgetInUse = Find(equipped.id);
        EventManager.OnGadgetSwap.Dispatch(equipped.id);
    }

    private void SetAmmoInUse()
    {
        // Without an equipped weapon, or without data for it, the field keeps its value. With a
        // weapon whose ammo isn't carried it becomes null.
        if (Saved.equippedShootingWeapon is { } weapon && GameData.GetWeaponData(weapon.id) is { } record)
            _ammoInUse = Find(record.ammoType);
    }

    /// The record in use is found anew first: the one before may lie on the floor by now.
    private void OnAmmoUpdate(IWeapon weapon)
    {
        SetAmmoInUse();
        SetAmount(ref _ammoInUse, weapon.ammo);
    }

    private void OnGadgetUpdate(IGadget gadget) => SetAmount(ref _gadgetInUse, gadget.amount);

    /// <summary>
    /// Takes the field by reference so that it can clear it: an amount of 3 is only written, while
    /// 0 also removes the record and sets the field to null, and later updates can't write to a
    /// record that has left the list.
    /// </summary>
    private void SetAmount(ref InventoryLootItemVO? item, int amount)
    {
        if (item == null)
            return;
        item.amount = amount;
        if (amount != 0)
            return;
        inventoryItems.Remove(item);
        item = null;
    }

    private void OnDebugGetAmmo()
    {
        // Goes through AddItem without an owner, so the rounds stack: 30 held become 10029.
        // Without a primary weapon nothing happens.
        if (PlayerMain.Instance.primaryWeapon is { } weapon)
            AddItem(null, new(InventoryLootItemVO.ITEM_TYPE.AMMO, GameData.GetWeaponData(weapon.id)!.ammoType, 9999));
    }

    private static void OnDebugGetCash() => EventManager.OnCashCollected.Dispatch(25000);
}
