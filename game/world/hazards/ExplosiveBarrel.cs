namespace Drossen;

/// Blows up when its life is gone, and sets off its neighbours. Nothing harms it while nobody sees it.
public sealed class ExplosiveBarrel : Component, IKillable, IExplosive
{
    private const float EXPLOSION_RADIUS = 10;
    private const int EXPLOSION_DAMAGE = 150;

    internal Body _rb = null!;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    internal int _life = 1;
    private bool _destructible;

    public int life => _life;
    public float explodeDelay { get; set; }
    public bool exploding { get; private set; }

    protected override void OnCreate()
    {
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(() => _destructible = true);
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(() => _destructible = false);
    }

    public void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        if (!_destructible)
            return;
        _life -= damageDealt;
        if (_life <= 0)
            Explode();
        else
            _rb.Push(hitOppositeDirection * (hitForce / _rb.Mass), Push.Impulse);
    }

    public void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false)
    {
        if (_life <= 0)
            return;
        Damage(Explosion.DamageAt(Transform.Position, maxDamage, origin, radius), force, Misc.Direction(origin, Transform.Position));
    }

    public void Explode()
    {
        if (exploding)
            return;
        exploding = true;
        Run(Blast());
    }

    private IEnumerator<Wait> Blast()
    {
        yield return Wait.Seconds(explodeDelay);
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, EXPLOSION_DAMAGE, EXPLOSION_RADIUS, contributeToAccuracy: false);
        Object.Destroy();
    }
}
