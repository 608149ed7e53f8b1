namespace Drossen;

/// <summary>A ring closes on the ground as a warning; then something strikes there from above or from below.</summary>
public class WarnedStrike : Component
{
    internal const float DAMAGE_RADIUS = 8;
    private const float AUTODESTROY_DELAY = 5, SINK_DURATION = 0.8f, HIT_VIBRATION_FORCE = 0.5f, FORCE_MULTIPLIER = 25, DARKEST = 6, HEAD_START = 0.6f;

    /// <summary>The ring that closes, the one that shows how far it will reach, what strikes, and what that leaves.</summary>
    internal SceneObject _circle = null!, _rim = null!, _striker = null!, _crater = null!;
    /// <summary>Its looks, one of which shows at a time.</summary>
    internal List<SceneObject> _variants = [];
    internal ParticleSystem? _smoke;
    /// <summary>Above the ground or below it.</summary>
    internal float _startY = 80;
    internal float _warningDuration = 0.25f, _moveDuration = 0.4f;
    /// <summary>It hurts at this share of its way, 0 to 1.</summary>
    internal float _hitAt = 1;
    internal int _damage = 250;
    /// <summary>Template of what it leaves in the room for good.</summary>
    internal string _remains = "";
    /// <summary>Whether the striking object itself stays.</summary>
    internal bool _stays;

    private readonly List<Collider> _victims = [];
    private AbstractEnemy _caller = null!;
    private Vector3 _circleStartScale;

    /// <summary>It doesn't follow the player any more: whoever is within the rim must leave now.</summary>
    internal bool IsComing { get; private set; }

    private bool IsFromBelow => _startY < 0;

    /// <param name="kind">Its template below "Objects/Misc/".</param>
    public static WarnedStrike? At(Vector3 place, string kind, AbstractEnemy caller)
    {
        var strike = MiscPool.Instance.GetFromPool<WarnedStrike>(kind);
        if (strike != null)
            (strike.Transform.Position, strike._caller) = (place with { Y = 0 }, caller);
        return strike;
    }

    /// <summary>The rim follows the player for `pursuit` seconds, then stays where it is, and the ring closes there. Somebody who walks just gets out in time. It needs a caller that is still alive by then.</summary>
    public static void AtPlayer(string kind, float pursuit, AbstractEnemy caller)
    {
        if (MiscPool.Instance.GetFromPool<WarnedStrike>(kind) is not { } strike)
            return;
        strike.StopAll();
        strike._caller = caller;
        strike.Run(strike.Pursue(pursuit));
    }

    protected override void OnCreate() => _circleStartScale = _circle.Transform.LocalScale;

    protected override void OnEnable()
    {
        (_rim.Active, _striker.Active, _crater.Active) = (true, false, false);
        _striker.Transform.LocalRotation = Quaternion.Identity;
        int shown = _variants.Count > 0 ? Rng.Range(0, _variants.Count) : 0;
        for (int i = 0; i < _variants.Count; i++)
            _variants[i].Active = i == shown;
        Run(Strike());
    }

    private IEnumerator<Wait> Pursue(float seconds)
    {
        _circle.Transform.LocalScale = default;
        IsComing = false;
        for (float t = 0; t < 1; t += Time.Delta / seconds)
        {
            IsComing = t > 1 - HEAD_START / seconds;
            if (!IsComing)
                Transform.Position = PlayerMain.Instance.Transform.Position with { Y = 0 };
            ShowRim(size: 1.5f - 0.5f * t, dark: 0);
            yield return Wait.Frame;
        }
        if (_caller.Dead)
            MiscPool.Instance.AddToPool(Object);
        else
            Run(Strike());
    }

    private void ShowRim(float size, float dark)
    {
        _rim.Transform.LocalScale = new(size, 1, size);
        _rim.Transform.Yaw += 60 * Time.Delta;
        _rim.Get<Renderer>()!.Shade = dark * DARKEST;
    }

    private IEnumerator<Wait> Strike()
    {
        IsComing = true;
        yield return Wait.For(Warn());
        yield return Wait.For(Come());
        if (_stays)
            yield break;
        yield return Wait.Seconds(AUTODESTROY_DELAY - SINK_DURATION);
        yield return Wait.For(Sink());
        MiscPool.Instance.AddToPool(Object);
    }

    private IEnumerator<Wait> Warn() => Change.Over(_warningDuration, t =>
    {
        _circle.Transform.LocalScale = _circleStartScale * (1 - t);
        ShowRim(1, t / 2);
    });

    private IEnumerator<Wait> Come()
    {
        _striker.Active = true;
        if (IsFromBelow)
            BreakGround();
        for (float t = 0; t < 1; t += Time.Delta / _moveDuration)
        {
            _striker.Transform.LocalPosition = new(0, _startY * (1 - Way(t)), 0);
            ShowRim(1, 0.5f + t / 2);
            if (t >= _hitAt)
                HitAll();
            yield return Wait.Frame;
        }
        _striker.Transform.LocalPosition = default;
        if (!IsFromBelow)
            BreakGround();
        HitAll();
    }

    /// <summary>Falls ever faster, or bursts out and comes to rest.</summary>
    private float Way(float t) => IsFromBelow ? 1 - MathF.Pow(2, -10 * t) : Easing.VectorEaseInExpo(default, Vector3.UnitY, t).Y;

    private void BreakGround() => Crash(Transform.Position, _striker, _crater, _smoke);

    /// <summary>The impact of something heavy, which then lies tilted in the ground.</summary>
    internal static void Crash(Vector3 place, SceneObject striker, SceneObject crater, ParticleSystem? smoke, float volume = 1)
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Misc/falling-monolith-crash" + Rng.Range(0, 3), volume);
        striker.Transform.LocalAngles = new(Rng.Range(-15, 15), Rng.Range(0, 359), Rng.Range(-15, 15));
        crater.Active = true;
        smoke?.Play();
        EventManager.OnShakeRequest.Dispatch(1, 0.5f);
        Controls.Vibrate(0, HIT_VIBRATION_FORCE, 0.25f);
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is not { } debris)
            return;
        debris.Transform.Position = place;
        debris.Init(0.85f, 1);
    }

    /// <summary>Hurts everybody within the radius, each victim once.</summary>
    private void HitAll()
    {
        if (!IsComing)
            return;
        _rim.Active = IsComing = false;
        Physics.OverlapSphere(Transform.Position, DAMAGE_RADIUS, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            if (collider.Object.Layer == Layers.Number("Environment"))
                collider.Object.Get<Body>()?.PushFrom(Transform.Position, _damage * FORCE_MULTIPLIER, DAMAGE_RADIUS);
            if (collider.Object.Get<IKillable>() is { } victim)
                Hit(victim);
        }
    }

    protected virtual void Hit(IKillable victim) => Hit(victim, _damage);

    protected void Hit(IKillable victim, int damage) =>
        victim.TakeBlast(new(damage, Transform.Position, _damage * FORCE_MULTIPLIER, IsForced: true, By: _caller.Object), DAMAGE_RADIUS);

    /// <summary>Sinks into the ground and leaves `_remains` in the room.</summary>
    private IEnumerator<Wait> Sink()
    {
        if (_remains != "" && Templates.Create("Objects/Misc/" + _remains) is { } remains)
            (remains.Transform.Position, remains.Transform.Yaw) = (Transform.Position, _striker.Transform.Yaw);
        const float DEPTH = 12;
        return Change.Over(SINK_DURATION, t => _striker.Transform.LocalPosition = new(0, -DEPTH * t * t, 0));
    }
}
