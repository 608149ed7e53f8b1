namespace Engine;

/// A sound by its name. Copies are light: they share what was rendered.
public sealed class AudioClip
{
    internal readonly Sound Sound;

    internal AudioClip(string name, Sound sound)
    {
        Name = name;
        Sound = sound;
    }

    public string Name { get; set; }

    /// Seconds at pitch 1; known before the sound is rendered.
    public float Length => Sound.Length;

    /// The volume at which it is as loud as its recipe says.
    public float UsualVolume => Sound.UsualVolume;

    public AudioClip Copy() => new(Name, Sound);
}
