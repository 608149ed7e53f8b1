namespace Drossen;

public sealed class PlasmaRifle() : AutomaticGun("Weapons/plasma-rifle-loop", "Weapons/plasma-rifle-end")
{
    protected override void Fire()
    {
        CountEnergyCell();
        Take<PlasmaBullet>("PlasmaBullet")?.Init(_owner, damageDealt, bulletForce, _owner.angle + Rng.Range(-_maxShootingRandomness, _maxShootingRandomness));
    }
}
