/*
 * Keeps the weapon and gadget labels in step with the game's events; nothing is polled per frame.
 * Level start writes the names of the saved weapons, swaps write what is newly in hand, updates
 * refresh the amounts, and drops empty the labels. Updates and drops count only if they concern
 * what the player holds, so their handlers compare with PlayerMain first. ClearGadget is the one
 * empty state that all the gadget events share.
 */
namespace Drossen;

/// <summary>Names the weapons and the gadget in hand, with what is left for them.</summary>
public sealed class GameUIWeaponsGadgetIndicator : Component
{
    internal Label _primaryWeaponLabel = null!, _primaryWeaponAmmoLabel = null!, _meleeWeaponLabel = null!;
    /// <summary>The caption; then what it stands before.</summary>
    internal Label _gadgetLabel = null!, _equippedGadgetLabel = null!, _gadgetAmountLabel = null!;

    protected override void OnCreate()
    {
        // Starts empty: OnLevelStart fills in the weapons only, so the gadget stays blank until a
        // swap is announced.
        ClearGadget();
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnAmmoUpdate.Add(OnAmmoUpdate);
        EventManager.OnPrimaryWeaponSwap.Add(OnPrimaryWeaponSwap);
        EventManager.OnMeleeWeaponSwap.Add(weaponId => ShowWeapon(_meleeWeaponLabel, weaponId));
        EventManager.OnShootingWeaponDropped.Add(OnShootingWeaponDropped);
        EventManager.OnMeleeWeaponDropped.Add(OnMeleeWeaponDropped);
        EventManager.OnGadgetSwap.Add(OnGadgetSwap);
        EventManager.OnGadgetUpdate.Add(OnGadgetUpdate);
        EventManager.OnGadgetDropped.Add(OnGadgetDropped);
        EventManager.OnGadgetUnequipped.Add(ClearGadget);
        EventManager.OnGameOver.Add(ClearGadget);
    }

    protected override void OnStart()
    {
        foreach (var label in new[] { _primaryWeaponLabel, _primaryWeaponAmmoLabel, _meleeWeaponLabel, _equippedGadgetLabel, _gadgetAmountLabel })
            label.EnlargeOnHandheld();
    }

    private void OnLevelStart()
    {
        ShowWeapon(_primaryWeaponLabel, GameData.SaveGameData.equippedShootingWeapon?.id);
        ShowWeapon(_meleeWeaponLabel, GameData.SaveGameData.equippedMeleeWeapon?.id);
    }

    private static void ShowWeapon(Label label, string? weaponId)
    {
        // With no id, or one without data, the label keeps its old text; it is the drop handlers
        // that empty it.
        if (weaponId != null && GameData.GetWeaponData(weaponId) is { } weapon)
            label.Text = weapon.Name.ToUpperInvariant();
    }

    private void OnAmmoUpdate(IWeapon weapon)
    {
        // Ammo includes what is in the clip: 30 in all with 8 loaded reads 8|22.
        if (weapon == PlayerMain.Instance.PrimaryWeapon)
            _primaryWeaponAmmoLabel.Text = $"{weapon.AmmoInClip}|{weapon.Ammo - weapon.AmmoInClip}";
    }

    /// <summary>Until the new weapon tells what is in its clip.</summary>
    private void OnPrimaryWeaponSwap(string weaponId)
    {
        ShowWeapon(_primaryWeaponLabel, weaponId);
        _primaryWeaponAmmoLabel.Text = Inventory.Instance.GetAmmo(weaponId).ToString();
    }

    private void OnShootingWeaponDropped(string weaponId)
    {
        // The id is compared with the weapon still in hand, so the labels are emptied only if the
        // event comes before PrimaryWeapon changes. With nothing in hand the left side is null and
        // a real id never matches.
        if (PlayerMain.Instance.PrimaryWeapon?.Id == weaponId)
            _primaryWeaponLabel.Text = _primaryWeaponAmmoLabel.Text = "";
    }

    private void OnMeleeWeaponDropped(string weaponId)
    {
        if (PlayerMain.Instance.MeleeWeapon?.Id == weaponId)
            _meleeWeaponLabel.Text = "";
    }

    private void OnGadgetSwap(string gadgetId)
    {
        _gadgetLabel.Enabled = !Registry<IGadget>.Is<PassiveGadget>(gadgetId);      // there is no key for what works by itself
        // A gadget without data gets an empty name, while its amount is still written below.
        _equippedGadgetLabel.Text = GameData.GetGadgetData(gadgetId)?.Name.ToUpperInvariant() ?? "";
        _gadgetAmountLabel.Text = Inventory.Instance.GetGadgetAmount(gadgetId).ToString();
        _gadgetLabel.PlaceBefore(_equippedGadgetLabel);
    }

    private void OnGadgetUpdate(IGadget gadget)
    {
        if (gadget != PlayerMain.Instance.Gadget)
            return;
        // Used up counts as not equipped: at 0 or less the caption, the name and the amount all
        // go.
        if (gadget.Amount <= 0)
            ClearGadget();
        else
            _gadgetAmountLabel.Text = gadget.Amount.ToString();
    }

    private void OnGadgetDropped(string gadgetId)
    {
        if (PlayerMain.Instance.Gadget?.Id == gadgetId)
            ClearGadget();
    }

    private void ClearGadget()
    {
        // The caption is only disabled and keeps its text, since OnGadgetSwap switches it back on
        // without writing it.
        _gadgetLabel.Enabled = false;
        _equippedGadgetLabel.Text = _gadgetAmountLabel.Text = "";
    }
}
