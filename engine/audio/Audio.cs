namespace Engine;

/// <summary>The sound system: volume, listener, echo and clips.</summary>
public static class Audio
{
    internal static readonly Mixer Mixer = new();
    private static readonly List<AudioSource> _sources = [];
    private static readonly Dictionary<string, Func<string, AudioClip?>> _makers = [];
    /// <summary>Whether there is a sound card. Without one no samples are rendered.</summary>
    internal static bool IsHeard { get; private set; }

    /// <summary>Scales everything, music too.</summary>
    public static float Volume { get => Mixer.Volume; set => Mixer.Volume = Math.Clamp(value, 0, 1); }

    /// <summary>Where sources with a range are heard from.</summary>
    public static SceneObject? Listener { get; set; }

    /// <summary>Of the place where one is. Music and the interface do not ring in it.</summary>
    public static Echo Echo
    {
        get;
        set
        {
            if (field != value)
                Mixer.Enter(field = value);
        }
    }

    /// <summary>Prepares an echo before the listener comes to its place.</summary>
    public static void Expect(Echo echo) => Mixer.Prepare(echo);

    /// <summary>Made when first asked for.</summary>
    public static AudioGroup Group(string name) => Mixer.Group(name);

    /// <summary>Clips of this folder that no recipe describes are made when they are asked for, by name.</summary>
    public static void Provide(string folder, Func<string, AudioClip?> make) => _makers[folder] = make;

    /// <summary>The text as a recording: mumbled by these voices (in Hz) in turn, on an old tape.</summary>
    public static AudioClip Diary(string text, params float[] voices) => new("Diary", Sounds.Make(Mumbling.Of("Diary", text, voices)));

    /// <summary>All whose names begin like this, in the order of their recipes. Where somebody listens they are rendered now, one after the other.</summary>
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

    /// <summary>Opens the sound card. Without one the game is silent, with the same timing, until one is plugged in.</summary>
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

    /// <summary>The sources that sound now. The list is good until the next call.</summary>
    public static IReadOnlyList<AudioSource> Sources => Sounding();

    private static List<AudioSource> Sounding()
    {
        _sources.Clear();
        Mixer.CollectSources(_sources);
        return _sources;
    }

    /// <summary>Once a frame. Without a device the clock of the game moves the sounds on.</summary>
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
