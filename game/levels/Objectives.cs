/*
 * Keeps progress as a list of completed ids in GameData, and works out the next objective from it
 * on each read.
 */
namespace Drossen;

internal static class Objectives
{
    /// <summary>Does nothing if the objective is done already.</summary>
    internal static void Complete(string id)
    {
        if (GameData.ObjectivesIds.Contains(id))
            return;
        GameData.ObjectivesIds.Add(id);
        EventManager.OnObjectiveCompleted.Dispatch(id);
        string next = Controls.NameKeys($"{ToDo}  [ShowHideMap] {GameData.Locale.Text("controls_ShowHideMap")}");
        EventManager.OnFloatingNotificationRequest.Dispatch($"{NameCompleted(id)}\n{next}", PlayerMain.Instance.Object, true);
    }

    /// <summary>
    /// An id without a row in the level data gives an empty first line in the notification.
    /// </summary>
    private static string NameCompleted(string id) =>
        GameData.LevelData.Objectives.FindLast(objective => objective.id == id) is { } completed ? $"{GameData.Locale.objectiveComplete}: {completed.text}" : "";

    internal static string ToDo => Next?.text ?? GameData.Locale.mapExit;

    /// <summary>The next objective; none once only the exit is left.</summary>
    internal static ObjectiveVO? Next => GameData.LevelData.Objectives.Find(objective => !GameData.ObjectivesIds.Contains(objective.id));
}
