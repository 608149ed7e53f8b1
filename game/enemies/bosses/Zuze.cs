namespace Drossen;

/// The night watchman. He strikes who is near, calls monoliths down on who keeps away, and spits rings at who is far.
public sealed class Zuze : AbstractBoss, IShooter
{
    private const float
        SPECIAL_ATTACK_AVAILABILITY_WAIT = 10, SHOOTING_AVAILABILITY_WAIT = 5, CREATE_FALLING_MONOLITH_FREQUENCE = 1, WAIT_BETWEEN_SPITS = 0.5f, ONE_FRAME = 0.001f;
    private const int FALLING_MONOLITHS_AMOUNT = 4, TOT_SPITS = 4, RING = 16, SPIT_ANGLE = 24, SPIT_TURN = 12;

    internal float _maxAttackDistance, _minShootingDistance, _attackCooldownDuration, _attackRadius;
    internal int _attackDamage, _spitAttackDamage;
    internal SceneObject _attackCenter = null!;
    internal Transform _shootStartPoint = null!;

    private float _specialAttackAvailabilityCounter, _shootingAvailabilityCounter;
    private int _spitStartAngle;
    private Countdown _beingHit, _beingHitByMonolith;

    public Transform shootStartPoint => _shootStartPoint;
    public Vector3 aimingDirection => default;

    protected override void OnCreate()
    {
        base.OnCreate();
        _nma.TurnsBody = false;
    }

    public override void Trigger()
    {
        base.Trigger();
        Scream();
        Shake(0.25f, 4);
        _animator.Trigger("intro");
        SteamAchievementsManager.Instance.Valid_Ach_ZuzeNoDamage = true;
    }

    private void Scream() => Play("Enemies/zuze-screaming", 4);

    public override void Activate()
    {
        base.Activate();
        StartCheckForAttack();
    }

    protected override void Live()
    {
        base.Live();
        if (!activated)
            return;
        Transform.Rotation = FacingPlayer;
        if (!_nma.Enabled || _nma.Stopped)
            return;
        _specialAttackAvailabilityCounter += Time.Delta;
        _shootingAvailabilityCounter += Time.Delta;
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (distance <= _maxAttackDistance)
            Attack();
        else if (_specialAttackAvailabilityCounter >= SPECIAL_ATTACK_AVAILABILITY_WAIT)
            SpecialAttack();
        else if (distance >= _minShootingDistance && _shootingAvailabilityCounter >= SHOOTING_AVAILABILITY_WAIT)
            Run(SpitAttack());
        else
            return false;
        return true;
    }

    private void Attack()
    {
        attacking = true;
        _animator.Trigger("meleeAttack0");
        StartAttackCooldown(_attackCooldownDuration);
    }

    /// A hit at that moment spoils the blow.
    private void AttackClimax()
    {
        if (!_beingHit.IsRunning)
            Strike(_attackCenter.Transform.Position, _attackRadius, _attackDamage);
    }

    private void SpecialAttack()
    {
        (attacking, StandsStill, _specialAttackAvailabilityCounter) = (true, true, 0);
        _animator.Trigger("specialAttack");
        Scream();
        Run(StrikeWherePlayerStands(FallingMonolith.NAME, FALLING_MONOLITHS_AMOUNT, CREATE_FALLING_MONOLITH_FREQUENCE));
    }

    private void SpecialAttackComplete()
    {
        _specialAttackAvailabilityCounter = 0;
        Rest();
    }

    private IEnumerator<Wait> SpitAttack()
    {
        (attacking, StandsStill, _shootingAvailabilityCounter) = (true, true, 0);
        _animator.Set("shooting", true);
        for (int i = 0; i < TOT_SPITS; i++)
        {
            SpitAllAround();
            yield return Wait.Seconds(WAIT_BETWEEN_SPITS);
        }
        _animator.Set("shooting", false);
        Rest();
    }

    private void SpitAllAround()
    {
        Play("Enemies/spider-spit");
        EnemySpit.Spray(this, "SpiderSaliva", _spitAttackDamage, _spitStartAngle, SPIT_ANGLE, RING);
        _spitStartAngle += SPIT_TURN;
    }

    private void Rest()
    {
        (attacking, StandsStill) = (false, false);
        StartAttackCooldown(_attackCooldownDuration);
    }

    /// Called right before the monolith's blow.
    public void BeingHitByMonolith() => _beingHitByMonolith.Start(ONE_FRAME);

    public override void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        if (!forceDamage && !_canGetDamage)
            return;
        if (!_beingHitByMonolith.IsRunning)
            SteamAchievementsManager.Instance.Valid_Ach_ZuzeKillWithMonoliths = false;
        _beingHit.Start(ONE_FRAME);
        base.Damage(damageDealt, hitForce, hitOppositeDirection, forceDamage, useLaserHitSound, contributeToAccuracy, isNail, isPrecision);
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        var achievements = SteamAchievementsManager.Instance;
        if (achievements.Valid_Ach_ZuzeKillWithMonoliths)
            achievements.UnlockAchievement(SteamAchievementsManager.Ach_ZuzeKillWithMonoliths);
        if (achievements.Valid_Ach_ZuzeNoDamage)
            achievements.UnlockAchievement(SteamAchievementsManager.Ach_ZuzeNoDamage);
        LeaveDiary();
    }

    private static void LeaveDiary()
    {
        if (Scenes.Find("ZuzeDiarySpawnPoint") is not { } place || Templates.Create<PickableItem>("Objects/Items/PickableItem") is not { } diary)
            return;
        diary.SpawnInit("Level1_BossZuze");
        diary.Transform.Position = place.Transform.Position;
    }
}
