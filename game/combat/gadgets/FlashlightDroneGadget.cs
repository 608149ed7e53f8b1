/*
 * Ties a pooled drone to the life of the gadget: `Init` fetches it and `OnDestroy` gives it back.
 * In between the drone steers itself.
 */
namespace Drossen;

/// <summary>Its drone flies as long as it is equipped.</summary>
public sealed class FlashlightDroneGadget : PassiveGadget
{
    private FlashlightDrone? _drone;

    public override void Init(IShooter owner, int amount)
    {
        base.Init(owner, amount);
        _drone = GadgetsPool.Instance.GetFromPool<FlashlightDrone>("FlashlightDrone");
        if (_drone == null)
            return;
        _drone.Transform.Position = owner.Object.Transform.Position;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Gadgets/drone-deploy");
    }

    protected override void OnDestroy()
    {
        // The drone may be missing from the start or already destroyed, and only a living one can
        // go back.
        if (IsAlive(_drone))
            GadgetsPool.Instance.AddToPool(_drone!.Object);
    }
}
