/*
 * Pushes bodies of the environment and blasts killables outside its own layer, both with a force
 * of 200 * 25 = 5000.
 */
namespace Drossen;

/// <summary>Hurts more, and pushes less.</summary>
public sealed class NeuroShield() : BlastShield("NeuroShieldBarrier", RADIUS, 0.1f, COOLDOWN_TIME)
{
    private const int DAMAGE = 200;
    private const float COOLDOWN_TIME = 50, RADIUS = 16, FORCE_MULTIPLIER = 25;

    protected override void Hit(SceneObject o, IKillable? victim)
    {
        // The layer decides first, so a killable on the environment layer is pushed but not
        // damaged.
        if (o.Layer == Layers.Number("Environment"))
            o.Get<Body>()?.PushFrom(Transform.Position, DAMAGE * FORCE_MULTIPLIER, RADIUS);
        else if (o.Layer != Object.Layer)
            victim?.TakeBlast(new(DAMAGE, Transform.Position, DAMAGE * FORCE_MULTIPLIER), RADIUS);
    }
}
