namespace Drossen;

/// Completes an objective of the level.
public class CustomObjectiveSwitch : BaseSwitch
{
    internal string _objectiveId = "";

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        base.InteractingBehaviour(interactionPoint);
        if (GameData.objectivesIds.Contains(_objectiveId))
            return;
        GameData.objectivesIds.Add(_objectiveId);
        EventManager.OnObjectiveCompleted.Dispatch(_objectiveId);
        EventManager.OnFloatingNotificationRequest.Dispatch(Misc.GetObjectiveCompleteText(_objectiveId), PlayerMain.Instance.Object, true);
    }
}
