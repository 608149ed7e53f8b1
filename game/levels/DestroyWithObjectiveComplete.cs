/*
 * Destroys its own object once an objective is completed whose id equals _objectiveId; other
 * completions leave it standing.
 */
namespace Drossen;

/// Goes when an objective is done.
public sealed class DestroyWithObjectiveComplete : Component
{
    internal string _objectiveId = "";

    protected override void OnCreate() => EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _objectiveId)
            Object.Destroy();
    }
}
