namespace Engine;

/// A recipe: what a particle system sends, and for how long.
internal sealed class ParticleEffect(string name)
{
    internal static readonly ParticleEffect None = new("") { Duration = 1 };
    private static readonly Dictionary<string, ParticleEffect> _all = [];
    private static readonly HashSet<string> _files = [];
    private static readonly ParticleLayer _nothing = new(ParticleKind.Glow);

    internal readonly string Name = name;
    internal readonly List<ParticleLayer> Layers = [];
    /// Stands for the effect when the game asks for its size or rate.
    internal ParticleLayer First => Layers.Count > 0 ? Layers[0] : _nothing;
    internal float Duration;
    internal bool Loops;

    /// "weapons/pistol" is the section "pistol" of content/particles/weapons.txt.
    internal static ParticleEffect Find(string name)
    {
        if (_all.TryGetValue(name, out var effect))
            return effect;
        int slash = name.IndexOf('/');
        if (slash > 0 && _files.Add(name[..slash]) && Resources.HasText("particles/" + name[..slash]))
            Add(Resources.Text("particles/" + name[..slash])!, name[..slash]);
        if (!_all.TryGetValue(name, out effect))
        {
            Log.WarnOnce($"There is no particle effect {name}.");
            _all[name] = effect = None;
        }
        return effect;
    }

    internal static void Add(string text, string file)
    {
        foreach (var effect in ParticleReader.Read(text, file))
            _all[effect.Name] = effect;
    }
}
