/*
 * Fires pooled plasma bullets along the owner's heading, each turned by a random angle within the
 * scatter.
 */
namespace Drossen;

public sealed class PlasmaRifle() : AutomaticGun("Weapons/plasma-rifle-loop", "Weapons/plasma-rifle-end")
{
    protected override void Fire()
    {
        CountEnergyCell();
        Take<PlasmaBullet>("PlasmaBullet")?.Init(_owner, DamageDealt, BulletForce, _owner.Heading + Rng.Range(-_maxShootingRandomness, _maxShootingRandomness));
    }
}
