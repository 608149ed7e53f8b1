namespace Drossen;

/// <summary>A laser across one of the reactor's two bridges, on once the reactor runs.</summary>
public sealed class Level5ReactorRoomLaser : PulsingRoomLaser
{
    protected override void OnSwitchStateChange() => PowerUp();
}
