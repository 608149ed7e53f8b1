/*
 * Searches for enemies anew in each frame between StartSearchingEnemies and StopSearchingEnemies,
 * draws the bolt from the muzzle through the living ones, and strikes them whenever a tick is due.
 * The drawing follows every frame, while the damage waits for _damageInterval. If the search finds
 * no collider, OnNoTargetConfirmed tells the weapon.
 */
namespace Drossen;

/// <summary>Holds on to up to three enemies around it, for as long as it is fed.</summary>
public sealed class ShockRifleRay : Lightning
{
    private const float CHECK_ENEMIES_RADIUS = 20, DAMAGE_REDUCTION_FACTOR = 0.8f;

    private readonly Comparison<Vector3> _nearer;
    private int _damagePerSecond;
    private float _damageInterval, _damageTimeCounter;
    private double _ratedUntil;
    private bool _searching, _noTargetConfirmed;

    public ShockRifleRay() => _nearer = (a, b) => DistanceFromOwner(a).CompareTo(DistanceFromOwner(b));

    /// <summary>Nobody is within reach: once for each search.</summary>
    public GameEvent OnNoTargetConfirmed { get; } = new();

    /// <summary>
    /// The squared distance sorts the same way and saves the root.
    /// </summary>
    private float DistanceFromOwner(Vector3 place) => Vector3.DistanceSquared(_owner.Object.Transform.Position, place);

    /// <param name="damagePerSecond">Of one tick, for the first victim.</param>
    /// <param name="damageInterval">Seconds between ticks.</param>
    public void Init(IShooter owner, int damagePerSecond, float damageInterval)
    {
        (_owner, _damagePerSecond, _damageInterval) = (owner, damagePerSecond, damageInterval);
        StopSearchingEnemies();
    }

    public void StartSearchingEnemies()
    {
        IsShown = _searching = true;
        // A full counter lets the first strike fall in the first frame that finds somebody.
        _damageTimeCounter = _damageInterval;
    }

    public void StopSearchingEnemies() => IsShown = _searching = _noTargetConfirmed = false;

    protected override void OnFrame()
    {
        if (!_searching || Time.Delta == 0)
            return;
        bool isDue = _damageTimeCounter >= _damageInterval;
        if (_owner.Object.Layer == Layers.Number("Player"))
            PlayerStats.CountBeam(_damagePerSecond, _damageInterval, ref _ratedUntil);
        FindEnemies(CHECK_ENEMIES_RADIUS);
        Connect();
        // Counts colliders, not the living: if only dead enemies are in reach, there is neither a
        // message nor a strike.
        if (_enemiesColliders.Count == 0)
            ConfirmNoTarget();
        else if (isDue)
            DamageEnemies();
        _damageTimeCounter += Time.Delta;
    }

    private void Connect()
    {
        _positions.Add(_owner.ShootStartPoint.Position);
        foreach (var collider in _enemiesColliders)
            AddVictim(collider);
        // Sorted outwards from the owner, so that the bolt doesn't jump back and forth. The order
        // of _closeEnemies stays that of the search.
        _positions.Sort(_nearer);
        DrawChain();
    }

    private void ConfirmNoTarget()
    {
        // The flag is cleared only by StopSearchingEnemies, so enemies who come and go during one
        // search don't bring the message back.
        if (_noTargetConfirmed)
            return;
        _noTargetConfirmed = true;
        OnNoTargetConfirmed.Dispatch();
    }

    private void DamageEnemies()
    {
        _damageTimeCounter = 0;
        int damage = _damagePerSecond;
        // Each further victim takes four fifths, cut to a whole number: 20 for the first, then 16,
        // then 12. The multiplier is applied to each strike alone and doesn't build up along the
        // chain.
        foreach (var victim in _closeEnemies)
        {
            Strike(victim, (int)(damage * EnergyDamageIncreaser.MultiplierValue));
            damage = (int)(damage * DAMAGE_REDUCTION_FACTOR);
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_ElectricDamage, (int)(damage * EnergyDamageIncreaser.MultiplierValue));
        }
    }
}
