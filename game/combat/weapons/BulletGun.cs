namespace Drossen;

/// A gun that plays a sound for each bullet.
public abstract class BulletGun(string sound, float volume = 1, bool ignoreMinTimePassed = false, BlowKind kind = BlowKind.Plain) : AbstractWeapon
{
    protected override void Fire()
    {
        FireBullet(_maxShootingRandomness, kind);
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, sound, volume, ignoreMinTimePassed);
    }
}
