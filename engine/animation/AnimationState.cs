namespace Engine;

/// One line of a controller.
internal sealed class AnimationState(string name)
{
    internal string Name => name;
    internal Clip Clip = null!;
    /// Conditions, all of which must hold.
    internal Condition[] When = [];
    /// The trigger that starts it, and one that ends it early.
    internal string? On, Until;
    /// The state that follows at its end.
    internal AnimationState? Then;
    internal float Fade = 0.15f;
    /// Numbers that its speed is multiplied by.
    internal string[] Rates = [];
    /// Its speed follows the real speed of the object, so that feet don't slide.
    internal bool IsPaced;
    /// May interrupt a state that was started by a trigger.
    internal bool IsUrgent;
    /// Death: no other state and no event comes after it.
    internal bool IsFinal;
    /// Holds its last pose until another trigger comes.
    internal bool Stays;

    /// Plays only as the `Then` of another state.
    internal bool IsFollowUp;

    /// The flags, numbers and triggers that it reacts to.
    internal IEnumerable<string> Words => When.Select(condition => condition.Name).Concat(Rates).Append(On ?? "").Append(Until ?? "");

    internal bool IsTriggered => On != null || IsFollowUp;
}
