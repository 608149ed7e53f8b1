namespace Drossen;

/// Hurts more, and pushes less.
public sealed class NeuroShield() : BlastShield("NeuroShieldBarrier", RADIUS, 0.1f, COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 50, RADIUS = 16, DAMAGE = 200, FORCE_MULTIPLIER = 25;

    protected override void Hit(SceneObject o, IKillable? victim)
    {
        if (o.Layer == Layers.Number("Environment"))
            o.Get<Body>()?.PushFrom(Transform.Position, DAMAGE * FORCE_MULTIPLIER, RADIUS);
        else if (o.Layer != Object.Layer)
            victim?.HitByExplosion(DAMAGE, DAMAGE * FORCE_MULTIPLIER, Transform.Position, RADIUS);
    }
}
