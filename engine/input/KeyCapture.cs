namespace Engine;

/// <summary>What to do when the captured key has other actions already. Replace takes it from them.</summary>
public enum Conflict { Cancel, Add, Replace }

/// <summary>Waits for the next key on a binding's controller, and gives it to the binding. One at a time: a new one ends the last.</summary>
public sealed class KeyCapture
{
    private static KeyCapture? _waiting;
    private Binding? _binding;
    private double _end;

    /// <summary>In real seconds.</summary>
    public float Patience { get; set; } = 10;
    public bool IsWaiting => _waiting == this;

    /// <summary>The binding has its new key; not saved by itself.</summary>
    public Action<Binding>? OnCaptured { get; set; }
    /// <summary>Nothing has changed: the conflict was answered so, the time is over, or the gamepad has gone.</summary>
    public Action? OnCancelled { get; set; }
    /// <summary>On another device than the one that is listened to, this action calls it off too.</summary>
    public string? WayOut { get; set; }
    /// <summary>Asked when the key has other actions. Without an answer they share it.</summary>
    public Func<Key, Conflict>? OnConflict { get; set; }

    public void Start(Binding binding)
    {
        _waiting = this;
        _binding = binding;
        _end = Time.RealNow + Patience;
    }

    public void Stop()
    {
        if (IsWaiting)
            _waiting = null;
    }

    internal static void Frame() => _waiting?.Listen(_waiting._binding!);

    internal static void Reset() => _waiting = null;

    /// <summary>When a stick is expected, pressing a button cancels.</summary>
    private void Listen(Binding binding)
    {
        bool axis = binding.Default.IsWholeAxis();
        var key = Find(binding.Controller, axis);
        if (key != Key.None)
            Take(binding, key);
        else if (Time.RealNow >= _end || binding.Controller == Controller.Gamepad && !Input.HasGamepad || axis && Find(binding.Controller, axis: false) != Key.None || IsCalledOff(binding.Controller))
            Cancel();
    }

    private bool IsCalledOff(Controller asked)
    {
        foreach (var binding in WayOut == null ? [] : Bindings.Of(WayOut))
            if (binding.Controller != asked && Input.IsNew(binding.Key))
                return true;
        return false;
    }

    /// <summary>Both ends of a stick for a binding that had them, else whatever goes down; sticks are no buttons here, they are never quite at rest.</summary>
    private static Key Find(Controller controller, bool axis)
    {
        for (var key = Key.None + 1; (int)key < KeyKinds.COUNT; key++)
            if (key.Controller() == controller && (axis ? Input.IsTilted(key) : !key.IsWholeAxis() && key < Key.LeftStickLeft && Input.IsNew(key)))
                return key;
        return Key.None;
    }

    private void Take(Binding binding, Key key)
    {
        var others = Bindings.Of(binding.Controller).Where(other => other != binding && other.Key == key).ToList();
        var answer = others.Count > 0 && OnConflict != null ? OnConflict(key) : Conflict.Add;
        if (answer == Conflict.Cancel)
        {
            Cancel();
            return;
        }
        if (answer == Conflict.Replace)
            foreach (var other in others)
                other.Key = Key.None;
        binding.Key = key;
        Stop();
        OnCaptured?.Invoke(binding);
    }

    private void Cancel()
    {
        Stop();
        OnCancelled?.Invoke();
    }
}
