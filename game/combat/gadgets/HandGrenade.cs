namespace Drossen;

/// Bounces about for a second, under a countdown that all can read.
public sealed class HandGrenade : AbstractProjectile
{
    private const int DAMAGE = 350;
    private const float SHOOT_FORCE = 2250, EXPLOSION_RADIUS = 10, AUTO_EXPLODE_DURATION = 1, MAX_RANDOMNESS = 10;

    internal Body _rb = null!;
    internal Fuse _fuse = null!;

    public void Init(IShooter owner)
    {
        SetOwner(owner);
        PassThroughOwnSide();
        Transform.Angles = new(0, owner.angle + Rng.Range(-MAX_RANDOMNESS, MAX_RANDOMNESS), 0);
        _rb.Wake();
        _rb.Push(Transform.Forward * SHOOT_FORCE);
        _fuse.Light(AUTO_EXPLODE_DURATION, Explode);
    }

    /// A wall takes most of its speed: nobody gets it back.
    protected override void OnContact(Contact contact)
    {
        const float STEEP = 0.5f, LEFT = 0.3f;
        if (MathF.Abs(contact.Normal.Y) < STEEP && contact.Other.Object.Layer == Layers.Number("Environment"))
            _rb.Velocity *= LEFT;
    }

    private void Explode()
    {
        Transform.LocalRotation = Quaternion.Identity;
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE, EXPLOSION_RADIUS, false);
        GadgetsPool.Instance.AddToPool(Object);
    }
}
