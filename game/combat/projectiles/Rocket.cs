namespace Drossen;

/// <summary>Explodes on the first wall or victim; if it meets neither it vanishes.</summary>
public sealed class Rocket : FlyingProjectile
{
    private const int DAMAGE_DEALT = 975, DAMAGE_ON_PLAYER = 139;
    private const float AUTO_DESTROY_DELAY = 2, SPEED = 45, MAX_RANDOMNESS = 1, AT_HAND = 4;
    internal const float EXPLOSION_RADIUS = 15;

    protected override float Life => AUTO_DESTROY_DELAY;

    public void Init(IShooter owner) => Launch(owner, owner.Heading + Rng.Range(-MAX_RANDOMNESS, MAX_RANDOMNESS), SPEED);

    protected override void OnMeet(Collider collider)
    {
        int layer = collider.Object.Layer;
        if (CollidingWithEnvironmentOrFloorRoofOrCover(layer) || CollidingWithKillable(layer) && !IsSpared(layer) && collider.GetAbove<IKillable>() != null)
            Explode(layer);
    }

    /// <summary>A rocket of the player's own turret spares him while he stands beside it.</summary>
    private bool SparesPlayer => _ownerLayer == PlayerLayer && _owner is not PlayerMain && Vector3.Distance(PlayerMain.Instance.Transform.Position, _owner.Object.Transform.Position) < AT_HAND;

    private bool IsSpared(int layer) => layer == PlayerLayer ? PlayerMain.Instance.Dashing || SparesPlayer : layer == _ownerLayer;

    /// <summary>An enemy's rocket that explodes beside the player must not hurt him more than a direct hit.</summary>
    private void Explode(int colliderLayer)
    {
        bool isOwn = _owner.Object.Layer == PlayerLayer, isOnPlayer = colliderLayer == PlayerLayer;
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(
            Transform.Position, _owner.Object, isOnPlayer ? DAMAGE_ON_PLAYER : DAMAGE_DEALT, EXPLOSION_RADIUS, isOwn,
            playersShare: SparesPlayer ? 0 : isOwn || isOnPlayer ? 1 : DAMAGE_ON_PLAYER / (float)DAMAGE_DEALT);
        Return();
    }
}
