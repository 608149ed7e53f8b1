/*
 * Looks every 1.5 seconds for a breakable wall within 16 units, and beeps once however many there
 * are. `Init` starts the loop, so the first beep comes 1.5 seconds after equipping at the
 * earliest.
 */
namespace Drossen;

/// <summary>Beeps near walls that can be broken.</summary>
public sealed class DetectorGadget : PassiveGadget
{
    private const float CHECK_INTERVAL = 1.5f, CHECK_RADIUS = 16;

    private readonly List<Collider> _near = [];

    public override void Init(IShooter owner, int amount)
    {
        base.Init(owner, amount);
        Run(Check());
    }

    private IEnumerator<Wait> Check()
    {
        while (true)
        {
            yield return Wait.Seconds(CHECK_INTERVAL);
            Physics.OverlapSphere(Transform.Position, CHECK_RADIUS, Layers.Mask("Destructible"), _near);
            // Being on the layer is not enough: the collider must also belong to a
            // `DestructibleWall`.
            if (_near.Exists(thing => thing.GetAbove<DestructibleWall>() != null))
                SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Gadgets/detector-beep", 0.75f);
        }
    }
}
