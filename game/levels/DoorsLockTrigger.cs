namespace Drossen;

/// <summary>Shuts the doors of a boss room behind the player.</summary>
public sealed class DoorsLockTrigger : Component
{
    internal List<BossRoomTriggeredDoor> _doors = [];

    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsPlayer(other))
            return;
        foreach (var door in _doors)
            door.Close();
        Object.Destroy();
    }

    /// <summary>True for the player only: his turrets are on the same layer.</summary>
    internal static bool IsPlayer(Collider other) => other.Object.Layer == Layers.Number("Player") && other.GetAbove<PlayerMain>() != null;
}
