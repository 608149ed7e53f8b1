namespace Drossen;

/// Shuts the doors of a boss room behind the player.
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

    /// His turrets are on his layer too, and must not shut him out.
    internal static bool IsPlayer(Collider other) => other.Object.Layer == Layers.Number("Player") && other.GetAbove<PlayerMain>() != null;
}
