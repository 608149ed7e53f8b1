/*
 * Plays the music of a place and of a fight on two sources that are indexed by MusicReference,
 * each with its own fade. PlayMusic sets up a source and then what belongs to it: the ambience
 * routine for a place, or the silent layers of a fight, which Grow starts later. OnFrame makes the
 * single sounds and the layers follow the volume of their source, so fades need to change only the
 * source.
 */
namespace Drossen;

/// <summary>Two looping channels: the music of a place, and that of a boss fight over it or in its stead.</summary>
public sealed partial class MusicManager : Component
{
    public enum MusicReference { BASE, WAVE }

    private static MusicManager? _instance;
    private readonly AudioSource[] _sources = new AudioSource[2];
    private readonly Routine?[] _fades = new Routine?[2];
    /// <summary>The single sounds over the drone of a place, and the layers of a fight's music.</summary>
    private AudioSource _events = null!;
    private readonly AudioSource[] _layers = new AudioSource[2];
    private Routine? _ambience;

    public static MusicManager Instance => Single.Of(ref _instance);

    protected override void OnCreate()
    {
        Object.Keep();
        for (int i = 0; i < _sources.Length; i++)
            _sources[i] = Object.Add<AudioSource>();
        _sources[(int)MusicReference.WAVE].Group = Audio.Group("Master");
        _events = Object.Add<AudioSource>();
        for (int i = 0; i < _layers.Length; i++)
            (_layers[i] = Object.Add<AudioSource>()).InStepWith = _sources[(int)MusicReference.WAVE];
    }

    /// <param name="fadeInSpeed">Seconds.</param>
    public void PlayMusic(MusicReference reference, string clipName, bool fadeIn = false, float fadeInSpeed = 0, float optionalForcedVolumeMultiplier = 1, bool disableWaveAudioMixer = false)
    {
        // New music on either channel ends the quiet that Hush began.
        _isHushed = false;
        var source = _sources[(int)reference];
        Stop(_fades[(int)reference]);       // a fade of the last music would silence this one too
        source.Loop = true;
        source.Clip = Resources.Clip("Audio/Music/" + clipName);
        source.Group = reference == MusicReference.BASE ? Audio.Group("Drone") : disableWaveAudioMixer ? null : Audio.Group("Master");
        (source.Pitch, source.Volume) = (1, fadeIn ? 0 : optionalForcedVolumeMultiplier);
        if (fadeIn)
            FadeIn(reference, fadeInSpeed, optionalForcedVolumeMultiplier);
        // Must come before PlayAmbience is run, which ends as soon as it finds the drone not
        // playing.
        source.Play();
        // The folder named after the clip holds its companions: single sounds for a place, layers
        // for a fight. If a fight has fewer than two, the remaining layers get no clip.
        var others = Audio.Clips($"Audio/Music/{clipName}/");
        if (reference == MusicReference.WAVE)
            for (int i = 0; i < _layers.Length; i++)
            {
                _layers[i].Stop();
                (_layers[i].Clip, _layers[i].Loop, _layers[i].Group) = (others.ElementAtOrDefault(i), true, source.Group);
            }
        else
        {
            // The old routine wouldn't end by itself, since it watches the same source, which is
            // playing again; two of them would then set the volume and play sounds.
            Stop(_ambience);
            _ambience = Run(PlayAmbience(source, others));
        }
    }

    /// <summary>Changes speed and pitch of the music.</summary>
    /// <param name="pace">1 is the usual speed.</param>
    public void Hurry(MusicReference reference, float pace) => _sources[(int)reference].Pitch = pace;

    /// <summary>Adds this many layers to the music of a fight.</summary>
    public void Grow(int layers)
    {
        // The number is a total, not an addition: Grow(1) starts the first layer, a later Grow(2)
        // only the second, and numbers above 2 count as 2.
        for (int i = 0; i < Math.Min(layers, _layers.Length); i++)
            if (!_layers[i].IsPlaying)
                _layers[i].Play();
    }

    protected override void OnFrame()
    {
        var (place, fight) = (_sources[0], _sources[1]);
        _events.Volume = place.Volume;
        foreach (var layer in _layers)
        {
            (layer.Volume, layer.Pitch) = (fight.Volume, fight.Pitch);
            // Stopping the fight's source doesn't reach the layers, so they are stopped here in
            // the next frame.
            if (layer.IsPlaying && !fight.IsPlaying)
                layer.Stop();
        }
    }

    /// <param name="speed">Seconds.</param>
    public void FadeIn(MusicReference reference, float speed, float volume) => StartFade(reference, volume, speed, false);

    /// <param name="speed">Seconds.</param>
    public void FadeOut(MusicReference reference, float speed, bool stopAfterFade) => StartFade(reference, 0, speed, stopAfterFade);

    private void StartFade(MusicReference reference, float volume, float speed, bool stopAfterFade)
    {
        // Only the fade of this channel is stopped; the other may go on, so one music can fade out
        // while the other fades in.
        Stop(_fades[(int)reference]);
        _fades[(int)reference] = Run(Fade(_sources[(int)reference], volume, speed, stopAfterFade));
    }

    private static IEnumerator<Wait> Fade(AudioSource source, float volume, float seconds, bool stopAfterFade)
    {
        // Starts from the present volume, so a fade that replaces another makes no jump.
        float start = source.Volume;
        yield return Wait.For(Change.Over(seconds, t => source.Volume = float.Lerp(start, volume, t)));
        if (stopAfterFade)
            source.Stop();
    }
}
