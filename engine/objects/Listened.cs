namespace Engine;

/// <summary>All events that have handlers. Handlers of destroyed components are removed after a scene change, since they would keep the whole scene in memory.</summary>
internal static class Listened
{
    private static readonly List<WeakReference<IClearable>> _events = [];

    internal static void Add(IClearable heard) => _events.Add(new(heard));

    internal static void Sweep() => _events.RemoveAll(static one => !one.TryGetTarget(out var heard) || !heard.DropGone());
}
