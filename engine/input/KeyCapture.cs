namespace Engine;

/// What to do when the captured key has other actions already. Replace takes it from them.
public enum Conflict { Cancel, Add, Replace }

/// Waits for the next key on a binding's controller, and gives it to the binding.
public sealed class KeyCapture
{
    /// In real seconds.
    public float Patience { get; set; } = 10;
    public bool IsWaiting { get; private set; }

    /// The binding has its new key; not saved by itself.
    public Action<Binding>? OnCaptured { get; set; }
    /// Nothing has changed: the conflict was answered so, or nothing came in time.
    public Action? OnCancelled { get; set; }
    /// Asked when the key has other actions. Without an answer they share it.
    public Func<Key, Conflict>? OnConflict { get; set; }

    public void Start(Binding binding) => IsWaiting = true;

    public void Stop() => IsWaiting = false;
}
