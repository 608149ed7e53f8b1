namespace Drossen;

/// <summary>A gun that plays a sound for each bullet.</summary>
public abstract class BulletGun(string sound, float volume = 1, bool ignoreMinTimePassed = false, BlowKind kind = BlowKind.Plain) : AbstractWeapon
{
    protected override void Fire()
    {
        FireBullet(_maxShootingRandomness, kind);
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, sound, volume, ignoreMinTimePassed);
    }
}
