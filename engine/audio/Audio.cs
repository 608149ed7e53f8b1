namespace Engine;

/// All that sounds.
public static class Audio
{
    internal static readonly Mixer Mixer = new();
    private static readonly List<AudioSource> _sources = [];
    private static readonly Dictionary<string, Sound> _sounds = [];

    /// Scales everything, music too.
    public static float Volume { get => Mixer.Volume; set => Mixer.Volume = Math.Clamp(value, 0, 1); }

    /// Where sources with a range are heard from.
    public static Transform? Listener { get; set; }

    /// Made when first asked for.
    public static AudioGroup Group(string name) => Mixer.Group(name);

    internal static AudioClip? Clip(string path)
    {
        if (!_sounds.TryGetValue(path, out var sound))
            _sounds[path] = sound = new(1);
        return new(path, sound);
    }

    /// The sources that sound now. The list is good until the next call.
    public static IReadOnlyList<AudioSource> Sources
    {
        get
        {
            _sources.Clear();
            Mixer.CollectSources(_sources);
            return _sources;
        }
    }

    /// Once a frame. Without a device the clock of the game moves the sounds on.
    internal static void Frame()
    {
        foreach (var source in Sources)
            source.Place();
        Mixer.Skip(Time.RealDelta);
    }

    internal static void Reset()
    {
        Mixer.Reset();
        Listener = null;
    }
}
