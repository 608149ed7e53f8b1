namespace Engine;

/// All systems that play. They cost nothing when they rest.
internal static class Particles
{
    private static readonly List<ParticleSystem> _playing = [];
    private static uint _seed;

    internal static List<ParticleSystem> Playing => _playing;

    internal static uint NextSeed() => ++_seed;

    internal static void Add(ParticleSystem system)
    {
        if (!_playing.Contains(system))
            _playing.Add(system);
    }

    /// After the late hooks: the muzzles stand where they will be drawn. Their reports may start or end others.
    internal static void Frame()
    {
        for (int i = 0; i < _playing.Count; i++)
            _playing[i].Advance();
        _playing.RemoveAll(static system => !system.IsPlaying || !system.IsActive);
    }

    internal static void Reset()
    {
        _playing.Clear();
        _seed = 0;
    }
}
