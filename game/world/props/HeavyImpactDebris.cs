namespace Drossen;

/// Smoke and rubble of a heavy blow.
public sealed class HeavyImpactDebris : PooledBurst
{
    internal ParticleSystem _smokePs = null!;

    public void Init()
    {
        _smokePs.Play();
        Play();
    }
}
