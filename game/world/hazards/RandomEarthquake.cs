namespace Drossen;

/// <summary>The ground shakes now and then, everywhere in its level, and the roof crumbles a little.</summary>
public sealed class RandomEarthquake : Component
{
    private const int MIN_DELAY = 40, MAX_DELAY = 120, MIN_DURATION = 2, MAX_DURATION = 5;
    private const float EARTHQUAKE_FORCE = 0.15f, VOLUME = 0.55f, FADE_IN = 0.5f, FADE_OUT = 1.25f;

    internal AudioSource _audioSource = null!;
    /// <summary>Comes down round the player.</summary>
    internal ParticleSystem _rubble = null!;

    protected override void OnCreate() => Run(Execute());

    private IEnumerator<Wait> Execute()
    {
        while (true)
        {
            int duration = Rng.Range(MIN_DURATION, MAX_DURATION);
            yield return Wait.Seconds(Rng.Range(MIN_DELAY, MAX_DELAY + 1));
            yield return Wait.For(Shake(duration));
        }
    }

    private IEnumerator<Wait> Shake(float duration)
    {
        _audioSource.Volume = 0;
        _audioSource.Play();
        Run(Change.Over(FADE_IN, t => _audioSource.Volume = VOLUME * t));
        EventManager.OnShakeRequest.Dispatch(EARTHQUAKE_FORCE, duration);
        _rubble.Transform.Position = PlayerMain.Instance.Transform.Position;
        _rubble.Play();
        yield return Wait.Seconds(duration);
        _rubble.Stop();
        yield return Wait.For(Change.Over(FADE_OUT, t => _audioSource.Volume = VOLUME * (1 - t)));
        _audioSource.Stop();
    }

    /// <summary>At once, for whoever wants to see one.</summary>
    internal void Shake() => Run(Shake(MAX_DURATION - 1));
}
