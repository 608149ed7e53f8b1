/*
 * Init launches the bolt at the yaw it is given, without any spread of its own. OnMeet then draws
 * the burst, deals the damage and ends the flight, each under its own condition.
 */
namespace Drossen;

/// <summary>The slow glowing bolt of the plasma rifle.</summary>
public sealed class PlasmaBullet : FlyingProjectile
{
    private const float AUTO_DESTROY_DELAY = 1, SPEED = 100;

    private int _damageDealt;
    private float _bulletForce;

    protected override float Life => AUTO_DESTROY_DELAY;

    /// <param name="yaw">Where it flies to.</param>
    public void Init(IShooter owner, int damageDealt, float bulletForce, float yaw)
    {
        (_damageDealt, _bulletForce) = (damageDealt, bulletForce);
        Launch(owner, yaw, SPEED);
    }

    protected override void OnMeet(Collider collider)
    {
        bool isStopped = IsStoppedBy(collider), damages = MayDamage(collider);
        // Wider than the test for damage: a body of the shooter's own side shows the burst too,
        // but the bolt flies on unspent.
        if (isStopped || CollidingWithKillable(collider.Object.Layer))
            CreateDebris(collider);
        if (damages)
            Damage(collider, (int)(_damageDealt * EnergyDamageIncreaser.MultiplierValue), _bulletForce);
        if (isStopped || damages)
            Return();
    }

    /// <summary>
    /// Replaces the chips, the sparks and the flash of the shield with one burst toward the
    /// shooter.
    /// </summary>
    protected override void CreateDebris(Collider hit) => Burst("PlasmaImpactParticles", Misc.Direction(Transform.Position, _owner.Object.Transform.Position));
}
