/*
 * Init stores the damage and launches; the base class then moves the bullet and calls OnMeet for
 * each collider on its way. The first wall, hostile shield or victim ends the flight, and anything
 * else is passed.
 */
namespace Drossen;

/// <summary>The round of rifles, pistols, machine guns and nail guns.</summary>
public sealed class Bullet : FlyingProjectile
{
    private const float AUTO_DESTROY_DELAY = 1, SPEED = 180, HEAVY_FORCE = 1400;

    private int _damageDealt;
    private float _bulletForce;
    private BlowKind _kind;

    protected override float Life => AUTO_DESTROY_DELAY;

    /// <param name="maxRandomness">Degrees to either side.</param>
    public void Init(IShooter owner, int damageDealt, float maxRandomness, float bulletForce, BlowKind kind = BlowKind.Plain)
    {
        (_damageDealt, _bulletForce, _kind) = (damageDealt, bulletForce, kind);
        // Launch halves the speed for enemies, so theirs fly at 90.
        Launch(owner, owner.Heading + Rng.Range(-maxRandomness, maxRandomness), SPEED);
    }

    protected override void OnMeet(Collider collider)
    {
        if (IsStoppedBy(collider))
        {
            Whistle();
            CreateDebris(collider);
        }
        else if (MayDamage(collider))
        {
            // The cast drops the fraction: 10 with a multiplier of 1.25 does 12. The victim is
            // null if no IKillable is found; the effects below accept that, and the bullet still
            // ends.
            var victim = Damage(collider, (int)(_damageDealt * BulletsDamageIncreaser.MultiplierValue), _bulletForce, _kind);
            DrawBlood(victim);
            if (_bulletForce >= HEAVY_FORCE)
                ShowBlow(victim);
        }
        else
            return;
        Return();
    }
}
