namespace Engine;

/// <summary>A recipe: what a particle system sends, and for how long.</summary>
internal sealed class ParticleEffect(string name)
{
    internal static readonly ParticleEffect None = new("") { Duration = 1 };
    private static readonly Dictionary<string, ParticleEffect> _all = [];
    private static readonly ParticleLayer _nothing = new(ParticleKind.Glow);

    internal readonly string Name = name;
    internal readonly List<ParticleLayer> Layers = [];
    /// <summary>Stands for the effect when the game asks for its size or rate.</summary>
    internal ParticleLayer First => Layers.Count > 0 ? Layers[0] : _nothing;
    internal float Duration;
    internal bool Loops;

    /// <summary>All at once: read at the first shot or the first blood, each file would be felt in the middle of play.</summary>
    static ParticleEffect()
    {
        string folder = Path.Combine(Resources.Root, "content", "particles");
        foreach (string file in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.txt") : [])
            Add(File.ReadAllText(file), Path.GetFileNameWithoutExtension(file));
    }

    /// <summary>"weapons/pistol" is the section "pistol" of content/particles/weapons.txt.</summary>
    internal static ParticleEffect Find(string name)
    {
        if (_all.TryGetValue(name, out var effect))
            return effect;
        Log.WarnOnce($"There is no particle effect {name}.");
        return _all[name] = None;
    }

    internal static void Add(string text, string file)
    {
        foreach (var effect in ParticleReader.Read(text, file))
            _all[effect.Name] = effect;
    }
}
