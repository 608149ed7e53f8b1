using System.Text.Json;

namespace Engine;

/// <summary>What the player's keys do, in the order in which the game named them: hints show the first that fits.</summary>
public static class Bindings
{
    private const string PREFERENCE = "bindings";
    private static readonly Dictionary<string, Binding[]> _byAction = [];
    private static readonly Dictionary<Controller, Binding[]> _byController = [];

    private sealed class Stored
    {
        public List<Change> changes = [];
    }

    /// <summary>The same action may have several keys, so they are told apart by the game's own.</summary>
    private sealed class Change
    {
        public string action = "";
        public Key original, key;
    }

    /// <summary>The game's own table. What the player has changed and saved is in force at once.</summary>
    public static void Define(IReadOnlyCollection<Binding> bindings)
    {
        _byAction.Clear();
        _byController.Clear();
        foreach (var group in bindings.GroupBy(binding => binding.Action))
            _byAction[group.Key] = [.. group];
        foreach (var group in bindings.GroupBy(binding => binding.Controller))
            _byController[group.Key] = [.. group];
        Load();
    }

    public static IReadOnlyList<Binding> Of(Controller controller) => _byController.GetValueOrDefault(controller, []);

    internal static Binding[] Of(string action)
    {
        if (_byAction.TryGetValue(action, out var bindings))
            return bindings;
        Log.WarnOnce($"There is no action {action}.");
        return [];
    }

    /// <summary>Back to the game's own keys; not saved by itself.</summary>
    public static void Restore(Controller controller)
    {
        foreach (var binding in Of(controller))
            binding.Key = binding.Default;
    }

    public static void Save()
    {
        var changes = _byController.Values.SelectMany(bindings => bindings)
            .Where(binding => binding.Key != binding.Default)
            .Select(binding => new Change { action = binding.Action, original = binding.Default, key = binding.Key });
        Preferences.Set(PREFERENCE, Json.Write(new Stored { changes = [.. changes] }));
    }

    /// <summary>The saved keys; the game's own where there are none.</summary>
    internal static void Load()
    {
        foreach (var controller in _byController.Keys)
            Restore(controller);
        if (!Preferences.Has(PREFERENCE))
            return;
        try
        {
            foreach (var change in Json.Read<Stored>(Preferences.GetString(PREFERENCE)).changes)
                if (Array.Find(_byAction.GetValueOrDefault(change.action, []), binding => binding.Default == change.original) is { } binding
                    && (change.key == Key.None || change.key.Controller() == binding.Controller && Enum.IsDefined(change.key)))
                    binding.Key = change.key;
        }
        catch (JsonException e)
        {
            Log.Warn($"The saved keys are damaged, the game's own are in force: {e.Message}");
        }
    }
}
