/*
 * Keeps the carried records and the rules for taking, equipping, using and dropping them. AddItem
 * takes a record in: it refuses duplicates, stacks, uses the thing at once or puts it in an empty
 * hand. Ammo and gadget events write the remaining amount back into the records that _ammoInUse
 * and _gadgetInUse point to, and a record that reaches zero leaves the list. A dropped record
 * leaves the list at once but waits in _itemsToDrop until DropItems finds or makes a container.
 * Reset has to follow each replacement of the saved game, since inventoryItems is that game's own
 * list.
 */
namespace Drossen;

/// What the volunteer carries, and all that is done with it.
public sealed partial class Inventory : ListOverview<InventoryItem, InventoryLootItemVO>
{
    public const int BASE_SLOTS = 8, MAX_EXTRA_SLOTS = 2;
    /// <summary>
    /// Not a count of rounds: GetPreviouslyUsedRangeWeaponAmmoInClip returns it when no clip was
    /// noted, and its callers must tell the two apart.
    /// </summary>
    private const int NOTHING_STORED = 9999;
    /// <summary>
    /// The two LOST shares say how much of a vest or medical kit may be wasted when it is used on
    /// pick-up; see IsUsedAtOnce.
    /// </summary>
    private const float DROP_RADIUS = 6, SAFE_DISTANCE = 8, LOST_AT_MOST = 0.25f, LOST_WITHOUT_PLACE = 0.5f;

    private static Inventory? _instance;
    private readonly List<InventoryLootItemVO> _itemsToDrop = [];
    /// <summary>
    /// Weapon id to rounds in its clip. EquipWeapon writes an entry; reading it, dropping the
    /// weapon or a game over removes it.
    /// </summary>
    private readonly Dictionary<string, int> _previouslyUsedRangedWeapons = [];
    private readonly List<Collider> _nearby = [];
    private InventoryLootItemVO? _ammoInUse, _gadgetInUse;

    public static Inventory Instance => Single.Of(ref _instance, "UI/Inventory");

    /// The saved game's own list.
    public List<InventoryLootItemVO> inventoryItems { get; private set; } = [];

    public static int Capacity => BASE_SLOTS + PlayerStats.extraInventorySlots;

    /// Keys take no place: nobody should have to choose between a door and a medical kit.
    public int Taken => inventoryItems.Count(item => item.itemType != InventoryLootItemVO.ITEM_TYPE.KEY_ITEM);

    private static SaveGameDataVO Saved => GameData.saveGameData;

    private void Listen()
    {
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnAmmoUpdate.Add(OnAmmoUpdate);
        EventManager.OnGadgetUpdate.Add(OnGadgetUpdate);
        EventManager.OnGameOver.Add(OnGameOver);
        EventManager.OnDebugGetAmmo.Add(OnDebugGetAmmo);
        EventManager.OnDebugGetCash.Add(OnDebugGetCash);
    }

    /// <summary>
    /// Clips noted before the game over must not be handed to weapons equipped after it.
    /// </summary>
    private void OnGameOver() => _previouslyUsedRangedWeapons.Clear();

