namespace Engine;

/// <summary>Ties an action to a key, which the player may change. A negative one drives an axis to its other end.</summary>
public sealed class Binding(string action, Key key, bool negative = false)
{
    public string Action => action;
    public bool IsNegative => negative;
    public Key Default { get; } = key;
    public Key Key { get; set; } = key;
    /// <summary>Stays the same when the key changes.</summary>
    public Controller Controller { get; } = key.Controller();
}
