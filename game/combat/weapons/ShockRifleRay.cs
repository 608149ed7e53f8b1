namespace Drossen;

/// Lightning that leaps from its owner through up to three enemies, and weakens on its way.
public sealed class ShockRifleRay : Component
{
    private const int TOT_FRAGMENTS = 6, MAX_ENEMIES_DETECTED = 3;
    private const float SHOCK_RANDOMNESS = 1, CHECK_ENEMIES_RADIUS = 20, DAMAGE_REDUCTION_FACTOR = 0.8f;

    internal Line _lr = null!;
    private readonly List<Collider> _enemiesColliders = [];
    private readonly List<IKillable> _closeEnemies = [];
    private readonly List<Vector3> _positions = [];
    private readonly Comparison<Vector3> _nearer;
    private IShooter _owner = null!;
    private int _damagePerSecond;
    private float _damageFrequence, _damageTimeCounter;
    private bool _searching, _noTargetConfirmed;

    /// Nobody is within reach: once for each search.
    public GameEvent OnNoTargetConfirmed { get; } = new();

    public ShockRifleRay() => _nearer = (a, b) => DistanceFromOwner(a).CompareTo(DistanceFromOwner(b));

    private float DistanceFromOwner(Vector3 place) => Vector3.DistanceSquared(_owner.Object.Transform.Position, place);

    /// <param name="damagePerSecond">Of one tick, for the first victim.</param>
    /// <param name="damageFrequence">Seconds between ticks.</param>
    public void Init(IShooter owner, int damagePerSecond, float damageFrequence)
    {
        (_owner, _damagePerSecond, _damageFrequence) = (owner, damagePerSecond, damageFrequence);
        StopSearchingEnemies();
    }

    public void StartSearchingEnemies()
    {
        _lr.Enabled = _searching = true;
        _damageTimeCounter = _damageFrequence;
    }

    public void StopSearchingEnemies() => _lr.Enabled = _searching = _noTargetConfirmed = false;

    protected override void OnFrame()
    {
        if (!_searching || Time.Delta == 0)
            return;
        bool isDue = _damageTimeCounter >= _damageFrequence;
        if (isDue)
            CountPossibleDamage();
        FindEnemies();
        DrawChain();
        if (_enemiesColliders.Count > 0 && isDue)
        {
            DamageEnemies();
            _damageTimeCounter = 0;
        }
        if (_enemiesColliders.Count == 0 && !_noTargetConfirmed)
        {
            _noTargetConfirmed = true;
            OnNoTargetConfirmed.Dispatch();
        }
        _damageTimeCounter += Time.Delta;
    }

    private void CountPossibleDamage()
    {
        if (_owner.Object.Layer != Layers.Number("Player"))
            return;
        PlayerStats.optimalDamage += _damagePerSecond;
        GameData.levelStats.optimalDamage += _damagePerSecond;
    }

    private void FindEnemies()
    {
        _positions.Clear();
        _closeEnemies.Clear();
        Physics.OverlapSphere(Transform.Position, CHECK_ENEMIES_RADIUS, Layers.Mask("Enemies"), _enemiesColliders);
        _positions.Add(_owner.shootStartPoint.Position);
        for (int i = 0; i < Math.Min(_enemiesColliders.Count, MAX_ENEMIES_DETECTED); i++)
            if (_enemiesColliders[i].Object.Get<IKillable>() is { life: > 0 } enemy)
            {
                _closeEnemies.Add(enemy);
                _positions.Add(_enemiesColliders[i].Bounds.Center);
            }
        _positions.Sort(_nearer);
    }

    private void DrawChain()
    {
        _lr.Points.Clear();
        for (int i = 0; i < _positions.Count - 1; i++)
            for (int k = i == 0 ? 0 : 1; k <= TOT_FRAGMENTS; k++)
                _lr.Points.Add(Vector3.Lerp(_positions[i], _positions[i + 1], (float)k / TOT_FRAGMENTS) + (i + k == 0 ? default : Shake()));
    }

    private static Vector3 Shake() => new(Rng.Range(-SHOCK_RANDOMNESS, SHOCK_RANDOMNESS), 0, Rng.Range(-SHOCK_RANDOMNESS, SHOCK_RANDOMNESS));

    private void DamageEnemies()
    {
        int damage = _damagePerSecond;
        foreach (var victim in _closeEnemies)
        {
            var way = Misc.Direction(_owner.Object.Transform.Position, victim.Object.Transform.Position);
            victim.Damage((int)(damage * EnergyDamageIncreaser.multiplierValue), 0, way, contributeToAccuracy: true);
            damage = (int)(damage * DAMAGE_REDUCTION_FACTOR);
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_ElectricDamage, (int)(damage * EnergyDamageIncreaser.multiplierValue));
        }
    }
}
