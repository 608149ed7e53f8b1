namespace Drossen;

/// A bubble that stops shots and throws back whoever strikes it.
public sealed class Shield() : AbstractAbility(SHIELD_DURATION, COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 44, SHIELD_DURATION = 4, TURN_SPEED = 60;

    private SceneObject? _barrier;

    protected override void StartEffect()
    {
        _barrier = TakeExtra("ShieldBarrier");
        if (_barrier != null)
            _barrier.Transform.Position = PlayerMain.Instance.hitPoint.Position;
        SfxManager.Instance.Play(_audioSource, "pressure-shield", loop: true);
        Run(ExpireAfter(SHIELD_DURATION));
    }

    protected override void OnFrame()
    {
        if (_barrier != null)
            _barrier.Transform.Turn(0, TURN_SPEED * Time.Delta, 0);
    }

    protected override void EndEffect()
    {
        ReturnExtra(ref _barrier);
        SfxManager.Instance.Stop(_audioSource);
    }
}
