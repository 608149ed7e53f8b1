/*
 * Butts a player who stands beside it and charges at one farther off. Charge paws, fixes a
 * direction and sets _isCharging; from then on OnPhysics moves the body until a wall, the player
 * or a missing floor ends the run. RunInto handles both kinds of collision, gives the body back to
 * the agent and starts Recover, which waits and then begins the attack checks again. Running off
 * the floor kills it, and _isFalling makes OnDeath drop it into the hole.
 */
namespace Drossen;

/// <summary>Warns with its feet and then runs straight ahead until it hits something. The player has to step aside.</summary>
public sealed class ChargingEnemy : AbstractEnemy
{
    private const float
        MIN_DISTANCE_TO_DAMAGE_PLAYER = 1, PAWING_DURATION = 0.6f, MOST_SQUASHED = 0.5f, IMPACT_DURATION = 1, REBOUND = 30, FALL_SPEED = 30, ABYSS = 14;

    private static readonly Vector3 BREAST = new(0, 1.5f, 0);

    internal float _maxAttackDistance, _enableAttackDelay, _chargingSpeed;
    internal int _attackDamage;
    internal SceneObject _geometry = null!;
    internal ParticleSystem _dust = null!;
    /// <summary>
    /// _attackingScale repeats the scale of the geometry, so change both through Squash. The
    /// direction stays fixed for a whole run.
    /// </summary>
    private Vector3 _attackingScale = Vector3.One, _chargingDirection;
    private bool _isCharging, _hasBeenSeen, _isFalling, _isSecondRun;

    protected override float CheckForAttackInterval => 0.5f;

    protected override void OnEnable()
    {
        base.OnEnable();
        // Clears what an earlier life may have left, so that it can charge on sight again and its
        // corpse doesn't fall without a hole.
        _isCharging = _hasBeenSeen = _isFalling = _isSecondRun = false;
        Squash(Vector3.One);
    }

    private void Squash(Vector3 scale) => _geometry.Transform.LocalScale = _attackingScale = scale;

    /// <summary>Charges as soon as it is visible, even if it was not awake.</summary>
    protected override void OnCustomBecameVisible()
    {
        base.OnCustomBecameVisible();
        if (Dead || _hasBeenSeen)
            return;
        // Set once per enabling, so coming into view again doesn't start a second series of
        // checks.
        _hasBeenSeen = true;
        StartCheckForAttack();
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        // Tested first, because a player this near is also within the range of a charge.
        if (IsBeside(distance))
        {
            _animator.Trigger("butt");
            DrawBreath();
            StartAttackCooldown(_enableAttackDelay);
        }
        else if (distance <= _maxAttackDistance && IsPlayerInSight(_maxAttackDistance))
            Run(Charge());
        else
            return false;
        // True means that an attack has begun. The next check then comes from the attack cooldown
        // or, after a charge, from Recover.
        return true;
    }

    private bool IsBeside(float distance) => distance <= _agent.StoppingDistance + MIN_DISTANCE_TO_DAMAGE_PLAYER;

    /// <summary>Called by its clip: a blow with the horns at the player in front of it.</summary>
    private void AttackClimax()
    {
        // Measured again at the climax, so a player who has stepped back since the clip began is
        // not hurt.
        if (IsBeside(DistanceFromPlayer()))
            DamagePlayer(_attackDamage);
    }

    private IEnumerator<Wait> Charge()
    {
        // Becoming visible can start a charge before it has been activated.
        if (!Activated)
            Activate();
        StandsStill = true;
        _animator.Trigger("paw");
        Play("Enemies/charging-enemy-snort", 2);
        for (float t = 0; t < PAWING_DURATION; t += Time.Delta)
        {
            TurnToPlayer();
            yield return Wait.Frame;
        }
        // Taken once, after the pawing, and flattened so that it runs level. Later moves of the
        // player don't bend the run, which is what lets him dodge.
        _chargingDirection = Misc.Direction(Transform.Position, Player.Transform.Position) with { Y = 0 };
        Transform.Rotation = Angle.Look(_chargingDirection);
        // The agent must let go of the body, since OnPhysics now sets the position itself. RunInto
        // enables it again.
        _agent.Enabled = false;
        _isCharging = Attacking = true;
        _dust.Play();
    }

