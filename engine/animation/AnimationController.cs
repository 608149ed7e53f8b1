namespace Engine;

/// Which clip plays when: layers of states, of which each plays the first one that may.
internal sealed class AnimationController(string name)
{
    internal string Name => name;
    internal AnimationLayer[] Layers = [];
    internal IReadOnlyDictionary<string, Clip> Clips = new Dictionary<string, Clip>();
    private HashSet<string>? _words;

    /// Whether any state waits for this flag, number or trigger.
    internal bool Knows(string word) => (_words ??= [.. Layers.SelectMany(layer => layer.States).SelectMany(state => state.Words)]).Contains(word);
}
