namespace Drossen;

/// Completes an objective of the level.
public class CustomObjectiveSwitch : BaseSwitch
{
    internal string _objectiveId = "";

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        base.InteractingBehaviour(interactionPoint);
        Objectives.Complete(_objectiveId);
    }
}
