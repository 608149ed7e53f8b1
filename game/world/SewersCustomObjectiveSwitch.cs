/*
 * Passes the use on to the objective switch only once the depot is flushed.
 */
namespace Drossen;

/// <summary>Opens the sluice, but only on an empty depot.</summary>
public sealed class SewersCustomObjectiveSwitch : CustomObjectiveSwitch
{
    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (Level2.WasteDepotFlushed)
        {
            base.InteractingBehaviour(interactionPoint);
            return;
        }
        // The base behaviour is skipped here, so the switch isn't marked as used and can be tried
        // again.
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/sewers-alarm");
        FloatingNotification.Say(GameData.Locale.wasteDepotFullMessage, PlayerMain.Instance.Object);
    }
}