    /// After the saved game was replaced.
    public void Reset()
    {
        // Takes the reference, so that every later change to the list is a change to the saved
        // game. Drops still waiting belong to the game before and are forgotten.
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
    /// Removes the first match only: a stack goes as a whole, but of two medical kits with the same
    /// id one stays.
    /// </summary>
    public void DestroyItem(string itemId)
    {
        if (Find(itemId) is { } item)
            inventoryItems.Remove(item);
    }

    /// The rounds carried for a weapon.
    public int GetAmmo(string weaponId) => GameData.GetWeaponData(weaponId) is { } weapon && Find(weapon.ammoType) is { } ammo ? ammo.amount : 0;

    /// So much of what one can carry for the gun in hand, or for another one; none while any gun has a round left.
    internal InventoryLootItemVO? FindMissingRounds(float share)
    {
        InventoryLootItemVO? rounds = null;
        foreach (var gun in inventoryItems)
        {
            if (gun.itemType != InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON || GameData.GetAmmoData(GameData.GetWeaponData(gun.id)?.ammoType ?? "") is not { } kind)
                continue;
            // One ammo record that fits any carried gun ends the search with null, even if another
            // gun has already been chosen.
            if (ContainsItem(kind.id))
                return null;
            // The cast cuts off the fraction: a limit of 30 and a share of 0.25 give 7 rounds. A
            // limit of 3 gives 0, and that gun is passed over.
            int amount = (int)(kind.limit * share);
            // The first gun with a result is kept as the fallback; after that only the gun in hand
            // can replace it.
            if (amount > 0 && (rounds == null || gun.id == Saved.equippedShootingWeapon?.id))
                rounds = new(InventoryLootItemVO.ITEM_TYPE.AMMO, kind.id, amount);
        }
        return rounds;
    }

    internal bool FiresAny(string ammoType) => inventoryItems.Exists(item => GameData.GetWeaponData(item.id)?.ammoType == ammoType);

    /// With its key: a loaded gun from the bag, or the blade.
    internal string NameOtherWeapon(bool isSpent) =>
        LoadedGun is { } gun ? Controls.NameKeys($"[{(isSpent ? "Reload" : "Inventory")}] {GameData.GetWeaponData(gun.id)!.name}")
        : PlayerMain.Instance.meleeWeapon is { } blade ? Controls.NameKeys($"[{(Controls.IsByGamepad ? "JoystickMelee" : "Shoot")}] {GameData.GetWeaponData(blade.id)!.name}")
        : "";

    /// <summary>
    /// The first such gun in the order of the list. It counts as loaded by the ammo record in the
    /// bag; the gun in hand is left out because this is the one to change to.
    /// </summary>
    private InventoryLootItemVO? LoadedGun =>
        inventoryItems.Find(item => item.itemType == InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON && item.id != Saved.equippedShootingWeapon?.id && GetAmmo(item.id) > 0);

    /// In place of one that has no round left.
    internal bool TakeLoadedGun()
    {
        if (LoadedGun is not { } gun)
            return false;
        EquipWeapon(gun);
        return true;
    }

    internal InventoryLootItemVO? Radio => inventoryItems.Find(item => Registry<IGadget>.Is<AbstractPortableRadio>(item.id));

    internal void TakeRadio()
    {
        // Unlike Use, this does not toggle: a radio that is already in hand is equipped again, not
        // put away.
        if (Radio is { } radio)
            EquipGadget(radio);
    }

    public int GetGadgetAmount(string gadgetId) => Find(gadgetId)?.amount ?? 0;

    /// <summary>
    /// With 8 of 8 places taken, ammo of a kind already carried still fits, as do a key and a vest
    /// that would be put on at once, while a new kind of ammo does not. AddItem doesn't check this,
    /// so its callers must ask first.
    /// </summary>
    public bool SpaceAvailable(InventoryLootItemVO item) => Stacks(item) && ContainsItem(item.id) || IsUsedAtOnce(item) || item.itemType == InventoryLootItemVO.ITEM_TYPE.KEY_ITEM || Taken < Capacity;

    /// Money and strength take no place.
    internal static bool IsHeld(InventoryLootItemVO item) => item.itemType is not (InventoryLootItemVO.ITEM_TYPE.LOOTABLE_CASH or InventoryLootItemVO.ITEM_TYPE.LOOTABLE_UPGRADED_STAT);

    /// Whether a container could give it up now.
    internal bool Takes(InventoryLootItemVO item) => !IsHeld(item) || !IsDuplicate(item) && SpaceAvailable(item);

    /// <summary>
    /// Must name the same types that AddItem passes to Stack, or SpaceAvailable would promise room
    /// for a record that takes a new place.
    /// </summary>
    private static bool Stacks(InventoryLootItemVO item) => item.itemType is InventoryLootItemVO.ITEM_TYPE.AMMO or InventoryLootItemVO.ITEM_TYPE.GADGET;

    /// Takes the record in, or refuses it with a hint. It never asks for space.
    /// <param name="owner">Gives the record up.</param>
    /// <returns>Where it is now, where that is worth a word.</returns>
    public string? AddItem(AbstractLootable? owner, InventoryLootItemVO item)
    {
        string? place = null;
        // Runs before the duplicate check, so a weapon that is then refused has been looked at
        // here too.
        CountAchievements(item);
        if (item.id.Contains("dataDisk_"))
            GameData.dataDiskFoundId = item.id;
        // Leaves before WithdrawItem, so the owner keeps what was refused.
        if (IsDuplicate(item))
        {
            RefuseDuplicate(item);
            return null;
        }
        switch (item.itemType)
        {
            case InventoryLootItemVO.ITEM_TYPE.LOOTABLE_CASH:
                Earnings.Collect(item.amount);
                break;
            case InventoryLootItemVO.ITEM_TYPE.LOOTABLE_UPGRADED_STAT:
                // Enum.Parse throws on a name that STATS doesn't have, and then the stat isn't
                // stored either.
                PlayerStats.UpdateStat(Enum.Parse<PlayerStats.STATS>(item.lootableUpgradedStatType), item.lootableUpgradedStatValue);
                SaveManager.StoreUpgradedStat(item.id, item.lootableUpgradedStatType, item.lootableUpgradedStatValue);
                break;
            case InventoryLootItemVO.ITEM_TYPE.AMMO:
                Stack(item);
                EventManager.OnAmmoCollectedOrDropped.Dispatch();
                break;
            case InventoryLootItemVO.ITEM_TYPE.GADGET:
                // Has to be read before Stack, after which the id is found in any case.
                bool isNew = !ContainsItem(item.id);
                Stack(item);
                EventManager.OnGadgetCollected.Dispatch();
                // An empty hand takes any gadget. A passive one in use, other than the gas mask,
                // gives way only to one that isn't passive. Find is needed because Stack may have
                // added the amount to an older record, and the equipped record must be the one in
                // the list. One more of a gadget already carried gets no message unless it is
                // taken in hand.
                place = PlayerMain.Current is { } player && (player.gadget == null || GivesWay(player.gadget) && !IsPassive(item)) ? TakeInHand(Find(item.id)!, EquipGadget) : isNew ? InBag : null;
                break;
            case InventoryLootItemVO.ITEM_TYPE.CONSUMABLE when IsUsedAtOnce(item):
                // Noted before the effect so that the message tells the real gain: from 85 to 100
                // it says +15, whatever the kit is worth.
                int life = PlayerMain.Instance.life;
                // Not null as long as maxArmor is above zero: IsUsedAtOnce passes only what still
                // fits under the maximum, or a vest on zero armor, and EffectOf has an effect for
                // both.
                EffectOf(item)!();
                place = ArmorOf(item) > 0 ? GameData.locale.putOn : $"+{PlayerMain.Instance.life - life}";
                break;
            default:
                inventoryItems.Add(item);
                // A saved record with an empty id counts as an empty hand, just as null does.
                place = IsWeapon(item) && EquippedLike(item) is not { id: not "" } ? TakeInHand(item, EquipWeapon) : item.itemType == InventoryLootItemVO.ITEM_TYPE.KEY_ITEM ? null : InBag;
                break;
        }
        if (owner != null && place != null)
            FloatingNotification.Say($"{ItemTexts.Record(item)?.name}: {place}", PlayerMain.Instance.Object);
        // Comes last, when the record has already been taken in or used up.
        owner?.WithdrawItem(item);
        return place;
    }

    private void Stack(InventoryLootItemVO item) => Loot.Stack(inventoryItems, item);

    /// A vest of which little would be lost; with a full bag a medical kit too, and up to half of either.
    private bool IsUsedAtOnce(InventoryLootItemVO item)
    {
        if (PlayerMain.Current is not { } player)
            return false;
        bool isFull = Taken >= Capacity;
        // The share of the item that must still fit under the maximum: 0.75 with room in the bag,
        // 0.5 without. With maxArmor 100, an armor100 is put on up to armor 25 (25 + 75 = 100), or
        // up to 50 with a full bag; at zero armor it always is. A medikit50 is used only with a
        // full bag, and with maxHealth 100 up to life 75 (75 + 25 = 100).
        float used = 1 - (isFull ? LOST_WITHOUT_PLACE : LOST_AT_MOST);
        return ArmorOf(item) is > 0 and var armor && (player.armor == 0 || player.armor + armor * used <= player.maxArmor)
            || isFull && LifeOf(item) is > 0 and var life && player.life + life * used <= player.maxHealth;
    }

    private static bool IsPassive(InventoryLootItemVO gadget) => Registry<IGadget>.Is<PassiveGadget>(gadget.id);

    /// To one that a hand can use. Whoever wears the mask may need it to breathe.
    private static bool GivesWay(IGadget gadget) => gadget is PassiveGadget and not SpecialGasMaskGadget;

    /// <summary>
    /// Everything that isn't a melee weapon gets the shooting weapon, so ask this for weapons only;
    /// AddItem checks IsWeapon first.
    /// </summary>
    private static InventoryLootItemVO? EquippedLike(InventoryLootItemVO weapon) =>
        weapon.itemType == InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON ? Saved.equippedMeleeWeapon : Saved.equippedShootingWeapon;

    /// An empty one takes what comes.
    private static string TakeInHand(InventoryLootItemVO item, Action<InventoryLootItemVO> equip)
    {
        equip(item);
        return item.itemType != InventoryLootItemVO.ITEM_TYPE.GADGET ? GameData.locale.equipped
            : IsPassive(item) ? GameData.locale.worksByItself
            : Controls.NameKeys(GameData.locale.equipped + " [UseGadget]");
    }

    internal static string InBag => Controls.NameKeys($"{GameData.locale.inventory} [Inventory]");

    private static void CountAchievements(InventoryLootItemVO item)
    {
        if (item.id == "Katana")
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Forged);
        else if (item.id == "RocketLauncher")
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_SeriousStuff);
        Misc.CheckFoundWeaponsAchievements(item);
    }

    /// A second weapon of a kind, or a second detector, stays where it is.
    internal bool IsDuplicate(InventoryLootItemVO item) => (IsWeapon(item) || item.id == "DetectorGadget") && ContainsItem(item.id);

    private static bool IsWeapon(InventoryLootItemVO item) => item.itemType is InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON or InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON;

    /// <summary>
    /// Call only after IsDuplicate: whatever isn't a weapon is taken for the detector.
    /// </summary>
    private static void RefuseDuplicate(InventoryLootItemVO item) =>
        EventManager.OnHintRequest.Dispatch(IsWeapon(item)
            ? GameData.locale.dupeWeaponPickup.Replace("[WEAPON]", GameData.GetWeaponData(item.id)?.name)
            : GameData.locale.dupeDetectorAdd.Replace("[DETECTOR]", GameData.GetGadgetData(item.id)?.name));

    /// What was in the weapon's clip when it was put away; told once.
    public int GetPreviouslyUsedRangeWeaponAmmoInClip(string id) => _previouslyUsedRangedWeapons.Remove(id, out int rounds) ? rounds : NOTHING_STORED;

    private void OnLevelStart()
    {
        SetAmmoInUse();
        if (PlayerMain.Instance.gadget != null || Saved.equippedGadget is not { id: not "" } equipped)
            return;
        // Looked up by id so that _gadgetInUse is the record in the list, the one SetAmount has to
        // change and remove. It is set before the dispatch, as a gadget update may follow from it.
        _gadgetInUse = Find(equipped.id);
        EventManager.OnGadgetSwap.Dispatch(equipped.id);
    }

    private void SetAmmoInUse()
    {
        // With no ammo of that type in the bag, Find gives null and SetAmount then does nothing.
        // With no weapon equipped, the earlier reference stays.
        if (Saved.equippedShootingWeapon is { } weapon && GameData.GetWeaponData(weapon.id) is { } record)
            _ammoInUse = Find(record.ammoType);
    }

    /// The record in use is found anew first: the one before may lie on the floor by now.
    private void OnAmmoUpdate(IWeapon weapon)
    {
        SetAmmoInUse();
        SetAmount(ref _ammoInUse, weapon.ammo);
    }

    /// After the last one the hand is not left empty.
    private void OnGadgetUpdate(IGadget gadget)
    {
        // The spent record must be out of the list and _gadgetInUse null before TakeNextGadget
        // searches, or the same gadget could be chosen again.
        SetAmount(ref _gadgetInUse, gadget.amount);
        if (gadget.amount == 0)
            TakeNextGadget();
    }

    /// From the bag, first what a hand can use.
    internal void TakeNextGadget()
    {
        // False sorts before true, so MinBy prefers a gadget that isn't passive and, among equals,
        // the first in the list. With no gadgets it gives null, and the hand stays as it is.
        if (inventoryItems.Where(item => item.itemType == InventoryLootItemVO.ITEM_TYPE.GADGET).MinBy(IsPassive) is { } next && next != _gadgetInUse)
            FloatingNotification.Say($"{ItemTexts.Record(next)?.name}: {TakeInHand(next, EquipGadget)}", PlayerMain.Instance.Object);
    }

    /// <summary>
    /// By reference, because at zero the caller's field must be cleared along with the record. This
    /// also frees the place in the bag.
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

    /// The new weapon is made while the others hear of it: the clip of the old one must be known by then.
    private void EquipWeapon(InventoryLootItemVO item)
    {
        if (item.itemType == InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON)
        {
            Saved.equippedMeleeWeapon = item;
            EventManager.OnMeleeWeaponSwap.Dispatch(item.id);
            Play("UI/switch-melee-weapon", 0.4f);
            return;
        }
        // With 7 rounds in the old clip, 7 is stored under its id; the next query for that id
        // returns 7, a second one NOTHING_STORED.
        if (PlayerMain.Instance.primaryWeapon is { } old)
            _previouslyUsedRangedWeapons[old.id] = old.ammoInClip;
        Saved.equippedShootingWeapon = item;
        EventManager.OnPrimaryWeaponSwap.Dispatch(item.id);
        // Reads Saved.equippedShootingWeapon, so it must come after the assignment above.
        SetAmmoInUse();
        Play("UI/switch-shooting-weapon", 0.5f);
    }

    private void EquipGadget(InventoryLootItemVO? item)
    {
        // Both refer to the same record, so that amount updates and a later drop concern the
        // gadget in hand; null clears both.
        Saved.equippedGadget = _gadgetInUse = item;
        if (item != null)
            EventManager.OnGadgetSwap.Dispatch(item.id);
        else
            EventManager.OnGadgetUnequipped.Dispatch();
        Play("UI/switch-gadget", 0.4f);
    }

    private void UseConsumable(InventoryLootItemVO item)
    {
        inventoryItems.Remove(item);
        // Use has asked CanUse before, so there is an effect. Any other caller must do the same.
        EffectOf(item)!();
    }

    /// None where it doesn't help now.
    private static Action? EffectOf(InventoryLootItemVO item)
    {
        var player = PlayerMain.Instance;
        bool isHurt = player.life < player.maxHealth, isArmorDamaged = player.armor < player.maxArmor;
        // The conditions are checked now, but the effect runs only when the returned action is
        // called. A medikit50 also stops bleeding, yet at full life it isn't offered for that
        // alone; bandages are, and only then.
        return item.id switch
        {
            "medikit25" or "medikit50" when isHurt => () => Heal(LifeOf(item), stopBleeding: item.id == "medikit50"),
            "bandages" when player.bleeding => Bandage,
            _ when isArmorDamaged && ArmorOf(item) is > 0 and var armor => () => Mend(armor),
            _ => null,
        };
    }

    /// <summary>
    /// Zero means that the item is no medical kit; IsUsedAtOnce relies on that, and ArmorOf follows
    /// the same rule.
    /// </summary>
    internal static int LifeOf(InventoryLootItemVO item) => item.id switch { "medikit25" => 25, "medikit50" => 50, _ => 0 };

    internal static int ArmorOf(InventoryLootItemVO item) => item.id switch { "armor50" => 50, "armor100" => 100, _ => 0 };

    private static void Heal(int life, bool stopBleeding)
    {
        EventManager.OnPlayerHealthRestore.Dispatch(life, stopBleeding);
        Play("UI/medikit-used", 0.35f);
    }

    private static void Bandage()
    {
        // Restores no life; the flag alone stops the bleeding.
        EventManager.OnPlayerHealthRestore.Dispatch(0, true);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, "UI/BandagesUsed", 0.5f, ignoreMinTimePassed: true, pitch: Rng.Range(0.9f, 1.1f));
    }

    private static void Mend(int armor)
    {
        EventManager.OnArmorUse.Dispatch(armor);
        Play("UI/armor-collected", 0.35f);
    }

    private static void Play(string clip, float volume) => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, clip, volume);

    /// It lies on the floor once the view has closed.
    private void PrepareItemForDrop(InventoryLootItemVO item)
    {
        _itemsToDrop.Add(item);
        // Removed before TellDrop, so that listeners who look into the bag no longer find it.
        inventoryItems.Remove(item);
        Play("UI/inventory-item-drop", 0.35f);
        TellDrop(item);
        Refresh();
    }

    /// Those who hear it compare the id: it may not have been in hand.
    private void TellDrop(InventoryLootItemVO item)
    {
        switch (item.itemType)
        {
            case InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON:
                // Compared by id, since the saved equipped record need not be the same object as
                // the one in the list.
                if (Saved.equippedShootingWeapon?.id == item.id)
                    Saved.equippedShootingWeapon = null;
                // Otherwise a weapon with this id picked up later would start with the clip of the
                // dropped one.
                _previouslyUsedRangedWeapons.Remove(item.id);
                EventManager.OnShootingWeaponDropped.Dispatch(item.id);
                break;
            case InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON:
                if (Saved.equippedMeleeWeapon?.id == item.id)
                    Saved.equippedMeleeWeapon = null;
                EventManager.OnMeleeWeaponDropped.Dispatch(item.id);
                break;
            case InventoryLootItemVO.ITEM_TYPE.GADGET:
                if (item == _gadgetInUse)
                    Saved.equippedGadget = _gadgetInUse = null;
                EventManager.OnGadgetDropped.Dispatch(item.id);
                break;
            case InventoryLootItemVO.ITEM_TYPE.AMMO:
                EventManager.OnAmmoCollectedOrDropped.Dispatch();
                break;
        }
    }

    /// Into the container that is being searched, into one nearby, or into a new box.
    private void DropItems()
    {
        var player = PlayerMain.Instance.Transform.Position;
        var boxPosition = player + Vector3.UnitY;
        var container = LootViewer.Instance.owner ?? FindContainer(player);
        // A station matters only when no container is in reach, as only then a new box may be
        // needed.
        if (container == null && FindStation(player) is { } station)
        {
            // The place moves 8 units out in front of the station, and the search is repeated
            // there, so that a box left on an earlier visit is used again.
            boxPosition = station.Position + station.Forward * SAFE_DISTANCE;
            container = FindContainer(boxPosition);
        }
        if (container == null)
        {
            container = Templates.Create<DroppedBox>("Objects/Misc/DroppedBox")!;
            container.Transform.Position = boxPosition;
        }
        container.LookInside();
        foreach (var item in _itemsToDrop)
            container.Fill(item, fromJson: false);
        // Otherwise the next closing would put the same records into a container a second time.
        _itemsToDrop.Clear();
        // The loot view is showing this very container, so its rows must be rebuilt with the new
        // things.
        if (LootViewer.Instance.owner == container)
            LootViewer.Instance.Refresh(container.GetItems(), container);
    }

    private AbstractLootable? FindContainer(Vector3 center)
    {
        // Takes the first hit that isn't disabled, which need not be the nearest.
        foreach (var collider in Nearby(center))
            if (collider.GetAbove<AbstractLootable>() is { disabled: false } container)
                return container;
        return null;
    }

    /// A box must not lie inside it.
    private Transform? FindStation(Vector3 center)
    {
        foreach (var collider in Nearby(center))
            if (collider.GetAbove<UpgradeStation>() is { disabled: false } station)
                return station.Transform;
        return null;
    }

    /// <summary>
    /// Returns the shared _nearby list, which the next call fills anew; finish with one result
    /// before asking again.
    /// </summary>
    private List<Collider> Nearby(Vector3 center)
    {
        Physics.OverlapSphere(center, DROP_RADIUS, Layers.Mask("Interactables"), _nearby);
        return _nearby;
    }

    private void OnDebugGetAmmo()
    {
        if (PlayerMain.Instance.primaryWeapon is { } weapon)
            AddItem(null, new(InventoryLootItemVO.ITEM_TYPE.AMMO, GameData.GetWeaponData(weapon.id)!.ammoType, 9999));
    }

    private void OnDebugGetCash() => Earnings.Collect(25000);
}
