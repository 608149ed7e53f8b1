using System.Globalization;

namespace Drossen;

/// How it bleeds, dies and goes back to its pool.
public abstract partial class AbstractEnemy
{
    private const float
        FLASH_DELAY = 0.2f, DEFAULT_DEAD_BODY_DURATION = 15, MIN_DEADLY_HIT_FORCE = 700, MAX_DEADLY_HIT_FORCE = 1000, EXPLOSION_SHOCK_DURATION = 1,
        BLOOD_DECAL_WALL_MAX_DISTANCE = 30, SOLID_DURATION = 0.5f;
    private const int AVERAGE_CASH_PIECE = 15, GIBS = 4, GIBS_FORCE = 4;
    private static readonly string[] HIT_SOUNDS = ["enemy-hit0", "enemy-hit1", "enemy-hit2"], DEATHS = ["death0", "death1", "death2", "death3"];

    internal int _dropCashProbability;                  // percent
    internal int _totalCashValue;
    internal int _deathVariations = 1;                  // up to 4
    /// A body that goes limp; without one it dies by its clips.
    internal Ragdoll? _ragdoll;
    internal float _deadBodyDuration = DEFAULT_DEAD_BODY_DURATION;

    protected bool _canGetDamage;
    private bool _canFlash;
    private Axes _originalConstraints;
    private Material _originalMeshRendererMaterial = null!;
    private int _cashPiecesDropped, _singlePieceCashValue;
    private HealthBar? _healthBar;
    private BossHealthBar? _bossHealthBar;

