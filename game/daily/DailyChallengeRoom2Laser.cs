/*
 * Turns a laser on or off at each change of its switch, which passes no state: the first change
 * powers it up, the second cuts it.
 */
namespace Drossen;

/// <summary>Fires without a pause for as long as its switch is on.</summary>
public sealed class DailyChallengeRoom2Laser : RoomLaser
{
    private bool _laserOn;

    protected override void OnSwitchStateChange()
    {
        _laserOn = !_laserOn;
        if (_laserOn)
        {
            PowerUp();
            return;
        }
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/switch-power-cut");
        _emissiveMeshRenderer.Material = SharedMaterials.EnvironmentMaterialLighter;
        _activationLight.Enabled = false;
        _laser.ReleaseTrigger();
        // Must precede Run, or it would stop the fade too.
        StopAll();
        Run(ChangeLightIntensity(0));
    }
}
