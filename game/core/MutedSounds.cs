namespace Drossen;

/// <summary>Silences the sounds of the game while a full-screen view is open. Sounds that start later are heard.</summary>
internal static class MutedSounds
{
    private static readonly Dictionary<AudioSource, float> _volumes = [];

    internal static void Mute()
    {
        _volumes.Clear();
        foreach (var source in Audio.Sources)
            _volumes[source] = source.Volume;
        foreach (var source in _volumes.Keys)
            source.Volume = 0;
    }

    internal static void Restore()
    {
        foreach (var (source, volume) in _volumes)
            if (IsAlive(source))
                source.Volume = volume;
        _volumes.Clear();
    }
}
