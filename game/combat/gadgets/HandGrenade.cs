namespace Drossen;

/// <summary>Bounces about for a second, under a countdown that all can read.</summary>
public sealed class HandGrenade : AbstractProjectile
{
    private const int DAMAGE = 350;
    internal const float EXPLOSION_RADIUS = 10;
    private const float SHOOT_FORCE = 2250, AUTO_EXPLODE_DURATION = 1, MAX_RANDOMNESS = 10, RING_HEIGHT = 0.15f;

    internal Body _body = null!;
    internal Fuse _fuse = null!;
    /// <summary>Whoever stands in it had better run: off a wall it may come back.</summary>
    internal SceneObject _ring = null!;

    public void Init(IShooter owner)
    {
        SetOwner(owner);
        PassThroughOwnSide();
        Transform.Angles = new(0, owner.Heading + Rng.Range(-MAX_RANDOMNESS, MAX_RANDOMNESS), 0);
        _body.Wake();
        _body.Push(Transform.Forward * SHOOT_FORCE);
        _fuse.Light(AUTO_EXPLODE_DURATION, Explode);
    }

    /// <summary>It rolls, and the ring lies flat below it.</summary>
    protected override void OnLateFrame()
    {
        _ring.Transform.Rotation = Quaternion.Identity;
        _ring.Transform.Position = Transform.Position with { Y = RING_HEIGHT };
    }

    private void Explode()
    {
        Transform.LocalRotation = Quaternion.Identity;
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE, EXPLOSION_RADIUS, false);
        GadgetsPool.Instance.AddToPool(Object);
    }
}
