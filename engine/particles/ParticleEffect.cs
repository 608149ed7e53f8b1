namespace Engine;

/// A recipe: what a particle system sends, and for how long.
internal sealed class ParticleEffect(string name)
{
    internal static readonly ParticleEffect None = new("") { Duration = 1 };
    private static readonly Dictionary<string, ParticleEffect> _all = [];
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
        string path = "particles/" + name[..Math.Max(slash, 0)];
        if (slash > 0 && !_all.ContainsKey(path) && Resources.HasText(path))
        {
            _all[path] = None;      // read once, whatever it holds
            foreach (var found in ParticleReader.Read(Resources.Text(path)!, name[..slash]))
                _all[found.Name] = found;
        }
        if (!_all.TryGetValue(name, out effect))
        {
            Log.WarnOnce($"There is no particle effect {name}.");
            _all[name] = effect = None;
        }
        return effect;
    }

    internal static void Forget() => _all.Clear();
}
