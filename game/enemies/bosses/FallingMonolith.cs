namespace Drossen;

/// A ring closes on the ground; then is the time to be elsewhere.
public sealed class FallingMonolith : Component
{
    internal const string NAME = "FallingMonolith";
    internal const float DAMAGE_RADIUS = 8;
    private const float
        AUTODESTROY_DELAY = 5, MONOLITH_START_Y = 80, WARNING_DURATION = 0.25f, MONOLITH_FALL_DURATION = 0.4f, MONOLITH_HIT_VIBRATION_FORCE = 0.5f, FORCE_MULTIPLIER = 25;
    private const int DAMAGE = 250;

    internal SceneObject _circle = null!, _monolith = null!, _crater = null!;
    private readonly List<Collider> _victims = [];
    private Vector3 _circleStartScale;

    protected override void OnCreate() => _circleStartScale = _circle.Transform.LocalScale;

    protected override void OnEnable()
    {
        _monolith.Active = _crater.Active = false;
        _monolith.Transform.LocalRotation = Quaternion.Identity;
        Run(Fall());
    }

    private IEnumerator<Wait> Fall()
    {
        for (float t = 0; t < 1; t += Time.Delta / WARNING_DURATION)
        {
            _circle.Transform.LocalScale = _circleStartScale * (1 - t);
            yield return Wait.Frame;
        }
        _circle.Transform.LocalScale = default;
        _monolith.Active = true;
        for (float t = 0; t < 1; t += Time.Delta / MONOLITH_FALL_DURATION)
        {
            _monolith.Transform.LocalPosition = Easing.VectorEaseInExpo(new(0, MONOLITH_START_Y, 0), default, t);
            yield return Wait.Frame;
        }
        Land();
        yield return Wait.Seconds(AUTODESTROY_DELAY);
        MiscPool.Instance.AddToPool(Object);
    }

    private void Land()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Misc/falling-monolith-crash" + Rng.Range(0, 3));
        _monolith.Transform.LocalPosition = default;
        _monolith.Transform.LocalAngles = new(Rng.Range(-15, 15), Rng.Range(0, 359), Rng.Range(-15, 15));
        _crater.Active = true;
        EventManager.OnShakeRequest.Dispatch(1, 0.5f);
        Controls.Vibrate(0, MONOLITH_HIT_VIBRATION_FORCE, 0.25f);
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is { } debris)
        {
            debris.Transform.Position = Transform.Position;
            debris.Init(0.85f, 1);
        }
        HitAll();
    }

    private void HitAll()
    {
        Physics.OverlapSphere(Transform.Position, DAMAGE_RADIUS, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            if (collider.Object.Layer == Layers.Number("Environment"))
                collider.Object.Get<Body>()?.PushFrom(Transform.Position, DAMAGE * FORCE_MULTIPLIER, DAMAGE_RADIUS);
            if (collider.Object.Get<IKillable>() is not { } victim)
                continue;
            (victim as Zuze)?.BeingHitByMonolith();
            victim.HitByExplosion(DAMAGE, DAMAGE * FORCE_MULTIPLIER, Transform.Position, DAMAGE_RADIUS, forceDamage: true);
        }
    }
}
