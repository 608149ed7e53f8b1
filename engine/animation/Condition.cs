/*
 * Tests one number or flag of an animator; both comparisons are strict, and any sign but these
 * three tests the plain flag.
 */
namespace Engine;

/// <summary>"running", "!running", "speed>.1" or "speed&lt;.1".</summary>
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
