namespace Drossen;

/// The round of rifles, pistols, machine guns and nail guns.
public sealed class Bullet : FlyingProjectile
{
    private const float AUTO_DESTROY_DELAY = 1, SPEED = 180, HEAVY_FORCE = 1400;

    private int _damageDealt;
    private float _bulletForce;
    private bool _isNail, _isPrecisionBullet;

    protected override float Life => AUTO_DESTROY_DELAY;

    /// <param name="maxRandomness">Degrees to either side.</param>
    public void Init(IShooter owner, int damageDealt, float maxRandomness, float bulletForce, bool isNail = false, bool isPrecisionBullet = false)
    {
        (_damageDealt, _bulletForce, _isNail, _isPrecisionBullet) = (damageDealt, bulletForce, isNail, isPrecisionBullet);
        Launch(owner, owner.angle + Rng.Range(-maxRandomness, maxRandomness), SPEED);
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
            var victim = Damage(collider, (int)(_damageDealt * BulletsDamageIncreaser.multiplierValue), _bulletForce, _isNail, _isPrecisionBullet);
            DrawBlood(victim);
            if (_bulletForce >= HEAVY_FORCE)
                ShowBlow(victim);
        }
        else
            return;
        Return();
    }
}
