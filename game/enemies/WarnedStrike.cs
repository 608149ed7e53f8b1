namespace Drossen;

/// A ring closes on the ground, and something strikes there from above or below: until then is the time to be elsewhere. Whoever takes it from its pool only puts it in its place.
public class WarnedStrike : Component
{
    private const float AUTODESTROY_DELAY = 5, HIT_VIBRATION_FORCE = 0.5f, FORCE_MULTIPLIER = 25;
    internal const float DAMAGE_RADIUS = 8;

    internal SceneObject _circle = null!, _striker = null!, _crater = null!;
    /// Its looks, one of which shows at a time.
    internal List<SceneObject> _variants = [];
    internal ParticleSystem? _smoke;
    /// Above the ground or below it.
    internal float _startY = 80;
    internal float _warningDuration = 0.25f, _moveDuration = 0.4f;
    /// The share of its way at which it hurts; it shakes the ground at 0 or at its end.
    internal float _hitAt = 1;
    internal int _damage = 250;

    private readonly List<Collider> _victims = [];
    private Vector3 _circleStartScale;

    private bool IsFromBelow => _startY < 0;

    /// <param name="kind">Its template below "Objects/Misc/".</param>
    public static void CallDown(string kind, Vector3 place)
    {
        if (MiscPool.Instance.GetFromPool(kind) is { } strike)
            strike.Transform.Position = place with { Y = 0 };
    }

    protected override void OnCreate() => _circleStartScale = _circle.Transform.LocalScale;

    protected override void OnEnable()
    {
        _striker.Active = _crater.Active = false;
        _striker.Transform.LocalRotation = Quaternion.Identity;
        int shown = _variants.Count > 0 ? Rng.Range(0, _variants.Count) : 0;
        for (int i = 0; i < _variants.Count; i++)
            _variants[i].Active = i == shown;
        Run(Strike());
    }

    private IEnumerator<Wait> Strike()
    {
        for (float t = 0; t < 1; t += Time.Delta / _warningDuration)
        {
            _circle.Transform.LocalScale = _circleStartScale * (1 - t);
            yield return Wait.Frame;
        }
        _circle.Transform.LocalScale = default;
        _striker.Active = true;
        if (IsFromBelow)
            ShakeGround();
        bool hasHit = false;
        for (float t = 0; t < 1; t += Time.Delta / _moveDuration)
        {
            _striker.Transform.LocalPosition = new(0, _startY * (1 - Way(t)), 0);
            if (t >= _hitAt && !hasHit)
                HitAll();
            hasHit |= t >= _hitAt;
            yield return Wait.Frame;
        }
        _striker.Transform.LocalPosition = default;
        if (!IsFromBelow)
            ShakeGround();
        if (!hasHit)
            HitAll();
        yield return Wait.Seconds(AUTODESTROY_DELAY);
        MiscPool.Instance.AddToPool(Object);
    }

    /// Falls ever faster, or bursts out and comes to rest.
    private float Way(float t) => IsFromBelow ? 1 - MathF.Pow(2, -10 * t) : Easing.VectorEaseInExpo(default, Vector3.UnitY, t).Y;

    private void ShakeGround()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Misc/falling-monolith-crash" + Rng.Range(0, 3));
        _striker.Transform.LocalAngles = new(Rng.Range(-15, 15), Rng.Range(0, 359), Rng.Range(-15, 15));
        _crater.Active = true;
        _smoke?.Play();
        EventManager.OnShakeRequest.Dispatch(1, 0.5f);
        Controls.Vibrate(0, HIT_VIBRATION_FORCE, 0.25f);
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is not { } debris)
            return;
        debris.Transform.Position = Transform.Position;
        debris.Init(0.85f, 1);
    }

    private void HitAll()
    {
        Physics.OverlapSphere(Transform.Position, DAMAGE_RADIUS, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            if (collider.Object.Layer == Layers.Number("Environment"))
                collider.Object.Get<Body>()?.PushFrom(Transform.Position, _damage * FORCE_MULTIPLIER, DAMAGE_RADIUS);
            if (collider.Object.Get<IKillable>() is { } victim)
                Hit(victim);
        }
    }

    protected virtual void Hit(IKillable victim) =>
        victim.HitByExplosion(_damage, _damage * FORCE_MULTIPLIER, Transform.Position, DAMAGE_RADIUS, forceDamage: true);
}
