/*
 * Chooses between a blow, a jet of vomit at middle range and a sweeping spit, and bursts when it
 * dies. CheckForAttack starts an attack by triggering a clip; the vomit and spit methods then do
 * their work at later moments. Both ranged attacks share _spitRest, which is held when one begins
 * and started with that attack's own cooldown when it ends. Life drives the size of the belly.
 */
namespace Drossen;

/// <summary>Swells with each hit until it bursts and hurts everybody around it, other enemies too.</summary>
public sealed class BloatedZombieEnemy : AbstractSpittingEnemy
{
    private const float SPREAD_ANGLE = 20 / 3f, WAIT_BETWEEN_SPITS = 0.1f, MOST_SWOLLEN = 0.45f, LEGS_PROBABILITY = 0.5f;
    private const int STEPS_TO_EACH_SIDE = 5;
    private static readonly Vector3 _bellyHeight = new(0, 2, 0);

    internal float _maxVomitAttackDistance, _vomitAttackCooldownDuration;
    internal int _maxExplosionDamage;
    internal ParticleSystem _vomitPS = null!;
    /// <summary>Its legs sometimes remain standing for a moment after it has burst.</summary>
    internal SceneObject _legs = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        _legs.Active = false;
        Swell();
    }

    /// <summary>
    /// Size runs from 1 at full life to 1.45 at none: with half its life left it is 1 + 0.45 * 0.5
    /// = 1.225. The cast keeps the fraction in the division.
    /// </summary>
    private void Swell() => _animator.Bone("belly").Size = 1 + MOST_SWOLLEN * (1 - (float)Life / _originalLife);

    protected override void OnHurt(in Blow blow) => Swell();

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/bloated-zombie-activated", 2);
    }

    /// <summary>
    /// Returns false on every path, even when it has just begun an attack; Attacking and _spitRest
    /// are what keep attacks from overlapping. The order matters: a blow goes before vomit, and
    /// vomit before spit.
    /// </summary>
    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (Attacking)
            return false;
        if (CanStrike(distance))
            MeleeAttack();
        else if (distance <= _maxVomitAttackDistance && !_spitRest.IsRunning && !IsWallBetween())
            VomitAttack();
        else if (CanSpit(distance))
        {
            // Held until Sweep ends and starts the real cooldown, so no second spit begins in
            // between.
            _spitRest.Hold();
            _animator.Trigger("spit");
        }
        return false;
    }

    private void VomitAttack()
    {
        Attacking = true;
        _spitRest.Hold();
        _animator.Trigger("vomit");
    }

    private void Vomit()
    {
        Play("Enemies/bloated-zombie-vomit", 3, Rng.Range(0.9f, 1.1f));
        _vomitPS.Play();
    }

    private void VomitAttackEnd()
    {
        Attacking = false;
        _vomitPS.Stop();
        _spitRest.Start(_vomitAttackCooldownDuration);
    }

    private void Spit() => Run(Sweep());

    /// <summary>Turns the jet of acid to the right and back.</summary>
    private IEnumerator<Wait> Sweep()
    {
        // Two passes of 11 shots: way 1 goes from -33.3 to +33.3 around Heading, way -1 goes back.
        // With 0.1 seconds after each shot the sweep takes about 2.2 seconds, and only then does
        // the cooldown begin.
        for (int way = 1; way >= -1; way -= 2)
            for (int i = -STEPS_TO_EACH_SIDE; i <= STEPS_TO_EACH_SIDE; i++)
            {
                SpitAt(Heading + way * i * SPREAD_ANGLE, 0, 1);
                yield return Wait.Seconds(WAIT_BETWEEN_SPITS);
            }
        _spitRest.Start(_spitAttackCooldownDuration);
    }

    protected internal override void Step() => Tread("Enemies/bloated-zombie-step", 1.35f);

    protected override void OnDeath()
    {
        ShakeNear(0.35f, 2);
        _vomitPS.Stop();
        // The whole skin vanishes at once; the legs, shown half of the time, are a separate
        // object.
        _skin.Show(false);
        _legs.Active = Rng.Chance(LEGS_PROBABILITY);
        Play("Enemies/bloated-zombie-explosion", 4);
        MiscPool.Instance.GetFromPool<BloatedZombiePieces>("BloatedZombiePieces")?.Init(Transform.Position);
        MiscPool.Instance.GetFromPool<BloatedZombieExplosion>("BloatedZombieExplosion")?.Init(Transform.Position + _bellyHeight, _maxExplosionDamage, Object);
    }
}
