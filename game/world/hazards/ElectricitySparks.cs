namespace Drossen;

/// <summary>A broken cable that spits now and then while it is in sight. About half of them are dead, others in each level.</summary>
public sealed class ElectricitySparks : SeenProp
{
    private const float FLASH = 0.1f;

    internal float _enabledRatio = 0.5f, _minDelay = 0.5f, _maxDelay = 4;
    internal ParticleSystem _particles = null!;
    internal Light _light = null!;
    internal AudioSource _audioSource = null!;

    protected override void OnStart()
    {
        _light.Enabled = false;
        _particles.Object.Active = Rng.Value <= _enabledRatio;
        if (_particles.Object.Active)
            WaitToBeSeen();
    }

    protected override IEnumerator<Wait> Act()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(_minDelay, _maxDelay));
            _particles.Play();
            _light.Enabled = true;
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/electricity-sparks", 2, pitch: Rng.Range(0.75f, 1.25f));
            yield return Wait.Seconds(FLASH);
            _light.Enabled = false;
        }
    }
}
