namespace Drossen;

/// <summary>The boss of the laboratories, their night watchman. He strikes a player who is near, and calls down monoliths and spits rings at one who is far.</summary>
public sealed class Zuze : AbstractBoss, IShooter
{
    private const float
        SPECIAL_ATTACK_AVAILABILITY_WAIT = 10, SHOOTING_AVAILABILITY_WAIT = 5, CREATE_FALLING_MONOLITH_INTERVAL = 1, ONE_FRAME = 0.001f,
        STONE_DISTANCE = 13, TURN_IN_BLOW = 0.25f, FURY_SPEED = 1.15f, BURIAL_DELAY = 1.5f;
    private const int FALLING_MONOLITHS_AMOUNT = 4, FULL_TURN = 360, SPLASHES = 9;

    private static readonly float[] PHASES = [0.7f, 0.35f];

    internal float _maxAttackDistance, _minShootingDistance, _attackCooldownDuration, _attackRadius;
    internal int _attackDamage, _spitAttackDamage;
    internal SceneObject _attackCenter = null!;
    internal Transform _shootStartPoint = null!;

    private float _specialAttackAvailabilityCounter, _shootingAvailabilityCounter;
    /// <summary>In his fury he calls down monoliths at the next chance, however near the player is.</summary>
    private bool _isFurious, _kneels;
    private Countdown _beingHit, _beingHitByMonolith;
    private Routine? _spitting;

    public Transform ShootStartPoint => _shootStartPoint;
    public Vector3 AimingDirection => default;

    protected override IReadOnlyList<float> PhaseShares => PHASES;
    /// <summary>While he kneels he can be hurt, even as stone.</summary>
    protected override bool IsBare => _kneels;

    protected override void OnCreate()
    {
        base.OnCreate();
        _agent.TurnsBody = false;
    }

    protected override void Appear()
    {
        Scream();
        Shake(0.25f, 4);
        _animator.Trigger("intro");
        SteamAchievementsManager.Instance.Valid_Ach_ZuzeNoDamage = true;
    }

    private void Scream() => Play("Enemies/zuze-screaming", 4);

    /// <summary>Shows his attack before it can hurt: the first monolith falls beside him, on the side away from the player.</summary>
    private void Summon()
    {
        var side = Transform.Right * STONE_DISTANCE;
        var place = Transform.Position + (Vector3.Dot(side, Player.Transform.Position - Transform.Position) > 0 ? -side : side);
        WarnedStrike.At(place, FallingMonolith.NAME, this);
    }

    public override void Activate()
    {
        base.Activate();
        StartAttackCooldown(FIRST_PAUSE);
    }

    protected override void Live()
    {
        base.Live();
        if (!Activated)
            return;
        TurnToPlayer(Attacking ? TURN_IN_BLOW : 1);
        if (!_agent.Enabled || _agent.Stopped)
            return;
        _specialAttackAvailabilityCounter += Time.Delta;
        _shootingAvailabilityCounter += Time.Delta;
    }

    protected override bool CheckForAttack()
    {
        if (StandsStill)
            return false;
        float distance = DistanceFromPlayer();
        if (_isFurious)
            SpecialAttack();
        else if (distance <= _maxAttackDistance)
            Attack();
        else if (_specialAttackAvailabilityCounter >= SPECIAL_ATTACK_AVAILABILITY_WAIT)
            SpecialAttack();
        else if (distance >= _minShootingDistance && _shootingAvailabilityCounter >= SHOOTING_AVAILABILITY_WAIT)
            Restart(ref _spitting, SpitAttack());
        else
            return false;
        return true;
    }

    private void Attack()
    {
        Attacking = true;
        _animator.Trigger("meleeAttack0");
        StartAttackCooldown(_attackCooldownDuration);
    }

    /// <summary>Called by his clip. The blow does nothing if he was hit just before.</summary>
    private void AttackClimax()
    {
        if (!_beingHit.IsRunning)
            Strike(_attackCenter.Transform.Position, _attackRadius, _attackDamage);
        Misc.CreateDebris(_attackCenter.Transform.Position, 8, 1);
        ShakeNear(0.4f, 0.4f);
        if (PhaseIndex > 0)
            EnemySpit.Spray(this, "SpiderSaliva", _spitAttackDamage, Rng.Range(0, FULL_TURN), FULL_TURN / SPLASHES, SPLASHES);
    }

    /// <summary>At each phase he gets faster and calls down monoliths at once, and from then on his blows spit.</summary>
    protected override void OnPhase()
    {
        _isFurious = true;
        Speed *= FURY_SPEED;
        Scream();
        Shake(0.4f);
    }

    private void SpecialAttack()
    {
        (Attacking, StandsStill, _specialAttackAvailabilityCounter, _isFurious) = (true, true, 0, false);
        _animator.Trigger("specialAttack");
        Scream();
        Run(StrikeWherePlayerStands(FallingMonolith.NAME, FALLING_MONOLITHS_AMOUNT, CREATE_FALLING_MONOLITH_INTERVAL));
    }

    private void SpecialAttackComplete()
    {
        _specialAttackAvailabilityCounter = 0;
        Rest();
    }

    private IEnumerator<Wait> SpitAttack()
    {
        (Attacking, StandsStill, _shootingAvailabilityCounter) = (true, true, 0);
        _animator.Set("shooting", true);
        yield return Wait.For(SpitRings(this, "SpiderSaliva", _spitAttackDamage));
        _animator.Set("shooting", false);
        Rest();
    }

    private void Rest()
    {
        (Attacking, StandsStill) = (false, false);
        StartAttackCooldown(_attackCooldownDuration);
    }

    /// <summary>Called right before his own monolith hurts him. It brings him to his knees for a while: a reward for luring him under it.</summary>
    public void BeingHitByMonolith()
    {
        _beingHitByMonolith.Start(ONE_FRAME);
        if (!Activated || Dead)
            return;
        ShedShell();
        _kneels = true;
        _animator.Trigger("kneel");
    }

    private void Kneel()
    {
        Stop(_spitting);
        StopAttackCooldown();
        _animator.Set("shooting", false);
        (Attacking, StandsStill) = (true, true);
        _skin.Glow(false);
        Scream();
    }

    private void Rise()
    {
        _kneels = false;
        _skin.Glow(true);
        Rest();
    }

    public override void Take(in Blow blow)
    {
        if (blow.IsForced || _canGetDamage && !IsHard)
        {
            if (!_beingHitByMonolith.IsRunning)
                SteamAchievementsManager.Instance.Valid_Ach_ZuzeKillWithMonoliths = false;
            _beingHit.Start(ONE_FRAME);
        }
        base.Take(blow);
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        var achievements = SteamAchievementsManager.Instance;
        if (achievements.Valid_Ach_ZuzeKillWithMonoliths)
            achievements.UnlockAchievement(SteamAchievementsManager.Ach_ZuzeKillWithMonoliths);
        if (achievements.Valid_Ach_ZuzeNoDamage)
            achievements.UnlockAchievement(SteamAchievementsManager.Ach_ZuzeNoDamage);
        Level1EndPart.LeaveDiary(Scenes.Find("ZuzeDiarySpawnPoint"));
        Run(Bury());
    }

    /// <summary>A last monolith falls on his body.</summary>
    private IEnumerator<Wait> Bury()
    {
        yield return Wait.Seconds(BURIAL_DELAY);
        WarnedStrike.At(_animator.Bone("chest").Position, "Tombstone", this);
    }
}
