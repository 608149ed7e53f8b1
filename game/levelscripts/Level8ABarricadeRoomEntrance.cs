/*
 * Passes PlayerSensor's entry event on as OnTriggered, on which Level8ABarricadeRoom closes the
 * other tunnel.
 */
namespace Drossen;

public sealed class Level8ABarricadeRoomEntrance : PlayerSensor
{
    public readonly GameEvent OnTriggered = new();

    private protected override GameEvent Entered => OnTriggered;
}
