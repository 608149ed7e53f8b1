namespace Engine;

/// Which clip plays when: layers of states, of which each plays the first one that may.
internal sealed class AnimationController(string name)
{
    internal string Name => name;
    internal AnimationLayer[] Layers = [];
    internal IReadOnlyDictionary<string, Clip> Clips = new Dictionary<string, Clip>();
    private HashSet<string>? _words;

    /// The flags, numbers and triggers that its states heed.
    internal HashSet<string> Words => _words ??= [.. Layers.SelectMany(layer => layer.States).SelectMany(state => state.Words)];
}