    protected override void Live()
    {
        base.Live();
        // Gets narrower by 1 per second, so from full width it reaches 0.5 after half a second of
        // running.
        if (_isCharging && _attackingScale.X > MOST_SQUASHED)
            Squash(_attackingScale with { X = _attackingScale.X - Time.Delta });
    }

    protected override void OnPhysics()
    {
        if (!_isCharging)
            return;
        Transform.Position += _chargingDirection * (_chargingSpeed * Time.Step);
        // The wall is tested before the floor, so at a wall it rebounds even where the floor has
        // ended.
        if (IsWallAhead())
            RunInto(isPlayer: false);
        else if (!Physics.Ray(Transform.Position + Vector3.UnitY, -Vector3.UnitY, 2, Layers.Mask("FloorRoof"), out _))
        {
            // Must be set before Die, because OnDeath and CreateBloodsplat read it. The ray starts
            // 1 above its position and is 2 long, so floor down to 1 below still carries it.
            _isFalling = true;
            Die();
        }
    }

    /// <summary>Tests for a wall ahead, since a wall that it touched from the start causes no new contact.</summary>
    private bool IsWallAhead() => Physics.Ray(Transform.Position + BREAST, _chargingDirection, _agent.Radius, EnvironmentLayerMask, out _);

    protected override void OnTriggerEnter(Collider other)
    {
        bool isPlayer = other.Object.Layer == Player.Object.Layer;
        // RunInto clears _isCharging, so further contacts after the first collision do nothing.
        if (_isCharging && (isPlayer || other.Object.Layer == Layers.Number("Environment")))
            RunInto(isPlayer);
    }

    private void RunInto(bool isPlayer)
    {
        if (isPlayer)
            DamagePlayer(_attackDamage);
        else
            Shake(0.15f, 0.5f);
        StopCharging();
        _agent.Enabled = true;
        _body.Push(-_chargingDirection * REBOUND, Push.Velocity);
        Play("Enemies/hand-impact", 2);
        Misc.CreateDebris(Transform.Position + _chargingDirection * 2);
        Run(ShowImpact());
        Run(Recover());
    }

    private void StopCharging()
    {
        _isCharging = Attacking = false;
        _dust.Stop();
    }

    /// <summary>
    /// X returns to full width at once, while Z bounces from 0.5 back to 1 within a second.
    /// </summary>
    private IEnumerator<Wait> ShowImpact() => Change.Over(IMPACT_DURATION, t => Squash(new(1, 1, Easing.EaseOutBounce(MOST_SQUASHED, 1, t))));

    private IEnumerator<Wait> Recover()
    {
        // The flag flips with each collision on nightmare: after the first it is true and the wait
        // is 1 second, after the second it is false and the full delay applies. On other
        // difficulties it stays false.
        _isSecondRun = IsNightmare && !_isSecondRun;        // on nightmare it charges twice in a row
        yield return Wait.Seconds(_isSecondRun ? IMPACT_DURATION : _enableAttackDelay);
        StandsStill = false;
        StartCheckForAttack();
    }

    protected override void OnDeath()
    {
        // Ends the movement in OnPhysics and the dust, as death can come in the middle of a run.
        StopCharging();
        Squash(Vector3.One);
        if (_isFalling)
            Run(FallIntoHole());
    }

    protected override void CreateBloodsplat(Vector3 away, Bloodsplat.Cause cause)
    {
        if (!_isFalling)
            base.CreateBloodsplat(away, cause);
    }

    private IEnumerator<Wait> FallIntoHole()
    {
        // At 30 units per second a fall from height 0 takes about 0.47 seconds; then the body is
        // hidden.
        while (Transform.Position.Y > -ABYSS)
        {
            Transform.Position -= new Vector3(0, FALL_SPEED * Time.Delta, 0);
            yield return Wait.Frame;
        }
        _skin.Show(false);
    }
}
