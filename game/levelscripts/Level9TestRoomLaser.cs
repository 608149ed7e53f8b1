namespace Drossen;

/// Nobody has switched it on. It has not been switched off either.
public sealed class Level9TestRoomLaser : PulsingRoomLaser
{
    protected override void OnStart()
    {
        base.OnStart();
        _emissiveMeshRenderer.Material = GameData.environmentMaterialEmissiveBlue;
        Run(DelayedPullTrigger(ACTIVATE_LASER_DELAY));
    }

    protected override void OnSwitchStateChange() { }
}
