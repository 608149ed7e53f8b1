namespace Drossen;

/// <summary>An effect that plays once and goes back to the misc pool by itself.</summary>
public abstract class PooledBurst : Component
{
    internal ParticleSystem _particles = null!;
    private Routine? _end;

    /// <summary>Flies that way.</summary>
    public void Play(Vector3 place, Vector3 way)
    {
        Transform.Position = place;
        Transform.Rotation = Angle.Look(way);
        Play();
    }

    public void Play()
    {
        _particles.Play();
        Stop(_end);
        _end = Run(End());
    }

    private IEnumerator<Wait> End()
    {
        yield return Wait.Seconds(_particles.Duration);
        MiscPool.Instance.AddToPool(Object);
    }
}
