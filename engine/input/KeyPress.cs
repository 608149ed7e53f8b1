namespace Engine;

/// <summary>A key of the keyboard went down, or repeats itself while held. Letters and digits are those that the player's keyboard shows.</summary>
public readonly record struct KeyPress(Key Key, bool Repeats = false)
{
    /// <summary>Where it lies: whoever enters digits means those of the upper row, whatever else they write.</summary>
    public Key Place { get; init; } = Key;
}
