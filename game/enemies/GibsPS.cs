namespace Drossen;

/// A burst of flesh that goes back to its pool when it is over.
public sealed class GibsPS : Component
{
    internal ParticleSystem _ps = null!;

    protected override void OnEnable() => Run(AutoDestroy());

    public void Play() => _ps.Play();

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(_ps.Duration);
        MiscPool.Instance.AddToPool(Object);
    }
}
