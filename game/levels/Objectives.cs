namespace Drossen;

internal static class Objectives
{
    /// Does nothing if the objective is done already.
    internal static void Complete(string id)
    {
        if (GameData.objectivesIds.Contains(id))
            return;
        GameData.objectivesIds.Add(id);
        EventManager.OnObjectiveCompleted.Dispatch(id);
        string next = Controls.NameKeys($"{ToDo}  [ShowHideMap] {GameData.locale.Text("controls_ShowHideMap")}");
        EventManager.OnFloatingNotificationRequest.Dispatch($"{NameCompleted(id)}\n{next}", PlayerMain.Instance.Object, true);
    }

    private static string NameCompleted(string id) =>
        GameData.levelData.objectives.FindLast(objective => objective.id == id) is { } completed ? $"{GameData.locale.objectiveComplete}: {completed.text}" : "";

    internal static string ToDo => Next?.text ?? GameData.locale.mapExit;

    /// The next objective; none once only the exit is left.
    internal static ObjectiveVO? Next => GameData.levelData.objectives.Find(objective => !GameData.objectivesIds.Contains(objective.id));
}
