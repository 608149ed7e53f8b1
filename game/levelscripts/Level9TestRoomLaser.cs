/*
 * Needs no switch: once started it takes the lit material and begins the firing cycle itself, and
 * switch changes are ignored.
 */
namespace Drossen;

/// <summary>A pulsing laser that is always on.</summary>
public sealed class Level9TestRoomLaser : PulsingRoomLaser
{
    protected override void OnStart()
    {
        base.OnStart();
        _emissiveMeshRenderer.Material = SharedMaterials.EnvironmentMaterialEmissiveBlue;
        Run(DelayedPullTrigger(ACTIVATE_LASER_DELAY));
    }

    protected override void OnSwitchStateChange() { }
}
