namespace Engine;

/// Which clip plays when: layers of states, of which each plays the first one that may.
internal sealed class AnimationController(string name)
{
    internal string Name => name;
    internal AnimationLayer[] Layers = [];
    internal IReadOnlyDictionary<string, Clip> Clips = new Dictionary<string, Clip>();
}

/// Plays one state at a time. Later layers move only the bones that their clips name, over what the first one does; or turn them further.
internal sealed class AnimationLayer(bool adds)
{
    internal bool Adds => adds;
    internal AnimationState[] States = [];
}
