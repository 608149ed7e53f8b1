namespace Drossen;

/// Bounces about for a second, under a countdown that all can read.
public sealed class HandGrenade : AbstractProjectile
{
    private const int DAMAGE = 350;
    private const float SHOOT_FORCE = 2250, EXPLOSION_RADIUS = 10, AUTO_EXPLODE_DURATION = 1, MAX_RANDOMNESS = 10;

    internal Body _body = null!;
    internal Fuse _fuse = null!;

    public void Init(IShooter owner)
    {
        SetOwner(owner);
        PassThroughOwnSide();
        Transform.Angles = new(0, owner.angle + Rng.Range(-MAX_RANDOMNESS, MAX_RANDOMNESS), 0);
        _body.Wake();
        _body.Push(Transform.Forward * SHOOT_FORCE);
        _fuse.Light(AUTO_EXPLODE_DURATION, Explode);
    }

    private void Explode()
    {
        Transform.LocalRotation = Quaternion.Identity;
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE, EXPLOSION_RADIUS, false);
        GadgetsPool.Instance.AddToPool(Object);
    }
}