    public virtual void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        if (dead || !_canGetDamage && !forceDamage)
            return;
        float scaled = GameData.damageDealtMultiplier * damageDealt * PlayerStats.runtimeCriticalDamageMult;
        int lost = (int)MathF.Ceiling(scaled);
        _life -= lost;
        if (isNail)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_NailsDamage, lost);
        if (contributeToAccuracy)
        {
            PlayerStats.effectiveDamage += damageDealt;
            GameData.levelStats.effectiveDamage += damageDealt;
        }
        if (GameData.numbersIndicator == 1)
            ShowNumber(scaled);
        if (useLaserHitSound)
            Play("Weapons/laser-hitting");
        else
            Play(Rng.Pick(HIT_SOUNDS), 2);
        if (_life > 0 && _canFlash)
            Flinch(hitOppositeDirection);
        UpdateHealthBar();
        if (_life > 0)
        {
            if (_nma.Enabled)       // walls stop only who walks
                _rb.Push(hitOppositeDirection * (hitForce / _rb.Mass), Push.Impulse);
            OnHurt();
            return;
        }
        if (isPrecision)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_PrecisionKills, 1);
        Die();
    }

    /// After each hit that it survives.
    protected virtual void OnHurt() { }

    private void ShowNumber(float damage)
    {
        EventManager.OnFloatingNotificationRequest.Dispatch(damage.ToString("N0", CultureInfo.InvariantCulture), Object, false);
        if (PlayerStats.critical)
            EventManager.OnCriticalFloatingNotificationRequest.Dispatch(Object);
    }

    /// Every hit counts, but it shows only a few each second.
    private void Flinch(Vector3 hitOppositeDirection)
    {
        _canFlash = false;
        _animator.Trigger("hit");
        Run(Flash());
        CreateBloodDecalWall(hitOppositeDirection);
        CreateBloodsplat(hitOppositeDirection, Bloodsplat.TYPE.DEATH);
    }

    private IEnumerator<Wait> Flash()
    {
        _meshRenderer.Material = GameData.victimHitMaterial;
        yield return Wait.Seconds(FLASH_DELAY);
        _meshRenderer.Material = _originalMeshRendererMaterial;
        yield return Wait.Seconds(FLASH_DELAY);
        _canFlash = true;
    }

    private void CreateBloodDecalWall(Vector3 hitOppositeDirection)
    {
        if (Physics.Ray(Transform.Position, hitOppositeDirection, BLOOD_DECAL_WALL_MAX_DISTANCE, EnvironmentLayerMask, out var wall))
            MiscPool.Instance.GetFromPool<BloodDecalWall>("BloodDecalWall")?.Init(wall.Point, wall.Normal, hitOppositeDirection);
    }

    protected virtual void CreateBloodsplat(Vector3 hitOppositeDirection, Bloodsplat.TYPE type) => Bloodsplat.Create(Transform.Position with { Y = 0 }, hitOppositeDirection, type);

    /// A blast hurts only what is seen, whatever its sender wants.
    public virtual void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false)
    {
        if (!_canGetDamage)
            return;
        bool wasStopped = _nma.Stopped;
        _nma.Stopped = true;
        float damage = Math.Max((radius - Vector3.Distance(origin, Transform.Position)) / radius, 0) * maxDamage;
        Damage((int)damage, force, Misc.Direction(origin, Transform.Position));
        if (dead)
            CreateGibs(Misc.Direction(origin, Transform.Position), GIBS);
        else if (!wasStopped)
            Run(RecoverFromExplosionHit());
    }

    protected void CreateGibs(Vector3 direction, int amount)
    {
        for (int i = 0; i < amount; i++)
        {
            if (MiscPool.Instance.GetFromPool<Gib>("Gib") is not { } gib)
                return;
            gib.Transform.Position = Transform.Position;
            gib.Init(direction, GIBS_FORCE);
        }
    }

    protected virtual IEnumerator<Wait> RecoverFromExplosionHit()
    {
        yield return Wait.Seconds(EXPLOSION_SHOCK_DURATION);
        _nma.Stopped = false;
    }

    public virtual void Die()
    {
        activated = _canGetDamage = false;
        dead = true;
        StopAll();
        Play("splat");
        var away = -Misc.Direction(Transform.Position, Player.Transform.Position) with { Y = 0 };
        Transform.Rotation = Angle.Look(-away);
        CreateBloodsplat(away, Bloodsplat.TYPE.DEATH);
        if (!GameData.playingDailyChallenge && Rng.Range(0, 100) < _dropCashProbability)
            DropCash(away);
        Run(Flash());
        Run(Fall());
        _rb.Push(away * Rng.Range(MIN_DEADLY_HIT_FORCE, MAX_DEADLY_HIT_FORCE), Push.Impulse);
        RemoveHealthBar();
        EventManager.OnEnemyKilled.Dispatch(Object);
        Run(Remove());
    }

    /// For a moment the body is solid, so that walls stop its flight.
    private IEnumerator<Wait> Fall()
    {
        _nma.ClearPath();
        _nma.Enabled = false;
        _animator.Set("activated", false);
        _animator.Set(DEATHS[Rng.Range(0, _deathVariations)], true);
        _ragdoll?.GoLimp();
        _boxCollider.IsTrigger = false;
        _rb.FreezeRotation = Axes.All;
        yield return Wait.Seconds(SOLID_DURATION);
        RestoreCollider(enabled: false);
    }

    private void RestoreCollider(bool enabled)
    {
        _boxCollider.IsTrigger = true;
        _boxCollider.Enabled = enabled;
        _rb.FreezeRotation = _originalConstraints;
    }

    protected virtual IEnumerator<Wait> Remove()
    {
        yield return Wait.Seconds(_deadBodyDuration);
        AddBackToPool();
    }

    protected virtual void AddBackToPool()
    {
        _ragdoll?.Recover();
        _meshRenderer.Material = _originalMeshRendererMaterial;
        EnemiesPool.Instance.AddToPool(Object);
    }

    /// In pieces of about 15; what is left over is lost.
    private void SplitCash()
    {
        _cashPiecesDropped = _totalCashValue / AVERAGE_CASH_PIECE;
        if (_cashPiecesDropped == 0)
            return;
        _singlePieceCashValue = _totalCashValue / _cashPiecesDropped;
        if (GameData.saveGameData is { ngPlus: true } or { ironMan: true })
            _singlePieceCashValue = (int)MathF.Round(_singlePieceCashValue * 1.5f);
    }

    protected virtual void DropCash(Vector3 hitOppositeDirection)
    {
        for (int i = 0; i < _cashPiecesDropped; i++)
        {
            if (MiscPool.Instance.GetFromPool<Cash>("Cash") is not { } cash)
                return;
            var way = Misc.Around(i, _cashPiecesDropped);
            cash.Transform.Position = Transform.Position + way;
            cash.SetValue(_singlePieceCashValue);
            cash.Init(way);
        }
    }

    private void SetupHealthBar()
    {
        if (_healthBarType == HEALTH_BAR_TYPE.DEFAULT)
        {
            _healthBar = HealthBarsPool.Instance.GetFromPool();
            _healthBar.Init(_life, Object);
        }
        else if (_healthBarType == HEALTH_BAR_TYPE.BOSS)
            _bossHealthBar = Templates.Create<BossHealthBar>("UI/BossHealthBar");
    }

    protected void ShowBossHealthBar() => _bossHealthBar?.Init(_life, Object);

    private void UpdateHealthBar()
    {
        if (GameData.gameOver)
            return;
        _healthBar?.UpdateLife(_life, show: true);
        _bossHealthBar?.UpdateLife(_life);
    }

    /// Given back twice, one bar would serve two enemies.
    private void RemoveHealthBar()
    {
        if (IsAlive(_healthBar))
            _healthBar.Remove();
        if (IsAlive(_bossHealthBar))
            _bossHealthBar.Remove();
        (_healthBar, _bossHealthBar) = (null, null);
    }
}
