namespace Drossen;

/// <summary>The gate at the far end, which a lever elsewhere unlocks.</summary>
public sealed class Level8BEndPart : Component
{
    internal RemoteOpenDoor _bigDoor = null!;

    protected override void OnCreate() => EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == "UnlockExitGate")
            _bigDoor.Open();
    }
}
