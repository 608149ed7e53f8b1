/*
 * Bites if CanStrike allows it, else spits if CanSpit does. CheckForAttack only starts the spit
 * clip and the rest; the projectiles leave in Spit.
 */
namespace Drossen;

/// <summary>Bites when near, and spits a fan of projectiles from afar.</summary>
public sealed class SpiderEnemy : AbstractSpittingEnemy
{
    private const float SPIT_ANGLE = 6, SPIT_RANDOMNESS = 3;
    private const int SALIVAS_ON_EACH_SIDE = 3;

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/spider-hiss", 2);
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (CanStrike(distance))
            MeleeAttack();
        else if (CanSpit(distance))
        {
            _spitRest.Start(_spitAttackCooldownDuration);
            _animator.Trigger("spit");
        }
        return false;
    }

    /// <summary>
    /// Starts 18 degrees to one side of Heading and steps by 6, so seven projectiles cover -18 to
    /// +18 around a middle one.
    /// </summary>
    private void Spit() => SpitAt(Heading - SALIVAS_ON_EACH_SIDE * SPIT_ANGLE, SPIT_ANGLE, 2 * SALIVAS_ON_EACH_SIDE + 1, SPIT_RANDOMNESS);

    protected internal override void Step() => Play("Enemies/spider-step");
}
