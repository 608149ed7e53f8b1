namespace Engine;

/// <summary>A sound by its name. Copies are light: they share what was rendered.</summary>
public sealed class AudioClip
{
    internal readonly Sound Sound;

    internal AudioClip(string name, Sound sound)
    {
        Name = name;
        Sound = sound;
    }

    public string Name { get; set; }

    /// <summary>Seconds at pitch 1; known before the sound is rendered.</summary>
    public float Length => Sound.Length;

    /// <summary>The volume at which it is as loud as its recipe says.</summary>
    public float UsualVolume => Sound.UsualVolume;

    public AudioClip Copy() => new(Name, Sound);
}
