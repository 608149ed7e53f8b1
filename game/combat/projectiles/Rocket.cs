namespace Drossen;

/// Explodes on the first wall or victim; spent, it vanishes.
public sealed class Rocket : FlyingProjectile
{
    private const int DAMAGE_DEALT = 975, DAMAGE_ON_PLAYER = 139;
    private const float AUTO_DESTROY_DELAY = 2, SPEED = 45, EXPLOSION_RADIUS = 15, MAX_RANDOMNESS = 1;

    protected override float Life => AUTO_DESTROY_DELAY;

    public void Init(IShooter owner) => Launch(owner, owner.angle + Rng.Range(-MAX_RANDOMNESS, MAX_RANDOMNESS), SPEED);

    protected override void OnMeet(Collider collider)
    {
        int layer = collider.Object.Layer;
        if (CollidingWithEnvironmentOrFloorRoofOrCover(layer) || CollidingWithKillable(layer) && !IsSpared(layer) && collider.GetAbove<IKillable>() != null)
            Explode(layer);
    }

    private bool IsSpared(int layer) => layer == PlayerLayer ? PlayerMain.Instance.dashing : layer == _ownerLayer;

    private void Explode(int colliderLayer)
    {
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(
            Transform.Position, _owner.Object, colliderLayer == PlayerLayer ? DAMAGE_ON_PLAYER : DAMAGE_DEALT, EXPLOSION_RADIUS, _owner.Object.Layer == PlayerLayer);
        Return();
    }
}
