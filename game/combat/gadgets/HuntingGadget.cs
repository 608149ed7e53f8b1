namespace Drossen;

/// <summary>Looks for enemies around it.</summary>
public abstract class HuntingGadget : DeployedGadget, IShooter
{
    private const float CHECK_INTERVAL = 0.33f;

    internal Transform _shootStartPoint = null!;
    internal float _checkRadius;
    private readonly List<Collider> _around = [];
    private AbstractEnemy? _currentTarget;

    public Transform ShootStartPoint => _shootStartPoint;
    public virtual float Heading => 0;
    public virtual Vector3 AimingDirection => default;
    public AudioSource AudioSource => _audioSource;

    protected override void OnEnable()
    {
        base.OnEnable();
        _currentTarget = null;
        Run(CheckTarget());
    }

    /// <summary>Waits at least a frame: the gadget is enabled before it is put into its place.</summary>
    private IEnumerator<Wait> CheckTarget()
    {
        yield return Wait.Seconds(Delay);
        while (!Dismissed)
        {
            _currentTarget = FindTarget();
            OnSearched(_currentTarget != null);
            yield return Wait.Seconds(CHECK_INTERVAL);
        }
    }

    /// <summary>
    /// Keeps its present target for as long as that can be hurt: changing to whoever is nearest would wound a whole crowd and kill nobody.
    /// Otherwise takes the nearest enemy in sight.
    /// </summary>
    private AbstractEnemy? FindTarget()
    {
        Physics.OverlapSphere(Transform.Position, _checkRadius, Layers.Mask("Enemies"), _around);
        AbstractEnemy? nearest = null;
        foreach (var collider in _around)
        {
            if (collider.Get<AbstractEnemy>() is not { } enemy || !IsPrey(enemy) || !IsInSight(enemy))
                continue;
            if (enemy == _currentTarget)
                return enemy;
            nearest ??= enemy;
        }
        return nearest;
    }

    private static bool IsPrey(AbstractEnemy enemy) => enemy.Activated && enemy.CanGetDamage;

    protected virtual bool IsInSight(AbstractEnemy target) => true;
    protected virtual void OnSearched(bool found) { }

    /// <summary>Does nothing in a pause: a trigger pulled while time stands still would fire in every frame.</summary>
    protected override void OnFrame()
    {
        if (!Dismissed && Time.Delta > 0)
            Attend(IsAlive(_currentTarget) && IsPrey(_currentTarget!) ? _currentTarget : null);
    }

    /// <summary>Called in every frame, with the target or with none.</summary>
    protected abstract void Attend(AbstractEnemy? target);
}
