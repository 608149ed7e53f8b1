namespace Drossen;

/// A gun that gives each of its bullets its own bang.
public abstract class BulletGun(string sound, float volume = 1, bool ignoreMinTimePassed = false, BlowKind kind = BlowKind.Plain) : AbstractWeapon
{
    protected override void Fire()
    {
        FireBullet(_maxShootingRandomness, kind);
        SfxManager.Instance.PlayOneShot(_owner.audioSource, sound, volume, ignoreMinTimePassed);
    }
}
