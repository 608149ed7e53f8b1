/*
 * Keeps one gadget component on the player in step with the inventory's events, and uses it on a
 * key press. Swapping removes the old component before attaching the new one; unequipping,
 * dropping or using up the gadget removes it too.
 */
namespace Drossen;

/// <summary>Carries the gadget that the inventory has equipped, and uses it.</summary>
public sealed class PlayerGadget : Component
{
    private PlayerMain _playerMain = null!;
    /// <summary>Pressed in a dash, the key waits for the end of it.</summary>
    private bool _isAsked;

    public IGadget? Gadget { get; private set; }

    protected override void OnCreate()
    {
        _playerMain = Get<PlayerMain>()!;
        EventManager.OnGadgetSwap.Add(OnGadgetSwap);
        EventManager.OnGadgetUpdate.Add(OnGadgetUpdate);
        EventManager.OnGadgetCollected.Add(OnGadgetCollected);
        EventManager.OnGadgetDropped.Add(OnGadgetDropped);
        EventManager.OnGadgetUnequipped.Add(Remove);
    }

    protected override void OnFrame()
    {
        bool held = GameData.IsPlayHeld && !GameData.GameOver;
        // A request survives from frame to frame while he dashes, but lapses when play is held,
        // the gadget is gone or he uses a turret.
        _isAsked = !held && Gadget != null && !_playerMain.UsingTurret && (_isAsked || Input.Pressed("UseGadget"));
        if (!_isAsked || _playerMain.Dashing)
            return;
        _isAsked = false;
        Gadget!.Use();
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_UseGadget);
    }

    private void OnGadgetSwap(string gadgetId)
    {
        Remove();
        Gadget = Registry<IGadget>.Attach(Object, gadgetId);
        Gadget?.Init(_playerMain, Inventory.Instance.GetGadgetAmount(gadgetId));
    }

    private void OnGadgetUpdate(IGadget updated)
    {
        // `Inventory` answers the same event by equipping the next gadget. If it has done so
        // already, `Gadget` is the new one with an amount left, and must be neither removed nor
        // cleared from the save.
        if (Gadget is not { Amount: 0 })
            return;
        Remove();
        GameData.SaveGameData.equippedGadget = null;
    }

    private void OnGadgetCollected() => Gadget?.CheckForAmountUpdate();

    private void OnGadgetDropped(string gadgetId)
    {
        if (Gadget?.Id == gadgetId)
            Remove();
    }

    private void Remove()
    {
        (Gadget as Component)?.Destroy();
        Gadget = null;
    }
}
