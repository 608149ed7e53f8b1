/*
 * Fires up to three parallel bullets for one pull of the trigger, with one kick and one sound.
 */
namespace Drossen;

/// <summary>Three barrels side by side, fired as one.</summary>
public sealed class TripleShotSemiAuto : AbstractWeapon
{
    private const int BARRELS = 3;
    private const float BARREL_DISTANCE = 0.5f;

    protected override void Shoot()
    {
        if (!StartShootDelay())
            return;
        int shots = _infiniteAmmo ? BARRELS : Math.Min(AmmoInClip, BARRELS);
        Kick();
        Spend(shots);
        // The offsets to the right are -0.5, 0 and 0.5; with two rounds left the last is missing.
        for (int i = 0; i < shots; i++)
            if (FireBullet(_maxShootingRandomness) is { } bullet)
                bullet.Transform.Position += bullet.Transform.Right * (BARREL_DISTANCE * (i - 1));
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/triple-shot");
    }
}
