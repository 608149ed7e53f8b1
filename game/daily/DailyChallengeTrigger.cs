namespace Drossen;

/// <summary>The volunteer has walked in: the doors shut behind him, once.</summary>
public sealed class DailyChallengeTrigger : Component
{
    internal List<DailyChallengeDoor> _doors = [];

    public readonly GameEvent OnEntered = new();

    protected override void OnTriggerEnter(Collider other)
    {
        if (!DoorsLockTrigger.IsPlayer(other))
            return;
        foreach (var door in _doors)
            door.Close();
        OnEntered.Dispatch();
        Object.Destroy();
    }
}
