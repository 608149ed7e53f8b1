namespace Drossen;

/// An effect that plays once whenever it is taken from the misc pool, and goes back by itself.
public sealed class SparksExplosion : Component
{
    internal ParticleSystem _ps = null!;

    protected override void OnEnable()
    {
        _ps.Play();
        Run(AutoDestroy());
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(_ps.Duration);
        _ps.Stop();
        MiscPool.Instance.AddToPool(Object);
    }
}
