namespace Engine;

/// One line of a controller.
internal sealed class AnimationState(string name)
{
    internal string Name => name;
    internal Clip Clip = null!;
    /// All must hold.
    internal Condition[] When = [];
    /// Starts it; then it plays to its end, or to the other trigger.
    internal string? On, Until;
    /// Follows at the end.
    internal AnimationState? Then;
    internal float Fade = 0.15f;
    /// Numbers that its speed is multiplied by.
    internal string[] Rates = [];
    /// Plays as fast as its object really moves.
    internal bool IsPaced;
    /// Breaks off what a trigger has started.
    internal bool IsUrgent;
    /// Death: no other state and no event comes after it.
    internal bool IsFinal;
    /// Holds its last pose until another trigger comes.
    internal bool Stays;

    /// Only ever comes after another.
    internal bool IsFollowUp;

    /// The flags, numbers and triggers that it heeds.
    internal IEnumerable<string> Words => When.Select(condition => condition.Name).Concat(Rates).Append(On ?? "").Append(Until ?? "");

    internal bool IsTriggered => On != null || IsFollowUp;
}
