/*
 * Init launches the spit with a random spread, and OnMeet ends its flight at an obstacle or at a
 * killable on another layer than the owner's.
 */
namespace Drossen;

/// Spat by spiders and worse. It passes those of its owner's side.
public sealed class SpiderSaliva : FlyingProjectile
{
    private const float AUTO_DESTROY_DELAY = 3, SPEED = 30, ENEMIES_SPEED_MULTIPLIER = 0.75f;

    private int _damageDealt;

    protected override float Life => AUTO_DESTROY_DELAY;

    /// <param name="maxRandomness">Degrees to either side.</param>
    public void Init(IShooter owner, float customAngle, float maxRandomness, int damageDealt)
    {
        _damageDealt = damageDealt;
        Launch(owner, customAngle + Rng.Range(-maxRandomness, maxRandomness), SPEED);
        // Replaces the speed given to Launch: 30 * 0.75 = 22.5 for an owner on the Enemies layer.
        _speed = _ownerLayer == Layers.Number("Enemies") ? SPEED * ENEMIES_SPEED_MULTIPLIER : SPEED;
    }

    protected override void OnMeet(Collider collider)
    {
        int layer = collider.Object.Layer;
        if (IsStoppedBy(collider))
            CreateDebris(collider);
        else if (CollidingWithKillable(layer) && layer != _ownerLayer)
            Damage(collider, _damageDealt, 0);
        else
            return;
        // Reached only after debris or damage; whatever else it meets, it flies on through.
        Return();
    }
}
