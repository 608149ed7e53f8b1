namespace Engine;

/// <summary>Decides which clip plays: layers of states, each of which plays the first state whose conditions hold.</summary>
internal sealed class AnimationController(string name)
{
    internal string Name => name;
    internal AnimationLayer[] Layers = [];
    internal IReadOnlyDictionary<string, Clip> Clips = new Dictionary<string, Clip>();
    private HashSet<string>? _words;

    /// <summary>The flags, numbers and triggers that its states react to.</summary>
    internal HashSet<string> Words => _words ??= [.. Layers.SelectMany(layer => layer.States).SelectMany(state => state.Words)];
}
