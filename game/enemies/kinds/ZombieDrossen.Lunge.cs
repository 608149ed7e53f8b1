namespace Drossen;

/// <summary>Now and then one of them leaps at a player who keeps them at a distance. It stops, screams and glows first, and lands where he stood then.</summary>
public sealed partial class ZombieDrossen
{
    private const float NEAREST_LUNGE = 7, FARTHEST_LUNGE = 15, CROUCH = 0.3f, WIND_UP = 0.25f, LEAP = 0.36f, LEAP_SPEED = 32, LUNGE_REST = 7;

    internal bool _lunges;
    private bool _isLeaping;

    protected override bool StrikesHard => base.StrikesHard || _isLeaping;

    protected override bool CheckForAttack()
    {
        if (base.CheckForAttack())
            return true;
        if (!CanLunge())
            return false;
        Run(Lunge());
        return true;
    }

    private bool CanLunge() =>
        _lunges && CanGetDamage
        && DistanceFromPlayer() is > NEAREST_LUNGE and < FARTHEST_LUNGE && IsPlayerInSight(FARTHEST_LUNGE)
        && (!Player._respite.IsRunning || Player.Siege.TakesChance());

    private IEnumerator<Wait> Lunge()
    {
        Player._respite.Start(LUNGE_REST);        // no other one may leap for a while
        Attacking = StandsStill = true;
        Play("Enemies/zombie-drossen-scream", 1.5f, pitch: 1.4f);
        yield return Wait.Seconds(CROUCH);
        Attack();
        yield return Wait.Seconds(WIND_UP);
        Transform.Rotation = FacingPlayer;
        var target = LandingPlace();
        (StandsStill, _isLeaping) = (false, true);
        for (float t = 0; t < LEAP && !_isHolding; t += Time.Delta)
        {
            _agent.Destination = target;
            _agent.Velocity = Transform.Forward * LEAP_SPEED;
            yield return Wait.Frame;
        }
        _isLeaping = false;
        if (!_isHolding)
            StartAttackCooldown(_attackCooldownDuration);
    }
}
