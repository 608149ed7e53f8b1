/*
 * Collects objects and components to be destroyed and ends them together in Carry, so that they
 * stay whole until then. The IsDoomed flag keeps each from being listed twice; delayed objects
 * wait in a list of their own and join the others once due.
 */
namespace Engine;

/// <summary>What waits to be destroyed at the end of the frame.</summary>
internal static class Destruction
{
    private static readonly List<SceneObject> _objects = [];
    private static readonly List<Component> _components = [];
    private static readonly List<(double Due, SceneObject Object)> _later = [];

    internal static void Doom(SceneObject o)
    {
        if (o.IsDoomed || o.IsDestroyed)
            return;
        o.IsDoomed = true;
        _objects.Add(o);
    }

    internal static void Doom(SceneObject o, float seconds) => _later.Add((Time.Now + seconds, o));

    internal static void Doom(Component component)
    {
        if (component.IsDoomed || component.IsDestroyed)
            return;
        component.IsDoomed = true;
        _components.Add(component);
    }

    internal static void Carry()
    {
        // Backward, since RemoveAt shifts only the entries already looked at.
        for (int i = _later.Count - 1; i >= 0; i--)
            if (Time.Now + 1e-5 >= _later[i].Due)
            {
                Doom(_later[i].Object);
                _later.RemoveAt(i);
            }
        // Destroy hooks may doom more.
        for (int i = 0; i < _components.Count; i++)
            _components[i].Object.Remove(_components[i]);
        _components.Clear();
        // By index, as a hook may lengthen the list during the loop; a foreach would throw.
        // Components doomed meanwhile get the second pass below.
        for (int i = 0; i < _objects.Count; i++)
            _objects[i].End();
        _objects.Clear();
        for (int i = 0; i < _components.Count; i++)
            _components[i].Object.Remove(_components[i]);
        _components.Clear();
    }

    internal static void Reset()
    {
        _objects.Clear();
        _components.Clear();
        _later.Clear();
    }
}
