namespace Drossen;

/// Hurls away all that can be moved.
public sealed class PressureShield() : BlastShield("PressureShieldBarrier", RADIUS, 0, COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 36, RADIUS = 20, DAMAGE = 100, REPULSION_FORCE = 18000;

    protected override void Hit(SceneObject o, IKillable? victim)
    {
        if (victim == null)
            o.Get<Body>()?.PushFrom(Transform.Position, REPULSION_FORCE, RADIUS);
        else if (o.Layer != Object.Layer)
            victim.HitByExplosion(DAMAGE, REPULSION_FORCE, Transform.Position, RADIUS);
    }
}
