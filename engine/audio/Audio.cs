namespace Engine;

/// The sound system: volume, listener, echo and clips.
public static class Audio
{
    internal static readonly Mixer Mixer = new();
    private static readonly List<AudioSource> _sources = [];
    private static readonly Dictionary<string, Func<string, AudioClip?>> _makers = [];
    /// Whether there is a sound card. Without one no samples are rendered.
    internal static bool IsHeard { get; private set; }

    /// Scales everything, music too.
    public static float Volume { get => Mixer.Volume; set => Mixer.Volume = Math.Clamp(value, 0, 1); }

    /// Where sources with a range are heard from.
    public static SceneObject? Listener { get; set; }

    /// Of the place where one is. Music and the interface do not ring in it.
    public static Echo Echo
    {
        get;
        set
        {
            if (field != value)
                Mixer.Enter(field = value);
        }
    }

    /// Prepares an echo before the listener comes to its place.
    public static void Expect(Echo echo) => Mixer.Prepare(echo);

    /// Made when first asked for.
    public static AudioGroup Group(string name) => Mixer.Group(name);

    /// Clips of this folder that no recipe describes are made when they are asked for, by name.
    public static void Provide(string folder, Func<string, AudioClip?> make) => _makers[folder] = make;

    /// The text as a recording: mumbled by these voices (in Hz) in turn, on an old tape.
    public static AudioClip Diary(string text, params float[] voices) => new("Diary", Sounds.Make(Mumbling.Of("Diary", text, voices)));

    /// All whose names begin like this, in the order of their recipes. Where somebody listens they are rendered now, one after the other.
    public static AudioClip[] Clips(string start)
    {
        AudioClip[] clips = [.. Sounds.Book.Sounds.Where(recipe => recipe.Name.StartsWith(start)).Select(recipe => Clip(recipe.Name)!)];
        if (IsHeard)
            Task.Run(() => Array.ForEach(clips, clip => clip.Sound.Render()));
        return clips;
    }

    internal static AudioClip? Clip(string path)
    {
        if (Sounds.Find(path) is { } sound)
            return new(path, sound);
        foreach (var (folder, make) in _makers)
            if (path.StartsWith(folder) && make(path[folder.Length..]) is { } clip)
                return clip;
        Log.WarnOnce($"There is no sound {path}.");
        return null;
    }

    /// Opens the sound card. Without one the game is silent, with the same timing, until one is plugged in.
    internal static void Open()
    {
        IsHeard = Speaker.Open(Mixer.Render, Mixer.RATE);
        if (IsHeard)
        {
            Sounds.RenderAll(Sounds.WORKERS);
            Mixer.Request();
        }
        else
            Log.Info("There is no sound card: the game is silent.");
    }

    internal static void Close()
    {
        IsHeard = false;
        Speaker.Close();
    }

    /// The sources that sound now. The list is good until the next call.
    public static IReadOnlyList<AudioSource> Sources => Sounding();

    private static List<AudioSource> Sounding()
    {
        _sources.Clear();
        Mixer.CollectSources(_sources);
        return _sources;
    }

    /// Once a frame. Without a device the clock of the game moves the sounds on.
    internal static void Frame()
    {
        foreach (var source in Sounding())
            source.Place();
        if (!IsHeard)
            Mixer.Skip(Time.RealDelta);
    }

    internal static void Reset()
    {
        Mixer.Reset();
        Echo = default;
        Listener = null;
    }
}
