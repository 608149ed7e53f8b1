namespace Engine;

/// What the player's keys do, in the order in which the game named them: hints show the first that fits.
public static class Bindings
{
    private static readonly Dictionary<string, Binding[]> _byAction = [];
    private static readonly Dictionary<Controller, Binding[]> _byController = [];

    /// The game's own table; what the player has changed and saved takes effect at once.
    public static void Define(IReadOnlyCollection<Binding> bindings)
    {
        _byAction.Clear();
        _byController.Clear();
        foreach (var group in bindings.GroupBy(binding => binding.Action))
            _byAction[group.Key] = [.. group];
        foreach (var group in bindings.GroupBy(binding => binding.Controller))
            _byController[group.Key] = [.. group];
    }

    public static IReadOnlyList<Binding> Of(Controller controller) => _byController.GetValueOrDefault(controller, []);

    internal static Binding[] Of(string action)
    {
        if (_byAction.TryGetValue(action, out var bindings))
            return bindings;
        Log.WarnOnce($"There is no action {action}.");
        return [];
    }

    /// Back to the game's own keys; not saved by itself.
    public static void Restore(Controller controller)
    {
        foreach (var binding in Of(controller))
            binding.Key = binding.Default;
    }

    public static void Save()
    {
    }
}
