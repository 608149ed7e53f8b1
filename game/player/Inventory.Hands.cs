using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>The equipped weapons and gadget: equipping them, and updating their amounts while they are used.</summary>
public sealed partial class Inventory
{
    private const int NOTHING_STORED = 9999;

    private readonly Dictionary<string, int> _previouslyUsedRangedWeapons = [];
    private InventoryLootItemVO? _ammoInUse, _gadgetInUse;

    private void ListenToHands()
    {
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnAmmoUpdate.Add(OnAmmoUpdate);
        EventManager.OnGadgetUpdate.Add(OnGadgetUpdate);
        EventManager.OnGameOver.Add(() => _previouslyUsedRangedWeapons.Clear());
    }

    private void OnLevelStart()
    {
        SetAmmoInUse();
        if (PlayerMain.Instance.Gadget != null || Saved.equippedGadget is not { id: not "" } equipped)
            return;
        _gadgetInUse = Find(equipped.id);
        EventManager.OnGadgetSwap.Dispatch(equipped.id);
    }

    private InventoryLootItemVO? LoadedGun =>
        InventoryItems.Find(item => item.itemType == ItemType.SHOOTING_WEAPON && item.id != Saved.equippedShootingWeapon?.id && GetAmmo(item.id) > 0);

    /// <summary>Names another weapon that can be used now, with its key: a loaded gun from the inventory, or the melee weapon.</summary>
    internal string NameOtherWeapon(bool isSpent) =>
        LoadedGun is { } gun ? Controls.NameKeys($"[{(isSpent ? "Reload" : "Inventory")}] {GameData.GetWeaponData(gun.id)!.Name}")
        : PlayerMain.Instance.MeleeWeapon is { } blade ? Controls.NameKeys($"[{(Controls.IsByGamepad ? "JoystickMelee" : "Shoot")}] {GameData.GetWeaponData(blade.Id)!.Name}")
        : "";

    /// <summary>Equips a loaded gun from the inventory in place of an empty one.</summary>
    internal bool TakeLoadedGun()
    {
        if (LoadedGun is not { } gun)
            return false;
        EquipWeapon(gun);
        return true;
    }

    /// <summary>Remembers the clip of the old weapon first: the event creates the new one.</summary>
    private void EquipWeapon(InventoryLootItemVO item)
    {
        if (item.itemType == ItemType.MELEE_WEAPON)
        {
            Saved.equippedMeleeWeapon = item;
            EventManager.OnMeleeWeaponSwap.Dispatch(item.id);
            Play("UI/switch-melee-weapon", 0.4f);
            return;
        }
        if (PlayerMain.Instance.PrimaryWeapon is { } old)
            _previouslyUsedRangedWeapons[old.Id] = old.AmmoInClip;
        Saved.equippedShootingWeapon = item;
        EventManager.OnPrimaryWeaponSwap.Dispatch(item.id);
        SetAmmoInUse();
        Play("UI/switch-shooting-weapon", 0.5f);
    }

    /// <summary>The rounds that were in a weapon's clip when it was last put away. Asking removes the value.</summary>
    public int GetPreviouslyUsedRangeWeaponAmmoInClip(string id) => _previouslyUsedRangedWeapons.Remove(id, out int rounds) ? rounds : NOTHING_STORED;

    private void SetAmmoInUse()
    {
        if (Saved.equippedShootingWeapon is { } weapon && GameData.GetWeaponData(weapon.id) is { } record)
            _ammoInUse = Find(record.ammoType);
    }

    /// <summary>Looks the record up again first: the old one may have been dropped.</summary>
    private void OnAmmoUpdate(IWeapon weapon)
    {
        SetAmmoInUse();
        SetAmount(ref _ammoInUse, weapon.Ammo);
    }

    private static InventoryLootItemVO? EquippedLike(InventoryLootItemVO weapon) =>
        weapon.itemType == ItemType.MELEE_WEAPON ? Saved.equippedMeleeWeapon : Saved.equippedShootingWeapon;

    private void EquipGadget(InventoryLootItemVO? item)
    {
        Saved.equippedGadget = _gadgetInUse = item;
        Saved.gadgetGivesWay = false;
        if (item != null)
            EventManager.OnGadgetSwap.Dispatch(item.id);
        else
            EventManager.OnGadgetUnequipped.Dispatch();
        Play("UI/switch-gadget", 0.4f);
    }

    internal InventoryLootItemVO? Radio => InventoryItems.Find(item => Registry<IGadget>.Is<AbstractPortableRadio>(item.id));

    internal void TakeRadio()
    {
        if (Radio is { } radio)
            EquipGadget(radio);
    }

    private static bool IsPassive(InventoryLootItemVO gadget) => Registry<IGadget>.Is<PassiveGadget>(gadget.id);

    /// <summary>Whether a found gadget is taken in hand: if that is empty, or holds what works by itself and wasn't chosen by the player. The gas mask stays on, since he may stand in gas.</summary>
    private static bool IsWantedInHand(InventoryLootItemVO gadget) =>
        PlayerMain.Current is { } player && (player.Gadget == null || Saved.gadgetGivesWay && player.Gadget is not SpecialGasMaskGadget && !IsPassive(gadget));

    /// <summary>Equips another gadget after the last one of a kind was used.</summary>
    private void OnGadgetUpdate(IGadget gadget)
    {
        SetAmount(ref _gadgetInUse, gadget.Amount);
        if (gadget.Amount == 0)
            TakeNextGadget();
    }

    /// <summary>Equips the next gadget of the inventory, passive ones last.</summary>
    internal void TakeNextGadget()
    {
        if (InventoryItems.Where(item => item.itemType == ItemType.GADGET).MinBy(IsPassive) is not { } next)
            return;
        if (next == _gadgetInUse)
            Saved.gadgetGivesWay = IsPassive(next);
        else
            FloatingNotification.Say($"{ItemTexts.Record(next)?.Name}: {TakeInHand(next, EquipGadget)}", PlayerMain.Instance.Object);
    }

    /// <summary>Equips an item, and returns the text that tells the player so.</summary>
    private static string TakeInHand(InventoryLootItemVO item, Action<InventoryLootItemVO> equip)
    {
        equip(item);
        Saved.gadgetGivesWay |= item.itemType == ItemType.GADGET && IsPassive(item);
        return item.itemType != ItemType.GADGET ? GameData.Locale.equipped
            : IsPassive(item) ? PassiveGadget.TellEffect(item.id)
            : Controls.NameKeys(GameData.Locale.equipped + " [UseGadget]");
    }

    private void SetAmount(ref InventoryLootItemVO? item, int amount)
    {
        if (item == null)
            return;
        item.amount = amount;
        if (amount != 0)
            return;
        InventoryItems.Remove(item);
        item = null;
    }
}
