namespace Drossen;

/// <summary>A sphere bursts out from the volunteer and falls back. All around are hit once, as it starts.</summary>
public abstract class BlastShield(string barrier, float radius, float height, float cooldownTime, string sound = "pressure-shield", float volume = 1) : AbstractAbility(EXPAND_SPEED, cooldownTime)
{
    private const float EXPAND_SPEED = 0.5f;

    private readonly List<Collider> _around = [];
    private SceneObject? _barrier;

    protected override void StartEffect()
    {
        _barrier = TakeExtra(barrier);
        if (_barrier != null)
            _barrier.Transform.LocalPosition = new(0, height, 0);
        SfxManager.Instance.Play(_audioSource, sound, volume: volume);
        EventManager.OnShakeRequest.Dispatch(0.2f, 1);
        Run(ExpireAfter(EXPAND_SPEED * 2));
        Physics.OverlapSphere(Transform.Position, radius, Layers.All, _around);
        foreach (var collider in _around)
            Hit(collider.Object, collider.Get<IKillable>());
        Misc.CreateDebris(Transform.Position);
    }

    /// <param name="victim">On the object itself, if it is one.</param>
    protected abstract void Hit(SceneObject o, IKillable? victim);

    protected override void EndEffect()
    {
        ReturnExtra(ref _barrier);
        SfxManager.Instance.Stop(_audioSource);
    }
}
