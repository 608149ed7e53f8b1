namespace Engine;

/// <summary>All systems that play. They cost nothing when they rest.</summary>
internal static class Particles
{
    private static readonly List<ParticleSystem> _playing = [];
    private static uint _seed;
    private static Vector3 _eye;

    internal static List<ParticleSystem> Playing => _playing;

    internal static uint NextSeed() => ++_seed;

    internal static void Add(ParticleSystem system)
    {
        if (!_playing.Contains(system))
            _playing.Add(system);
    }

    /// <summary>After the late hooks: the muzzles stand where they will be drawn. Their reports may start or end others.</summary>
    internal static void Frame()
    {
        _eye = Camera.Main?.Transform.Position ?? new(0, float.PositiveInfinity, 0);
        for (int i = 0; i < _playing.Count; i++)
            _playing[i].Advance();
        _playing.RemoveAll(static system => system.HasEnded());
    }

    /// <summary>Well outside of what the camera shows, from its height.</summary>
    internal static bool IsFar(Vector3 place) => new Vector2(place.X - _eye.X, place.Z - _eye.Z).Length() > 40 + _eye.Y * 1.5f;

    internal static void Reset()
    {
        _playing.Clear();
        _seed = 0;
    }
}
