namespace Engine;

/// <summary>Plays one state at a time. Later layers move only the bones that their clips name, over what the first one does; or turn them further.</summary>
internal sealed class AnimationLayer(bool adds)
{
    internal bool Adds => adds;
    internal AnimationState[] States = [];
}
