/*
 * Turns each callback of an animation clip into a game event, so that other components can
 * subscribe here and needn't know the clips.
 */
namespace Drossen;

/// <summary>Passes on what the volunteer's clips call out.</summary>
public sealed class PlayerAnimatorHelper : Component
{
    public readonly GameEvent OnDashComplete = new(), OnMeleeClimax = new(), OnMeleeComplete = new(), OnStep = new();

    internal void DashComplete() => OnDashComplete.Dispatch();
    internal void MeleeClimax() => OnMeleeClimax.Dispatch();
    internal void MeleeComplete() => OnMeleeComplete.Dispatch();
    internal void Step() => OnStep.Dispatch();
}
