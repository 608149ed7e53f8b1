/*
 * Builds each shot from pellets turned step by step about the owner's heading, then plays one
 * sound for the whole fan. Subclasses pass in only the spread, the sound and how it is played.
 */
namespace Drossen;

/// <summary>Fires a fan of pellets, which share its damage and its push.</summary>
public abstract class Shotgun(float maxSpreadAngle, string sound, float volume = 1, bool ignoreMinTimePassed = false) : AbstractWeapon
{
    private const int TOT_PELLETS = 12;

    protected override void Fire()
    {
        float spreadAngleIncr = maxSpreadAngle / (TOT_PELLETS - 1);
        for (int i = -TOT_PELLETS / 2; i <= TOT_PELLETS / 2; i++)
            Take<Pellet>("Pellet")?.Init(_owner, _owner.Heading + spreadAngleIncr * i, DamageDealt / TOT_PELLETS, (int)BulletForce / TOT_PELLETS);
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, sound, volume, ignoreMinTimePassed);
    }
}
