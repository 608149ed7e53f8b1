/*
 * Strikes when the player is in reach and it isn't stunned, and otherwise spits if he is far
 * enough away. SpitAttack stands still, starts the clip, waits briefly, then sprays its rings one
 * after another. _spitStartAngle is carried from ring to ring and from attack to attack, so the
 * gaps keep shifting.
 */
namespace Drossen;

/// <summary>Throws rings of projectiles with gaps from afar; near the player it only strikes.</summary>
public sealed class SixArmedZombie : AbstractSpittingEnemy
{
    private const float CLOSE_DISTANCE = 15, CLOSE_SPEED = 2, MIN_SPIT_SHARE = 2.1f, DRAW_DURATION = 0.4f, WAIT_BETWEEN_SPITS = 0.5f;
    private const int TOT_SPITS = 3, RING = 16, SPIT_ANGLE = 24, SPIT_TURN = 12;

    private int _spitStartAngle;

    protected override (float, float, float) StunRule => (0.5f, 1, 0.65f);
    protected override float Pace => !Stunned && DistanceFromPlayer() < CLOSE_DISTANCE ? CLOSE_SPEED : base.Pace;

    /// <summary>All of them are equally fast.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        Speed = _baseSpeed;
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/six-armed-zombie-activated", 1.5f);
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (CanStrike(distance) && !Stunned)
        {
            Transform.Rotation = FacingPlayer;
            MeleeAttack(Rng.Chance(0.5f) ? "meleeAttack" : "meleeAttackMirrored");
        }
        else if (distance > MIN_SPIT_SHARE * _maxMeleeAttackDistance && CanSpit(distance))
            Run(SpitAttack());
        return false;
    }

    protected override void MeleeAttackClimax() => Strike(_attackCenter.Transform.Position, _meleeAttackRadius, _meleeAttackDamage);

    private IEnumerator<Wait> SpitAttack()
    {
        StandsStill = true;
        // The rest is started only at the end of the volley, 1.9 s later (0.4 + 3 times 0.5).
        _spitRest.Hold();
        _animator.Trigger("spit");
        yield return Wait.Seconds(DRAW_DURATION);
        for (int i = 0; i < TOT_SPITS; i++)
        {
            Play("Enemies/six-armed-projectile", 4);
            EnemySpit.Spray(this, "SixArmedZombieProjectile", _spitAttackDamage, _spitStartAngle, SPIT_ANGLE, RING);
            // Half of SPIT_ANGLE, so each ring aims between the shots of the one before: 0, 12,
            // 24, and the next attack begins at 36.
            _spitStartAngle += SPIT_TURN;
            yield return Wait.Seconds(WAIT_BETWEEN_SPITS);
        }
        StandsStill = false;
        _spitRest.Start(_spitAttackCooldownDuration);
    }
}
