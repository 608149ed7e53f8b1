/*
 * Pushes bodies that aren't killable, and damages and pushes killables outside its own layer with
 * the same force.
 */
namespace Drossen;

/// <summary>Hurls away all that can be moved.</summary>
public sealed class PressureShield() : BlastShield("PressureShieldBarrier", RADIUS, 0, COOLDOWN_TIME)
{
    private const int DAMAGE = 100;
    private const float COOLDOWN_TIME = 36, RADIUS = 20, REPULSION_FORCE = 18000;

    protected override void Hit(SceneObject o, IKillable? victim)
    {
        // A killable on the shield's own layer matches neither branch and is left alone.
        if (victim == null)
            o.Get<Body>()?.PushFrom(Transform.Position, REPULSION_FORCE, RADIUS);
        else if (o.Layer != Object.Layer)
            victim.TakeBlast(new(DAMAGE, Transform.Position, REPULSION_FORCE), RADIUS);
    }
}
