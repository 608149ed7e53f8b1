namespace Drossen;

/// <summary>How enemies take damage, and how that is shown: flash, blood, numbers and health bar.</summary>
public abstract partial class AbstractEnemy
{
    private const float
        FLASH_DURATION = 0.1f, FLASH_DELAY = 0.3f, EXPLOSION_SHOCK_DURATION = 1, BLOOD_DECAL_WALL_MAX_DISTANCE = 30;
    private const int GIBS = 4, GIBS_FORCE = 4;
    private static readonly string[] HIT_SOUNDS = ["enemy-hit0", "enemy-hit1", "enemy-hit2"];

    protected bool _canGetDamage;
    private bool _canFlash;
    private Countdown _stunned, _cannotBeStunned, _shocked;
    private DamageNumber? _number;
    private HealthBar? _healthBar;
    private BossHealthBar? _bossHealthBar;

    /// <summary>The factor on all damage that it takes.</summary>
    protected virtual float DamageShare => GameData.DamageDealtMultiplier;

    public virtual void Take(in Blow blow)
    {
        if (Dead || !_canGetDamage && !blow.IsForced)
            return;
        float scaled = DamageShare * blow.Damage * PlayerStats.RuntimeCriticalDamageMult;
        int lost = (int)MathF.Ceiling(scaled);
        _life -= lost;
        if (blow.Kind == BlowKind.Nail)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_NailsDamage, lost);
        if (blow.CountsForAccuracy)
        {
            PlayerStats.EffectiveDamage += blow.Damage;
            GameData.LevelStats.EffectiveDamage += blow.Damage;
        }
        if (GameData.NumbersIndicator == 1)
            ShowNumber(scaled);
        if (blow.Kind == BlowKind.Burn)
            Play("Weapons/laser-hitting");
        else
            Play(Rng.Pick(HIT_SOUNDS), 2);
        if (_life > 0 && _canFlash)
            Flinch(blow.Away(Transform.Position));
        UpdateHealthBar();
        Startle();
        if (_life > 0)
        {
            if (_agent.Enabled)       // only while it walks: otherwise nothing stops it at walls
                _body.Push(blow.Away(Transform.Position) * (blow.Force / _body.Mass), Push.Impulse);
            Stun();
            OnHurt(blow);
            return;
        }
        if (blow.Kind == BlowKind.Precision)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_PrecisionKills, 1);
        Die(blow);
    }

    /// <summary>Called after each hit that it survives.</summary>
    protected virtual void OnHurt(in Blow blow) { }

    /// <summary>How a hit slows it: for how many seconds, how long it can't be slowed again (counted from the hit), and to which share of its speed. Most kinds are not slowed.</summary>
    protected virtual (float Duration, float Immunity, float Speed) StunRule => default;

    protected bool Stunned => _stunned.IsRunning;

    private void Stun()
    {
        if (_cannotBeStunned.IsRunning)
            return;
        _stunned.Start(StunRule.Duration);
        _cannotBeStunned.Start(StunRule.Immunity);
    }

    private void ShowNumber(float damage)
    {
        if (_number?.Counts(Object) != true)
            (_number = DamageNumbersPool.Instance.GetFromPool()).Begin(Object);
        _number.Add(damage, PlayerStats.Critical);
    }

    /// <summary>Shows that it was hit, at most a few times a second.</summary>
    private void Flinch(Vector3 away)
    {
        _canFlash = false;
        _animator.Trigger("hit");
        Run(Flash());
        CreateBloodDecalWall(away);
        CreateBloodsplat(away, Bloodsplat.Cause.DEATH);
    }

    private IEnumerator<Wait> Flash()
    {
        _skin.Flash();
        yield return Wait.RealSeconds(FLASH_DURATION);      // real time: a melee hit slows the game down, and the flash would last too long
        _skin.Restore();
        yield return Wait.Seconds(FLASH_DELAY);
        _canFlash = true;
    }

    private void CreateBloodDecalWall(Vector3 away)
    {
        if (Physics.Ray(Transform.Position, away, BLOOD_DECAL_WALL_MAX_DISTANCE, EnvironmentLayerMask, out var wall))
            MiscPool.Instance.GetFromPool<BloodDecalWall>("BloodDecalWall")?.Init(wall.Point, wall.Normal, away);
    }

    protected virtual void CreateBloodsplat(Vector3 away, Bloodsplat.Cause cause) => Bloodsplat.Create(Transform.Position with { Y = 0 }, away, cause);

    protected virtual bool BlastsCountForAccuracy => false;

    /// <summary>Explosions never hurt enemies that are not visible, not even with `IsForced`.</summary>
    public virtual void TakeBlast(in Blow blast, float radius)
    {
        if (!_canGetDamage)
            return;
        _shocked.Start(EXPLOSION_SHOCK_DURATION);
        Take(blast.Fade(Transform.Position, radius) with { CountsForAccuracy = BlastsCountForAccuracy });
        if (Dead)
            CreateGibs(blast.Away(Transform.Position), GIBS, GIBS_FORCE);
    }

    protected void CreateGibs(Vector3 direction, int amount, float force)
    {
        for (int i = 0; i < amount; i++)
        {
            if (MiscPool.Instance.GetFromPool<Gib>("Gib") is not { } gib)
                return;
            gib.Transform.Position = Transform.Position;
            gib.Init(direction, force);
        }
    }

    private void SetupHealthBar()
    {
        if (_healthBarType == HealthBarType.DEFAULT)
        {
            _healthBar = HealthBarsPool.Instance.GetFromPool();
            _healthBar.Init(_life, Object);
        }
        else if (_healthBarType == HealthBarType.BOSS)
            _bossHealthBar = Templates.Create<BossHealthBar>("UI/BossHealthBar");
    }

    protected void ShowBossHealthBar(IReadOnlyList<float> changes) => _bossHealthBar?.Init(_life, Object, changes);

    protected void ShowBossHealthBarShut(float left) => _bossHealthBar?.Shut(left);

    private void UpdateHealthBar()
    {
        if (GameData.GameOver)
            return;
        _healthBar?.UpdateLife(_life, show: true);
        _bossHealthBar?.UpdateLife(_life);
    }

    /// <summary>The fields are cleared because a bar that went back to the pool twice would serve two enemies.</summary>
    private void RemoveHealthBar()
    {
        if (IsAlive(_healthBar))
            _healthBar.Remove();
        if (IsAlive(_bossHealthBar))
            _bossHealthBar.Remove();
        (_healthBar, _bossHealthBar) = (null, null);
    }
}
