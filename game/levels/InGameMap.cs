namespace Drossen;

/// A map of its own for a scene, uncovered piece by piece.
public sealed class InGameMap : Component
{
    internal InGameMapArea[] _areas = [];
    internal Bounds _bounds;

    public void Enable() => Object.Active = true;
    public void Disable() => Object.Active = false;
}
