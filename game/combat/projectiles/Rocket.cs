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

    /// Beside the volunteer, an enemy's rocket is never worse than on him.
    private void Explode(int colliderLayer)
    {
        bool isOwn = _owner.Object.Layer == PlayerLayer, isOnPlayer = colliderLayer == PlayerLayer;
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(
            Transform.Position, _owner.Object, isOnPlayer ? DAMAGE_ON_PLAYER : DAMAGE_DEALT, EXPLOSION_RADIUS, isOwn,
            playersShare: isOwn || isOnPlayer ? 1 : DAMAGE_ON_PLAYER / (float)DAMAGE_DEALT);
        Return();
    }
}
