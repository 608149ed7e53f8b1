using System.Reflection;

namespace Engine;

/// <summary>The components that hear a clip's events: those beside the animator, and its hearer, with an argument-less method of the event's name.</summary>
internal sealed class ClipListeners(Animator animator)
{
    /// <summary>To look one up makes much garbage, and each enemy hears the same ones.</summary>
    private static readonly Dictionary<(Type, string), MethodInfo?> _methods = [];

    private readonly SceneObject _o = animator.Object;
    private readonly Dictionary<string, Action[]> _calls = [];
    private int _componentCount;
    private Component? _hearer;

    internal void Call(string method)
    {
        if (_componentCount != _o.Components.Count || _hearer != animator.Hearer)
            _calls.Clear();
        (_componentCount, _hearer) = (_o.Components.Count, animator.Hearer);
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
                Log.Error($"{method} on {_o.Name}: {e}");
            }
    }

    /// <summary>Apart from `Call`, which would else make a closure at each event.</summary>
    private Action[] FindAll(string method) => [.. _o.Components.Append(_hearer).Select(component => Find(component, method)).OfType<Action>()];

    private static Action? Find(Component? component, string name)
    {
        if (component == null)
            return null;
        var key = (component.GetType(), name);
        if (!_methods.TryGetValue(key, out var method))
            _methods[key] = method = Find(key.Item1, name);
        return method?.CreateDelegate<Action>(component);
    }

    /// <summary>Private ones of its bases too.</summary>
    private static MethodInfo? Find(Type? type, string name)
    {
        for (; type != null && type != typeof(Component); type = type.BaseType)
            if (type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly, []) is { } method && method.ReturnType == typeof(void))
                return method;
        return null;
    }
}
