namespace Drossen;

/// <summary>A bubble that nobody gets through: it stops shots, and throws back whoever strikes it.</summary>
public sealed class Shield() : AbstractAbility(SHIELD_DURATION, COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 44, SHIELD_DURATION = 4, TURN_SPEED = 60;
    /// <summary>Enemies are kept at the first distance, from which they still strike. The bubble is a little wider, so that it is visible in front of their feet.</summary>
    private const float KEEPS_OFF = 3.2f;
    internal const float RADIUS = 3.4f;

    private Obstacle _body = null!;
    private float _bodyRadius;
    private SceneObject? _barrier;

    protected override void OnCreate()
    {
        base.OnCreate();
        _body = Get<Obstacle>()!;
        _bodyRadius = _body.Radius;
    }

    /// <summary>Shows a hit on the side of the shield that faces `origin`.</summary>
    public static void Flash(Vector3 origin)
    {
        var middle = PlayerMain.Instance.HitPoint.Position;
        var way = Misc.Direction(middle, origin with { Y = middle.Y });
        MiscPool.Instance.GetFromPool<SparksExplosion>("ShieldImpact")?.Play(middle + way * RADIUS, way);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "shield-hit");
    }

    protected override void StartEffect()
    {
        _barrier = TakeExtra("ShieldBarrier");
        if (_barrier != null)
            _barrier.Transform.Position = PlayerMain.Instance.HitPoint.Position;
        _body.Radius = KEEPS_OFF;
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
        _body.Radius = _bodyRadius;
        SfxManager.Instance.Stop(_audioSource);
    }
}
