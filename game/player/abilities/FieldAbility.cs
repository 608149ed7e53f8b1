/*
 * Takes a ring from the pool, moves it after the volunteer in each frame, and looks for enemies
 * within the radius at every interval. Each check calls `BeginCheck` once, then `Touch` for the
 * victims found, until `Expire` ends the effect.
 */
namespace Drossen;

/// <summary>A ring that goes with the volunteer. What it does to the enemies within, it does time and again.</summary>
public abstract class FieldAbility(string ring, float radius, float interval, float rotationSpeed, float duration, float cooldownTime) : AbstractAbility(duration, cooldownTime)
{
    /// <summary>
    /// Limits the colliders looked at, in the order of the search and not by distance; one without
    /// an `IKillable` uses up a place too.
    /// </summary>
    private const int MAX_ENEMIES = 5;
    private static readonly Vector3 HEIGHT_CORRECTION_VECTOR = new(0, 0.1f, 0);

    private readonly List<Collider> _enemiesColliders = [];
    private SceneObject? _ring;

    /// <summary>
    /// Null once the ring is destroyed or returned; the checks go on without it.
    /// </summary>
    protected Transform? Ring => IsAlive(_ring) ? _ring!.Transform : null;

    protected override void StartEffect()
    {
        _ring = AbilitiesExtraPool.Instance.GetFromPool(ring);
        if (Ring != null)
            Ring.LocalScale = new(radius);
        Run(CheckVictims());
        Run(ExpireAfter(EffectDuration));
    }

    protected override void OnFrame()
    {
        if (!_executing || Ring == null)
            return;
        Ring.Position = Transform.Position + HEIGHT_CORRECTION_VECTOR;
        Ring.Turn(0, rotationSpeed * Time.Delta, 0);
    }

    private IEnumerator<Wait> CheckVictims()
    {
        // The first check comes at once. After expiry the loop ends when its current wait is over.
        while (_executing)
        {
            BeginCheck();
            Physics.OverlapSphere(Transform.Position, radius, Layers.Mask("Enemies"), _enemiesColliders);
            for (int i = 0; i < Math.Min(_enemiesColliders.Count, MAX_ENEMIES); i++)
                if (_enemiesColliders[i].Get<IKillable>() is { } victim)
                    Touch(victim);
            yield return Wait.Seconds(interval);
        }
    }

    /// <summary>
    /// Comes before the new search, so a subclass can still deal with what the last check found, as
    /// `BioDetonator` does.
    /// </summary>
    protected virtual void BeginCheck() { }

    protected abstract void Touch(IKillable victim);

    protected override void EndEffect() => ReturnExtra(ref _ring);
}
