/*
 * Plays smoke and rubble together and returns the object to the pool afterwards.
 */
namespace Drossen;

/// Smoke and rubble of a heavy blow.
public sealed class HeavyImpactDebris : Component
{
    internal ParticleSystem _smokePs = null!, _debrisPs = null!;

    public void Init()
    {
        _smokePs.Play();
        _debrisPs.Play();
        Run(AutoDestroy());
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        // The rubble alone sets the time; smoke that would last longer is stopped with it.
        yield return Wait.Seconds(_debrisPs.Duration);
        _smokePs.Stop();
        _debrisPs.Stop();
        MiscPool.Instance.AddToPool(Object);
    }
}
