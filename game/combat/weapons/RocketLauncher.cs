/*
 * Launches pooled rockets that are given only their owner, and reports their explosion radius as
 * its BlastRadius.
 */
namespace Drossen;

public sealed class RocketLauncher : AbstractWeapon
{
    internal override float BlastRadius => Rocket.EXPLOSION_RADIUS;

    protected override void Fire()
    {
        Take<Rocket>("Rocket")?.Init(_owner);
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/rocket-launcher-shot");
    }
}
