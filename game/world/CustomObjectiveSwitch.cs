/*
 * Works as its base switch does, which disables it after use, and then completes the objective
 * named by _objectiveId.
 */
namespace Drossen;

/// <summary>Completes an objective of the level.</summary>
public class CustomObjectiveSwitch : BaseSwitch
{
    internal string _objectiveId = "";

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        base.InteractingBehaviour(interactionPoint);
        Objectives.Complete(_objectiveId);
    }
}
