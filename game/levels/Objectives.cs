namespace Drossen;

internal static class Objectives
{
    /// Where it is done already, nothing more is said.
    internal static void Complete(string id)
    {
        if (GameData.objectivesIds.Contains(id))
            return;
        GameData.objectivesIds.Add(id);
        EventManager.OnObjectiveCompleted.Dispatch(id);
        EventManager.OnFloatingNotificationRequest.Dispatch(Misc.GetObjectiveCompleteText(id), PlayerMain.Instance.Object, true);
    }
}
