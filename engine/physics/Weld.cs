namespace Engine;

/// Holds its body to another in the places they had to each other when it was made.
public sealed class Weld : Component
{
    public Body? To { get; set; }
}
