namespace Drossen;

/// Refuses until the player has found its key.
public class SwitchWithKeyItem : BaseSwitch
{
    internal string _keyItemId = "";
    internal bool _destroyKeyItemAfterUse;

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (Inventory.Instance.ContainsItem(_keyItemId))
        {
            base.InteractingBehaviour(interactionPoint);
            if (_destroyKeyItemAfterUse)
                Inventory.Instance.DestroyItem(_keyItemId);
            return;
        }
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Misc/beep-error");
        FloatingNotification.Say(GameData.locale.Text(_keyItemId + "MissingMessage"), PlayerMain.Instance.Object);
    }
}
