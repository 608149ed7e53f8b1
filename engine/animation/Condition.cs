namespace Engine;

/// "running", "!running", "speed>.1" or "speed<.1".
internal readonly record struct Condition(string Name, char Sign, float Value)
{
    internal bool Holds(Animator animator) => Sign switch
    {
        '>' => animator.GetNumber(Name) > Value,
        '<' => animator.GetNumber(Name) < Value,
        '!' => !animator.GetFlag(Name),
        _ => animator.GetFlag(Name),
    };
}
