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
        string next = Controls.NameKeys($"{ToDo}  [ShowHideMap] {GameData.locale.Text("controls_ShowHideMap")}");
        EventManager.OnFloatingNotificationRequest.Dispatch($"{Misc.GetObjectiveCompleteText(id)}\n{next}", PlayerMain.Instance.Object, true);
    }

    internal static string ToDo => Next?.text ?? GameData.locale.mapExit;

    /// None once the way out is all that is left.
    internal static ObjectiveVO? Next => GameData.levelData.objectives.Find(objective => !GameData.objectivesIds.Contains(objective.id));
}
