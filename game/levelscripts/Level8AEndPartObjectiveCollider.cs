/*
 * Passes PlayerSensor's entry event on as OnCustomTrigger, on which Level8AEndPart completes its
 * objective.
 */
namespace Drossen;

public sealed class Level8AEndPartObjectiveCollider : PlayerSensor
{
    public readonly GameEvent OnCustomTrigger = new();

    private protected override GameEvent Entered => OnCustomTrigger;
}
