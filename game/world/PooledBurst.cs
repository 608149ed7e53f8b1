namespace Drossen;

/// An effect that plays once and goes back to the misc pool by itself.
public abstract class PooledBurst : Component
{
    internal ParticleSystem _ps = null!;
    private Routine? _end;

    public void Play()
    {
        _ps.Play();
        Stop(_end);
        _end = Run(End());
    }

    private IEnumerator<Wait> End()
    {
        yield return Wait.Seconds(_ps.Duration);
        MiscPool.Instance.AddToPool(Object);
    }
}
