namespace Drossen;

/// <summary>Plays sound effects on any source. The same clip starts at most every 0.2 seconds, so that a crowd doesn't get too loud.</summary>
public sealed class SfxManager : Component
{
    private const float MIN_TIME_PASSED = 0.2f;

    private static SfxManager? _instance;
    /// <summary>When each clip was last started, until one of that name has ended.</summary>
    private readonly Dictionary<string, double> _playingSfx = [];
    private readonly List<(string Name, double End)> _started = [];

    public static SfxManager Instance => Single.Of(ref _instance);

    protected override void OnCreate() => Object.Keep();

    /// <param name="volume">On top of the source's own; may exceed 1.</param>
    /// <param name="pitch">Stays on the source.</param>
    public void PlayOneShot(AudioSource source, string clipName, float volume = 1, bool ignoreMinTimePassed = false, float pitch = 1) =>
        PlayOneShot(source, SfxPool.GetFromPool(clipName), volume, ignoreMinTimePassed, pitch);

    public void PlayOneShot(AudioSource source, AudioClip? clip, float volume = 1, bool ignoreMinTimePassed = false, float pitch = 1)
    {
        // A sound that is too far away must not block the same sound of a nearer source.
        if (clip == null || !source.IsActive || !source.IsInReach || !ignoreMinTimePassed && !CanPlay(clip.Name))
            return;
        source.PlayOneShot(clip, volume);
        source.Pitch = pitch;
        _playingSfx[clip.Name] = Time.StepRealNow;
        _started.Add((clip.Name, Time.RealNow + clip.Length));
    }

    public void Play(AudioSource source, string clipName, bool loop = false, float volume = 1, bool ignoreTimeScale = false)
    {
        source.Pitch = ignoreTimeScale ? 1 : Time.Scale;
        Play(source, SfxPool.GetFromPool(clipName), loop, volume);
    }

    public void Play(AudioSource source, AudioClip? clip, bool loop = false, float volume = 1)
    {
        source.Loop = loop;
        source.Volume = volume;
        source.Clip = clip;
        source.Play();
    }

    public void Stop(AudioSource source)
    {
        source.Pitch = 1;
        source.Stop();
    }

    private bool CanPlay(string name)
    {
        ForgetEnded();
        return !_playingSfx.TryGetValue(name, out double start) || Time.StepRealNow > start + MIN_TIME_PASSED + 1e-6;
    }

    /// <summary>Checked in one place instead of a routine for each sound, which would allocate too much in a fight.</summary>
    private void ForgetEnded()
    {
        for (int i = _started.Count - 1; i >= 0; i--)
            if (Time.RealNow >= _started[i].End)
            {
                _playingSfx.Remove(_started[i].Name);
                _started.RemoveAt(i);
            }
    }
}
