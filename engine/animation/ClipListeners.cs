using System.Reflection;

namespace Engine;

/// The components that hear a clip's events: those beside the animator with an argument-less method of the event's name.
internal sealed class ClipListeners(SceneObject o)
{
    private readonly Dictionary<string, Action[]> _calls = [];
    private int _componentCount;

    internal void Call(string method)
    {
        if (_componentCount != o.Components.Count)
            _calls.Clear();
        _componentCount = o.Components.Count;
        if (!_calls.TryGetValue(method, out var calls))
            _calls[method] = calls = FindAll(method);
        foreach (var call in calls)
            try
            {
                if (IsAlive(call.Target))
                    call();
            }
            catch (Exception e)
            {
                Log.Error($"{method} on {o.Name}: {e}");
            }
    }

    /// Apart from `Call`, which would else make a closure at each event.
    private Action[] FindAll(string method) => [.. o.Components.Select(component => Find(component, method)).OfType<Action>()];

    private static Action? Find(Component component, string name)
    {
        var method = component.GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        return method?.ReturnType == typeof(void) && method.DeclaringType != typeof(Component) ? method.CreateDelegate<Action>(component) : null;
    }
}
