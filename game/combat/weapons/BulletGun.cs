namespace Drossen;

/// A gun that gives each of its bullets its own bang.
public abstract class BulletGun(string sound, float volume = 1, bool ignoreMinTimePassed = false, bool isNail = false) : AbstractWeapon
{
    protected override void Fire()
    {
        FireBullet(_maxShootingRandomness, isNail);
        SfxManager.Instance.PlayOneShot(_owner.audioSource, sound, volume, ignoreMinTimePassed);
    }
}
