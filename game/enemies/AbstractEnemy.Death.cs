namespace Drossen;

/// <summary>How it dies, what it leaves, and how it goes back to its pool.</summary>
public abstract partial class AbstractEnemy
{
    private const float DEFAULT_DEAD_BODY_DURATION = 15, MIN_DEADLY_HIT_FORCE = 700, MAX_DEADLY_HIT_FORCE = 1000, SOLID_DURATION = 0.5f;
    private const int AVERAGE_CASH_PIECE = 15;
    /// <summary>The share of the largest amount that can be carried: enough to shoot three or four enemies of its kind.</summary>
    private const float ROUNDS_LEFT = 0.04f;
    private static readonly string[] DEATHS = ["death0", "death1", "death2", "death3"];

    /// <summary>The compendium entry and the statistic that its death counts for, and its sound.</summary>
    internal string _compendiumId = "", _killStat = "", _deathSound = "";
    internal float _deathSoundVolume = 1;
    internal int _dropCashProbability;                  // percent
    internal int _totalCashValue;
    internal int _deathVariations = 1;                  // up to 4
    /// <summary>Takes the body over at its death; without one the clips `death0` to `death3` play.</summary>
    internal Ragdoll? _ragdoll;
    internal float _deadBodyDuration = DEFAULT_DEAD_BODY_DURATION;

    /// <summary>Further colliders on its bones, for long bodies.</summary>
    internal List<BoxCollider> _hitBoxes = [];

    private Axes _originalConstraints;
    private int _cashPiecesDropped, _singlePieceCashValue;

    /// <summary>It certainly drops its cash, instead of by `_dropCashProbability`.</summary>
    internal bool LeavesCash { get; private set; }

    /// <summary>Kills it without a blow; the body falls away from the player.</summary>
    public void Die() => Die(new(0, Player.Transform.Position));

    private void Die(in Blow blow)
    {
        Activated = _canGetDamage = Lurks = IsInSight = false;
        Dead = true;
        StopAll();
        Play("splat");
        var away = blow.Away(Transform.Position);
        if (away != default)
            Transform.Rotation = Angle.Look(-away);
        CreateBloodsplat(away, Bloodsplat.Cause.DEATH);
        MiscPool.Instance.GetFromPool<BloodBurst>("BloodBurst")?.Play(Transform.Position + Vector3.UnitY * 3, away);
        if (!GameData.PlayingDailyChallenge && (LeavesCash || Rng.Range(0, 100) < _dropCashProbability))
            DropCash();
        if (!GameData.PlayingDailyChallenge && Inventory.Instance.FindMissingRounds(ROUNDS_LEFT) is { } rounds)
            EnemyMagnetAmmo.Leave(Transform.Position, rounds);
        _skin.IsDead = true;
        Run(Flash());
        Run(Fall());
        _body.Push(away * Rng.Range(MIN_DEADLY_HIT_FORCE, MAX_DEADLY_HIT_FORCE), Push.Impulse);
        RemoveHealthBar();
        Earnings.CountKill(this);
        Run(Remove());
        CountDeath();
        foreach (var part in Object.AllBelow<BodyPart>(inactive: true))
            part.Die(deathByMainEnemy: true);
        OnDeath();
    }

    private void CountDeath()
    {
        if (_killStat != "")
            SteamAchievementsManager.Instance.IncreaseStat(_killStat, 1);
        if (_compendiumId != "")
            GameData.IncrementCompendiumProgress(_compendiumId);
        if (_deathSound != "")
            Play(_deathSound, _deathSoundVolume);
    }

    /// <summary>For what a kind adds to its death. All its routines have been stopped by then.</summary>
    protected virtual void OnDeath() { }

    /// <summary>The body stays solid for a moment, so that it doesn't fly through walls.</summary>
    private IEnumerator<Wait> Fall()
    {
        _agent.ClearPath();
        _agent.Enabled = false;
        _animator.Set("activated", false);
        _animator.Set(DEATHS[Rng.Range(0, _deathVariations)], true);
        _ragdoll?.GoLimp();
        _boxCollider.IsTrigger = false;
        _body.FreezeRotation = Axes.All;
        yield return Wait.Seconds(SOLID_DURATION);
        RestoreCollider(enabled: false);
    }

    private void RestoreCollider(bool enabled)
    {
        _boxCollider.IsTrigger = true;
        _boxCollider.Enabled = enabled;
        foreach (var box in _hitBoxes)
            box.Enabled = enabled;
        _body.FreezeRotation = _originalConstraints;
    }

    protected virtual IEnumerator<Wait> Remove()
    {
        yield return Wait.Seconds(_deadBodyDuration);
        AddBackToPool();
    }

    protected virtual void AddBackToPool()
    {
        _ragdoll?.Recover();
        _skin.Restore();
        EnemiesPool.Instance.AddToPool(Object);
    }

    /// <summary>Splits the cash into pieces worth about 15 each; the remainder is lost.</summary>
    private void SplitCash()
    {
        _cashPiecesDropped = _totalCashValue / AVERAGE_CASH_PIECE;
        if (_cashPiecesDropped == 0)
            return;
        _singlePieceCashValue = _totalCashValue / _cashPiecesDropped;
        if (GameData.SaveGameData is { ngPlus: true } or { ironMan: true })
            _singlePieceCashValue = (int)MathF.Round(_singlePieceCashValue * 1.5f);
    }

    protected virtual Vector3 CashPlace => Transform.Position;

    protected virtual void DropCash()
    {
        for (int i = 0; i < _cashPiecesDropped; i++)
        {
            if (MiscPool.Instance.GetFromPool<Cash>("Cash") is not { } cash)
                return;
            var way = Misc.Around(i, _cashPiecesDropped);
            cash.Transform.Position = CashPlace + way;
            cash.SetValue(_singlePieceCashValue);
            cash.Init(way);
        }
    }
}
