/*
 * Rolls about until the player is near and in sight, then stands still and breathes fire at him.
 * CheckForAttack triggers the clip and sets Attacking and StandsStill; FireStart, Scorch,
 * PreAttackComplete and PostAttackComplete carry the attack on, and the last one clears both flags
 * and starts the cooldown.
 */
namespace Drossen;

/// <summary>Breathes in as a warning, then breathes fire for two seconds, then rests.</summary>
public sealed class HeadEnemy : AbstractEnemy
{
    private const float
        ATTACK_COOLDOWN_DURATION = 3, FIND_PLAYER_RADIUS = 20, WHEELS_ARBITRARY_SPEED = 20,
        TURN_IN_FIRE = 0.06f, FIRE_WIDTH = 1, FIRE_SPREAD = 0.12f;

    internal int _attackDamage;
    internal ParticleSystem _fire = null!;
    private float _wheels;

    protected override void OnEnable()
    {
        base.OnEnable();
        Play("Enemies/shooting-drossen-scream");
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/shooting-drossen-scream");
        StartCheckForAttack();
    }

    protected override void Live()
    {
        base.Live();
        // The angle grows with the speed of the agent, so the wheels stop when it stands: at speed
        // 3 it adds 60 per second.
        _wheels += _agent.Velocity.Length() * WHEELS_ARBITRARY_SPEED * Time.Delta;
        _animator.Bone("wheels").Turn = _animator.Bone("rear").Turn = new(_wheels, 0, 0);
        // Follows him only slowly after the full turn in CheckForAttack, so he can run out of the
        // fire.
        if (Attacking)
            TurnToPlayer(TURN_IN_FIRE);
    }

    protected override bool CheckForAttack()
    {
        if (!IsPlayerWithin(Transform.Position, FIND_PLAYER_RADIUS) || !IsPlayerInSight(FIND_PLAYER_RADIUS))
            return false;
        Attacking = StandsStill = true;
        Transform.Rotation = FacingPlayer;
        _animator.Trigger("attack");
        Play("Enemies/head-breath");
        return true;
    }

    private void FireStart() => _fire.Play();

    /// <summary>Burns everything in a cone ahead of it.</summary>
    private void Scorch()
    {
        // The strike is centred at the player's distance but in its own forward direction, so it
        // misses a player who has got aside. It widens with distance: 2.2 at 10, and 3.4 at the
        // limit of 20.
        float distance = Math.Min(DistanceFromPlayer(), FIND_PLAYER_RADIUS);
        Strike(Transform.Position + Transform.Forward * distance, FIRE_WIDTH + FIRE_SPREAD * distance, _attackDamage);
    }

    private void PreAttackComplete()
    {
        _fire.Stop();
        _animator.Trigger("stopAttack");
    }

    private void PostAttackComplete()
    {
        Attacking = StandsStill = false;
        StartAttackCooldown(ATTACK_COOLDOWN_DURATION);
    }

    protected override void OnDeath() => _fire.Stop();
}
