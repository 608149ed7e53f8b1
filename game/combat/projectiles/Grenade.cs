/*
 * The physics body carries the grenade: Init frees and pushes it, and walls only make it bounce. A
 * victim in the trigger or the timer from OnEnable calls Explode, which takes an Explosion from
 * its pool and returns the grenade to its own.
 */
namespace Drossen;

/// <summary>Thrown by a launcher: bounces, and explodes on its first victim or after a second.</summary>
public sealed class Grenade : AbstractProjectile
{
    private const int DAMAGE_DEALT = 475;
    private const float AUTO_EXPLODE_DELAY = 1, SHOOT_FORCE = 3950;
    internal const float EXPLOSION_RADIUS = 15;

    internal Body _body = null!;

    /// <summary>
    /// The second counts from enabling, not from the push, so Init should follow at once.
    /// </summary>
    protected override void OnEnable() => Run(AutoExplode());

    public void Init(IShooter owner)
    {
        SetOwner(owner);
        // Needs the _ownerLayer that SetOwner has just stored.
        PassThroughOwnSide();
        Transform.Angles = new(0, owner.Heading, 0);       // it tumbled the last time
        // OnDisable left the body kinematic, and such a body ignores a push, so this comes first.
        _body.IsKinematic = false;
        _body.Wake();
        _body.Push(Transform.Forward * SHOOT_FORCE);
    }

    private IEnumerator<Wait> AutoExplode()
    {
        yield return Wait.Seconds(AUTO_EXPLODE_DELAY);
        Explode();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        int layer = other.Object.Layer;
        // The thrower's own layer doesn't set it off.
        if (CollidingWithKillable(layer) && layer != _ownerLayer && other.GetAbove<IKillable>() != null)
            Explode();
    }

    private void Explode()
    {
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE_DEALT, EXPLOSION_RADIUS, _owner.Object.Layer == PlayerLayer);
        ProjectilesPool.Instance.AddToPool(Object);
    }

    protected override void OnDisable() => _body.IsKinematic = true;
}
