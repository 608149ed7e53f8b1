namespace Drossen;

/// Throws back and hurts all round a boss, at once; then one sees how far it went. Walls and pillars shelter.
public abstract class BlastWave : Component
{
    private const float HEIGHT_FROM_GROUND = 1, GROW_DURATION = 0.25f, FADE_DURATION = 0.25f, CHAIN_DELAY = 0.1f;
    private const int CHARACTERS_FORCE_MULTIPLIER = 50, ENVIRONMENT_FORCE_MULTIPLIER = 100;

    internal ParticleSystem _smokePS = null!;
    internal AudioSource _audioSource = null!;
    /// 1 wide at first.
    internal SceneObject _front = null!;

    private readonly List<Collider> _victims = [];

    public void Init(Vector3 position, SceneObject owner, int maxDamage, float radius, bool contributeToAccuracy)
    {
        Transform.Position = position with { Y = HEIGHT_FROM_GROUND };
        _smokePS.Play();
        SfxManager.Instance.PlayOneShot(_audioSource, "explosion" + Rng.Range(0, 2));
        Run(AutoDestroy());
        HitAll(owner, maxDamage, radius);
        Run(Grow(radius));
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is { } debris)
        {
            debris.Transform.Position = Transform.Position;
            debris.Init(0.5f, 5);
        }
        EventManager.OnShakeRequest.Dispatch(0.5f, 2);
        if (contributeToAccuracy)
            PlayerStats.CountOptimalDamage(maxDamage);
    }

    private void HitAll(SceneObject owner, int maxDamage, float radius)
    {
        var place = Transform.Position;
        float chainDelay = 0;
        Physics.OverlapSphere(place, radius, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            var o = collider.Object;
            if (o.Layer == Layers.Number("Environment"))
                o.Get<Body>()?.PushFrom(place, maxDamage * ENVIRONMENT_FORCE_MULTIPLIER, radius);
            if (IsOf(owner, o) || o.Get<IKillable>() is not { } victim || Explosion.IsSheltered(place, o))
                continue;
            if (o.Get<IExplosive>() is { } explosive)
                explosive.explodeDelay = chainDelay += CHAIN_DELAY;
            victim.HitByExplosion(maxDamage, maxDamage * CHARACTERS_FORCE_MULTIPLIER, place, radius);
        }
    }

    /// It, or a piece of it that can be shot off.
    private static bool IsOf(SceneObject owner, SceneObject o) => o == owner || o.Get<BodyPart>()?._mainEnemy.Object == owner;

    private IEnumerator<Wait> Grow(float radius)
    {
        var full = new Vector3(radius);
        yield return Wait.For(Run(Change.Over(GROW_DURATION, t => _front.Transform.LocalScale = Easing.VectorEaseOutExpo(default, full, t))));
        yield return Wait.For(Run(Change.Over(FADE_DURATION, t => _front.Transform.LocalScale = full * (1 - t))));
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(_smokePS.Duration);
        MiscPool.Instance.AddToPool(Object);
    }
}
