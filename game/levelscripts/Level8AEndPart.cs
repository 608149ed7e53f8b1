namespace Drossen;

/// <summary>Completes the level's objective when the player reaches the shaft.</summary>
public sealed class Level8AEndPart : Component
{
    internal string _objectiveId = "";
    internal Level8AEndPartObjectiveCollider _objectiveCollider = null!;

    protected override void OnStart() => _objectiveCollider.OnCustomTrigger.Add(UnlockObjective);

    private void UnlockObjective()
    {
        Objectives.Complete(_objectiveId);
        _objectiveCollider.Object.Active = false;
    }
}
