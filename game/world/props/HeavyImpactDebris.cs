namespace Drossen;

/// <summary>Smoke and rubble of a heavy blow.</summary>
public sealed class HeavyImpactDebris : PooledBurst
{
    internal ParticleSystem _smokePs = null!;

    public void Init()
    {
        _smokePs.Play();
        Play();
    }
}
