namespace Engine;

/// <summary>Plays one clip, looped or not, and any number of one-shots over it. Its volume and pitch act at once on all of them.</summary>
public sealed class AudioSource : Component
{
    private float _volume = 1, _pitch = 1;
    internal volatile int VoiceCount;
    internal float LeftGain = 1, RightGain = 1;
    /// <summary>The gain of its echo, which falls off more slowly with the distance than the sound itself.</summary>
    internal float FarGain;

    public AudioClip? Clip { get; set; }
    /// <summary>Switched off while it plays, the clip ends with this pass.</summary>
    public bool Loop { get; set; }
    /// <summary>0 to 1; one-shots may be louder by their own factor.</summary>
    public float Volume { get => _volume; set => _volume = Math.Clamp(value, 0, 1); }
    public float Pitch { get => _pitch; set => _pitch = MathF.Max(0, value); }
    /// <summary>`Play` starts at the present position of this other source, so that two loops of the same length stay in step.</summary>
    public AudioSource? InStepWith { get; set; }
    /// <summary>None is straight to the output.</summary>
    public AudioGroup? Group { get; set; }
    /// <summary>Plays the clip whenever it is enabled.</summary>
    public bool AutoPlay { get; set; }
    /// <summary>The distance from `Audio.Listener` at which it falls silent; 0 is heard everywhere alike.</summary>
    public float Range { get; set; }

    internal bool IsPaused { get; private set; }

    /// <summary>False where it is too far away to be heard.</summary>
    public bool IsInReach
    {
        get
        {
            Place();
            return LeftGain + RightGain > 0;
        }
    }

    /// <summary>One-shots count too.</summary>
    public bool IsPlaying => VoiceCount > 0 && !IsPaused;

    /// <summary>From the start.</summary>
    public void Play()
    {
        if (Clip != null)
            Start(Clip, 1, 1, isMain: true);
        else
            Stop();
    }

    /// <param name="tune">On top of the source's pitch, for this one alone.</param>
    public void PlayOneShot(AudioClip? clip, float volume = 1, float tune = 1)
    {
        if (clip != null)
            Start(clip, volume, tune * clip.Sound.NextTune(), isMain: false);
    }

    /// <summary>Cuts off the one-shots too.</summary>
    public void Stop()
    {
        IsPaused = false;
        Audio.Mixer.Stop(this);
    }

    /// <summary>Holds all it plays until it plays again.</summary>
    public void Pause() => IsPaused = VoiceCount > 0;

    private void Start(AudioClip clip, float volume, float tune, bool isMain)
    {
        if (!IsActive)
            return;
        IsPaused = false;
        Place();
        var sound = clip.Sound.NextTake();
        if (Audio.IsHeard)
            sound.Request();
        Audio.Mixer.Start(this, sound, volume, tune, isMain);
    }

    protected override void OnEnable()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnDisable() => Stop();

    /// <summary>Softer with the distance, and a little to the side it comes from.</summary>
    internal void Place()
    {
        if (Range <= 0 || !IsAlive(Audio.Listener))
        {
            (LeftGain, RightGain, FarGain) = (1, 1, 0);
            return;
        }
        var away = Transform.Position - Audio.Listener.Transform.Position;
        float near = 1 - Math.Clamp(new Vector2(away.X, away.Z).Length() / Range, 0, 1);
        float side = 0.7f * Math.Clamp(away.X / (0.5f * Range), -1, 1), gain = near * near * (3 - 2 * near);
        LeftGain = gain * MathF.Sqrt(1 - side);
        RightGain = gain * MathF.Sqrt(1 + side);
        FarGain = MathF.Sqrt(gain) - gain;
    }
}
