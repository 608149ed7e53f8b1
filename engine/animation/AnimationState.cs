namespace Engine;

/// <summary>One line of a controller.</summary>
internal sealed class AnimationState(string name)
{
    internal string Name => name;
    internal Clip Clip = null!;
    /// <summary>Conditions, all of which must hold.</summary>
    internal Condition[] When = [];
    /// <summary>The trigger that starts it, and one that ends it early.</summary>
    internal string? On, Until;
    /// <summary>The state that follows at its end.</summary>
    internal AnimationState? Then;
    internal float Fade = 0.15f;
    /// <summary>Numbers that its speed is multiplied by.</summary>
    internal string[] Rates = [];
    /// <summary>Its speed follows the real speed of the object, so that feet don't slide.</summary>
    internal bool IsPaced;
    /// <summary>May interrupt a state that was started by a trigger.</summary>
    internal bool IsUrgent;
    /// <summary>Death: no other state and no event comes after it.</summary>
    internal bool IsFinal;
    /// <summary>Holds its last pose until another trigger comes.</summary>
    internal bool Stays;

    /// <summary>Plays only as the `Then` of another state.</summary>
    internal bool IsFollowUp;

    /// <summary>The flags, numbers and triggers that it reacts to.</summary>
    internal IEnumerable<string> Words => When.Select(condition => condition.Name).Concat(Rates).Append(On ?? "").Append(Until ?? "");

    internal bool IsTriggered => On != null || IsFollowUp;
}
