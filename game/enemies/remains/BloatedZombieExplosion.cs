/*
 * Plays the particles, then finds the colliders around the place, pushes bodies of the environment
 * and deals a blast to whatever is killable. The given zombie is passed along as the source of
 * both particles and blast.
 */
namespace Drossen;

/// <summary>The burst of a bloated enemy, which hurts everybody around it and may make others burst.</summary>
public sealed class BloatedZombieExplosion : PooledBurst
{
    private const float EXPLOSION_FORCE_MULTIPLIER = 100, EXPLOSION_RADIUS = 8, REACH = 4;

    private readonly List<Collider> _victims = [];

    public void Init(Vector3 place, int maxExplosionDamage, SceneObject zombie)
    {
        _particles.Get<TouchingParticles>()!._owner = zombie;
        Play(place, Vector3.UnitZ);
        float force = maxExplosionDamage * EXPLOSION_FORCE_MULTIPLIER;
        // REACH alone decides who is hit: EXPLOSION_RADIUS, twice as large, is only handed on with
        // the force, which is 3000 for a damage of 30.
        Physics.OverlapSphere(place, REACH, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            if (collider.Object.Layer == Layers.Number("Environment"))
                collider.Object.Get<Body>()?.PushFrom(place, force, EXPLOSION_RADIUS);
            collider.Object.Get<IKillable>()?.TakeBlast(new(maxExplosionDamage, place, force, IsHard: true, By: zombie), EXPLOSION_RADIUS);
        }
    }
}
