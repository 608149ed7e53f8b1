/*
 * Decides once at the start whether the cable is live, then repeats a random pause, a burst with
 * sound and a short flash. Visibility events start and stop that routine.
 */
namespace Drossen;

/// A broken cable that spits now and then while it is in sight. About half of them are dead.
public sealed class ElectricitySparks : Component
{
    private const float FLASH = 0.1f;

    internal float _enabledRatio = 0.5f, _minDelay = 0.5f, _maxDelay = 4;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    internal ParticleSystem _ps = null!;
    internal Light _light = null!;
    internal AudioSource _audioSource = null!;
    private Routine? _sparks;

    protected override void OnStart()
    {
        _light.Enabled = false;
        // With a ratio of 0.5 a draw of 0.3 leaves the cable live, while 0.7 switches its
        // particles off and no listener is added.
        _ps.Object.Active = Rng.Value <= _enabledRatio;
        if (!_ps.Object.Active)
            return;
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(StartSparks);
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(() => Stop(_sparks));
        StartSparks();
    }

    private void StartSparks()
    {
        // OnStart and the visibility event both come here, so the earlier routine must end or two
        // would spark at once.
        Stop(_sparks);
        _sparks = Run(Spark());
    }

    private IEnumerator<Wait> Spark()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(_minDelay, _maxDelay));
            _ps.Play();
            _light.Enabled = true;
            _audioSource.Pitch = Rng.Range(0.75f, 1.25f);
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/electricity-sparks", 2);
            yield return Wait.Seconds(FLASH);
            _light.Enabled = false;
        }
    }
}
