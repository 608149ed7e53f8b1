namespace Drossen;

/// <summary>Slams the floor when near, and charges from afar. It can't turn in the last steps of a charge, so the player can step aside. If it sees him but can't reach him, it only rages.</summary>
public sealed class ZombieBigDrossen : AbstractEnemy
{
    private const float
        IGNORE_ATTACK_COOLDOWN_PROBABILITY = 0.3f, ARMED_DISTANCE = 5, NO_EDGE_DISTANCE = 0.5f, EDGE_DISTANCE = 0.1f, MOST_ASTRAY = 1.5f, RAGE_PAUSE = 3;

    internal float _maxMeleeAttackDistance, _minChargeAttackDistance, _maxChargeAttackDistance, _attackCooldownDuration, _meleeAttackRadius;
    internal float _chargeSpeed;
    internal int _meleeAttackDamage, _chargeAttackDamage;
    private bool _charging, _canChargeDamage, _closestEdgeCheckAvailable;

    private bool IsCutOff => float.IsPositiveInfinity(_agent.RemainingDistance);

    protected override void OnEnable()
    {
        base.OnEnable();
        SetCharging(false);
    }

    public override void Activate()
    {
        base.Activate();
        StartCheckForAttack();
        Play("Enemies/zombie-big-drossen-scream");
    }

    /// <summary>Also called during a slam, which is repeated while the player stays near.</summary>
    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (distance <= _maxMeleeAttackDistance)
        {
            if (!Attacking)
                DrawBreath();
            Attacking = true;
            _animator.Trigger("meleeAttack");
        }
        if (StandsStill || distance < _minChargeAttackDistance || !IsPlayerInSight(_maxChargeAttackDistance))
            return false;
        if (IsCutOff)
        {
            Rage();
            return true;
        }
        DrawBreath();
        SetCharging(true);
        return true;
    }

    private void Rage()
    {
        Play("Enemies/zombie-big-drossen-scream");
        _animator.Trigger("meleeAttack");
    }

    /// <summary>Called by the clip when the fists hit the floor. It needs a moment to pull them out.</summary>
    private void MeleeAttackClimax()
    {
        StandsStill = true;
        Strike(Transform.Position, _meleeAttackRadius, _meleeAttackDamage);
        Shake(0.25f);
        ShakeNear(0.25f);
        if (IsCutOff)
            StartAttackCooldown(RAGE_PAUSE);
        else
            StartAttackCooldown(_attackCooldownDuration, IGNORE_ATTACK_COOLDOWN_PROBABILITY);
    }

    private void MeleeAttackEnd() => Attacking = StandsStill = false;

    private void SetCharging(bool charging)
    {
        _charging = charging;
        _canChargeDamage = _closestEdgeCheckAvailable = false;
        _animator.Set("charging", charging);
        if (charging)
            StopAttackCooldown();
    }

    protected override void Live()
    {
        base.Live();
        if (!_charging)
        {
            // An explosion may throw it over an edge while it is stunned by a wall: put it back on the ground.
            if (Activated && !_agent.Enabled && !Navigation.Nearest(Transform.Position, MOST_ASTRAY, out _))
                _agent.Enabled = true;
            if (Activated && IsCutOff)
                TurnToPlayer();
            return;
        }
        if (IsCutOff && !_canChargeDamage)
        {
            SetCharging(false);
            StartCheckForAttack();
            return;
        }
        _agent.Velocity = Transform.Forward * _chargeSpeed;
        if (DistanceFromPlayer() <= ARMED_DISTANCE)
            (_canChargeDamage, _agent.Enabled) = (true, false);
        float edge = Navigation.EdgeDistance(Transform.Position);
        if (edge < EDGE_DISTANCE && _closestEdgeCheckAvailable)
            CrashAgainstObstacle();
        else if (edge > NO_EDGE_DISTANCE)
            _closestEdgeCheckAvailable = true;
    }

    /// <summary>Runs straight ahead during a charge, until it hits something.</summary>
    protected override void OnPhysics()
    {
        if (_canChargeDamage)
            Transform.Position += Transform.Forward * (_chargeSpeed * Time.Step);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        bool isPlayer = other.Object.Layer == Player.Object.Layer;
        if (!_canChargeDamage || !isPlayer && other.Object.Layer != Layers.Number("Environment"))
            return;
        CrashAgainstObstacle();
        if (isPlayer)
            DamagePlayer(_chargeAttackDamage);
    }

    private void CrashAgainstObstacle()
    {
        SetCharging(false);
        _agent.Enabled = false;
        _animator.Trigger("chargingStop");
        Shake(0.5f);
        Play("Enemies/hand-impact");
        Misc.CreateDebris(Transform.Position);
    }

    private void ChargingStopComplete()
    {
        _agent.Enabled = true;
        StartCheckForAttack();
    }

    protected override void OnDeath() => SetCharging(false);
}
