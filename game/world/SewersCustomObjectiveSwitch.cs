namespace Drossen;

/// Opens the sluice, but only on an empty depot.
public sealed class SewersCustomObjectiveSwitch : CustomObjectiveSwitch
{
    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (Level2.wasteDepotFlushed)
        {
            base.InteractingBehaviour(interactionPoint);
            return;
        }
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Environment/sewers-alarm");
        FloatingNotification.Say(GameData.locale.wasteDepotFullMessage, PlayerMain.Instance.Object);
    }
}
