/*
 * Runs the pick-up in a fixed order: Use applies the drop, a notice names it, a sound plays, and
 * the base class finishes. Subclasses supply the parts.
 */
namespace Drossen;

/// <summary>A drop that flies to the player when he can use it.</summary>
public abstract class AbstractMagnetDrop : AbstractCollectible
{
    private const float NOTIFICATION_DURATION = 1, VOLUME = 0.35f;

    protected abstract string Label { get; }
    protected abstract int Amount { get; }
    protected abstract string Sound { get; }

    protected abstract void Use();

    protected override void Collect()
    {
        Use();
        // Label and Amount are read after Use, so Use must not change them.
        EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch($"{Label} ({Amount})", PlayerMain.Instance.Object, NOTIFICATION_DURATION);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, Sound, VOLUME);
        base.Collect();
    }
}
