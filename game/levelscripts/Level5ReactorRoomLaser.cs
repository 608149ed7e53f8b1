namespace Drossen;

/// Wakes with the reactor, and measures whoever crosses one of its two bridges.
public sealed class Level5ReactorRoomLaser : PulsingRoomLaser
{
    protected override void OnSwitchStateChange() => PowerUp();
}
