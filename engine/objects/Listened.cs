namespace Engine;

/// All events that somebody listens to. The listeners of a scene that has gone would hold on to all of it.
internal static class Listened
{
    private static readonly List<WeakReference<IClearable>> _events = [];

    internal static void Add(IClearable heard) => _events.Add(new(heard));

    internal static void Sweep() => _events.RemoveAll(static one => !one.TryGetTarget(out var heard) || !heard.DropGone());
}
