/*
 * Burst sets the place, plays smoke and sound, lets HitAll hurt and push what is in the radius,
 * then makes the noise, the debris and the shaking. HitAll asks the subclass through IsSpared,
 * Share and IsAnnounced, and tells it of each victim through OnHit. A subclass must therefore set
 * the fields behind these before it calls Burst. The object returns to its pool when the smoke has
 * ended.
 */
namespace Drossen;

/// <summary>What bursts: it hurts and throws back all around, at once, and the ground shakes.</summary>
public abstract class Blast : Component
{
    private const float
        HEIGHT_FROM_GROUND = 1, CHAIN_DELAY = 0.1f,
        CHARACTERS_FORCE_MULTIPLIER = 50, ENVIRONMENT_FORCE_MULTIPLIER = 100, MAX_FORCE = 50000,
        LOUD_RADIUS = 14, HEARD = 2.5f;

    internal ParticleSystem _smokePS = null!;
    internal AudioSource _audioSource = null!;

    protected SceneObject _owner = null!;
    private readonly List<Collider> _victims = [];

    protected void Burst(Vector3 position, SceneObject owner, int maxDamage, float radius, bool contributeToAccuracy)
    {
        _owner = owner;
        // The given height is dropped: the blast is centred at 1, and HitAll measures its sphere
        // from there.
        Transform.Position = position with { Y = HEIGHT_FROM_GROUND };
        _smokePS.Play();
        // The radius sets the volume: 7 gives 0.5, and 14 or more gives 1.
        SfxManager.Instance.PlayOneShot(_audioSource, "explosion" + Rng.Range(0, 2), MathF.Min(1, radius / LOUD_RADIUS));
        Run(AutoDestroy());
        HitAll(maxDamage, radius);
        Noise.Make(Transform.Position, HEARD * radius);
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is { } debris)
        {
            debris.Transform.Position = Transform.Position;
            debris.Init(0.5f, 5);
        }
        EventManager.OnShakeRequest.Dispatch(0.5f, 2);
        // Counts the nominal damage once for each blast, however many victims it had.
        if (contributeToAccuracy)
            PlayerStats.CountOptimalDamage(maxDamage);
    }

    /// <summary>A victim may explode at once, within this loop: so each blast has a list of its own.</summary>
    private void HitAll(int maxDamage, float radius)
    {
        var place = Transform.Position;
        float chainDelay = 0;
        Physics.OverlapSphere(place, radius, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            var o = collider.Object;
            // Scenery is pushed before IsSpared is asked, so shelter doesn't matter to it. The
            // force reaches its cap at a maxDamage of 500.
            if (o.Layer == Layers.Number("Environment"))
                o.Get<Body>()?.PushFrom(place, Math.Min(maxDamage * ENVIRONMENT_FORCE_MULTIPLIER, MAX_FORCE), radius);
            if (o.Get<IKillable>() is not { } victim || IsSpared(o))
                continue;
            // Each explosive found waits 0.1 longer than the one before: 0.1, 0.2, 0.3. It must be
            // set before TakeBlast, which may set the victim off.
            if (o.Get<IExplosive>() is { } explosive)
                explosive.ExplodeDelay = chainDelay += CHAIN_DELAY;
            // With a share of 2, a maxDamage of 475 gives 950 damage and a force of 47500; 975
            // gives 1950, whose force of 97500 is cut to 50000.
            int damage = (int)MathF.Round(maxDamage * Share(o));
            victim.TakeBlast(new(damage, place, Math.Min(damage * CHARACTERS_FORCE_MULTIPLIER, MAX_FORCE), IsHard: IsAnnounced, By: _owner), radius);
            OnHit(victim);
        }
    }

    /// <summary>Objects that it doesn't hurt.</summary>
    protected abstract bool IsSpared(SceneObject victim);
    /// <summary>The share of the damage that this victim takes.</summary>
    protected virtual float Share(SceneObject victim) => 1;
    /// <summary>
    /// Called after TakeBlast, so the victim may already be dead.
    /// </summary>
    protected virtual void OnHit(IKillable victim) { }
    /// <summary>Whether it was announced: see `Blow.IsHard`.</summary>
    protected virtual bool IsAnnounced => false;

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(_smokePS.Duration);
        MiscPool.Instance.AddToPool(Object);
    }
}
