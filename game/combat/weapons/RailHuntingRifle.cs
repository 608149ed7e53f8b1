/*
 * Fires a smaller railgun slug from the pool as a precision blow, while AbstractAimingWeapon
 * handles the aiming and the sounds.
 */
namespace Drossen;

/// <summary>Its slug stops at nothing.</summary>
public sealed class RailHuntingRifle() : AbstractAimingWeapon("Weapons/rail-hunting-rifle-shot", "Weapons/bolt-action-rifle-303-bolt-action")
{
    protected override void Fire() =>
        Take<RailgunBullet>("RailgunBullet")?.Init(_owner, DamageDealt, _maxShootingRandomness, BulletForce, BlowKind.Precision, smaller: true);
}
