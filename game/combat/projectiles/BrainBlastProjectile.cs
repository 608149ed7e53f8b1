/*
 * Init launches it, OnPhysics turns it toward the player before the base class moves it, and
 * OnMeet makes it explode on a wall or a victim. If its Life ends first, the base class returns it
 * to the pool without an explosion.
 */
namespace Drossen;

/// <summary>Flies at the player until it is near, then straight on: whoever steps aside at the last moment is missed.</summary>
public sealed class BrainBlastProjectile : FlyingProjectile
{
    internal const string NAME = "BrainBlastProjectile";
    private const float AUTO_DESTROY_DELAY = 2, SPEED = 47, EXPLOSION_RADIUS = 15, FOLLOW_PLAYER_UNTIL_DISTANCE = 10;
    private const int DAMAGE_DEALT = 40;

    private PlayerMain _player = null!;
    private bool _followingPlayer;

    protected override float Life => AUTO_DESTROY_DELAY;

    public void Init(IShooter owner, PlayerMain player)
    {
        (_player, _followingPlayer) = (player, true);
        Launch(owner, owner.Heading, SPEED);
        // Launch halves the speed for enemies; this sets the full 47 again, so it must come after.
        _speed = SPEED;
    }

    protected override void OnPhysics()
    {
        var way = (_player.Transform.Position - Transform.Position) with { Y = 0 };
        if (_followingPlayer)
            Transform.Yaw = Angle.Of(way);
        // Once false it stays false: after coming within 10, measured flat, it doesn't turn again
        // even if the player runs away.
        _followingPlayer &= way.Length() >= FOLLOW_PLAYER_UNTIL_DISTANCE;
        base.OnPhysics();
    }

    protected override void OnMeet(Collider collider)
    {
        int layer = collider.Object.Layer;
        // A dashing player is passed through. The base class meets each collider once in a flight,
        // so the end of the dash doesn't bring a late hit.
        bool isVictim = CollidingWithKillable(layer) && (layer == PlayerLayer ? !_player.Dashing : layer != _ownerLayer) && collider.GetAbove<IKillable>() != null;
        if (isVictim || CollidingWithEnvironmentOrFloorRoofOrCover(layer))
            Explode();
    }

    public void Explode()
    {
        // The projectile itself is given as the blast's owner. The player takes 40 from it, others
        // 80.
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE_DEALT, EXPLOSION_RADIUS, _ownerLayer == PlayerLayer, stopsAtWalls: true);
        Return();
    }
}
