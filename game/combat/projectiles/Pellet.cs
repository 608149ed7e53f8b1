/*
 * Init gives each pellet a random direction and speed, OnPhysics lowers its damage before each
 * step, and OnMeet deals what is left. A wall ends the flight; a victim does so only by chance.
 */
namespace Drossen;

/// <summary>One of the pellets of a shotgun. Its damage falls with the distance, and some pass through their victims.</summary>
public sealed class Pellet : FlyingProjectile
{
    private const float
        AUTO_DESTROY_DELAY = 1, MIN_SPEED = 140, MAX_SPEED = 180, MAX_RANDOMNESS = 2,
        DAMAGE_DECREASE_FACTOR = 0.92f, DECREASES_A_SECOND = 30, MIN_DECREASING_DAMAGE = 1.3f,
        PASS_THROUGH_ENEMIES_PROBABILITY = 0.35f, OTHER_SIDES_SHARE = 0.55f;

    private float _damage, _bulletForce;

    protected override float Life => AUTO_DESTROY_DELAY;

    public void Init(IShooter owner, float customAngle, float damageDealt, float bulletForce)
    {
        Launch(owner, customAngle + Rng.Range(-MAX_RANDOMNESS, MAX_RANDOMNESS), Rng.Range(MIN_SPEED, MAX_SPEED));
        // Launch must come first, since it sets _ownerLayer. A damage of 20 becomes 11 for anyone
        // but the player.
        _damage = _ownerLayer == PlayerLayer ? damageDealt : damageDealt * OTHER_SIDES_SHARE;
        _bulletForce = bulletForce;
    }

    protected override void OnPhysics()
    {
        // A tenth of a second leaves about 78%: 20 falls to 15.6. The limit keeps the cast in
        // OnMeet from giving 0: with a step of 0.02, 1.31 falls to about 1.25 and then stays,
        // which still counts as 1.
        if (_damage > MIN_DECREASING_DAMAGE)
            _damage *= MathF.Pow(DAMAGE_DECREASE_FACTOR, DECREASES_A_SECOND * Time.RealStep);
        base.OnPhysics();
    }

    protected override void OnMeet(Collider collider)
    {
        if (IsStoppedBy(collider))
        {
            Whistle();
            CreateDebris(collider);
            Return();
        }
        else if (MayDamage(collider))
        {
            DrawBlood(Damage(collider, (int)(_damage * BulletsDamageIncreaser.MultiplierValue), _bulletForce), "BloodGraze");
            // About 35% fly on, with their damage unchanged by the hit.
            if (Rng.Value > PASS_THROUGH_ENEMIES_PROBABILITY)
                Return();
        }
    }
}
