namespace Drossen;

/// Carries the gadget that the inventory has equipped, and uses it.
public sealed class PlayerGadget : Component
{
    private PlayerMain _playerMain = null!;
    /// Pressed in a dash, the key waits for the end of it.
    private bool _isAsked;

    public IGadget? gadget { get; private set; }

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
        bool held = GameData.IsPlayHeld && !GameData.gameOver;
        _isAsked = !held && gadget != null && !_playerMain.usingTurret && (_isAsked || Input.Pressed("UseGadget"));
        if (!_isAsked || _playerMain.dashing)
            return;
        _isAsked = false;
        gadget!.Use();
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_UseGadget);
    }

    private void OnGadgetSwap(string gadgetId)
    {
        Remove();
        gadget = Registry<IGadget>.Attach(Object, gadgetId);
        gadget?.Init(_playerMain, Inventory.Instance.GetGadgetAmount(gadgetId));
    }

    private void OnGadgetUpdate(IGadget updated)
    {
        if (gadget is not { amount: 0 })
            return;
        Remove();
        GameData.saveGameData.equippedGadget = null;
    }

    private void OnGadgetCollected() => gadget?.CheckForAmountUpdate();

    private void OnGadgetDropped(string gadgetId)
    {
        if (gadget?.id == gadgetId)
            Remove();
    }

    private void Remove()
    {
        (gadget as Component)?.Destroy();
        gadget = null;
    }
}
