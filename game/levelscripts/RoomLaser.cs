/*
 * Keeps the beam's direction, its lights and the steps of powering up and firing, while subclasses
 * decide when these run. PowerUp shows that power is there and starts DelayedPullTrigger, which
 * pulls the trigger and fades the shooting light in.
 */
namespace Drossen;

/// <summary>A beam across a room, toward a receiver. What switches it on, and how it fires, each room decides.</summary>
public abstract class RoomLaser : MountedLaser
{
    protected const float ACTIVATE_LASER_DELAY = 1, LIGHT_INTENSITY = 2, LIGHT_CHANGE_DURATION = 0.5f;

    internal Light _shootingLight = null!, _activationLight = null!;
    internal Renderer _emissiveMeshRenderer = null!;
    internal BaseSwitch? _powerSwitch;
    private Vector3 _aimingDirection;

    /// <summary>Turning it later changes nothing.</summary>
    public override Vector3 AimingDirection => _aimingDirection;

    protected override void OnCreate()
    {
        _emissiveMeshRenderer.Material = SharedMaterials.EnvironmentMaterialLighter;
        _activationLight.Enabled = false;
        // The switch is optional. Without one, OnSwitchStateChange is not called from here, and
        // the subclass has to start the firing itself.
        _powerSwitch?.OnSwitchStateChange.Add(OnSwitchStateChange);
    }

    protected override void OnStart()
    {
        // Set before the base class starts, so that whatever reads AimingDirection from then on
        // gets the real direction and not zero.
        _aimingDirection = Transform.Forward;
        base.OnStart();
    }

    protected abstract void OnSwitchStateChange();

    protected void PowerUp()
    {
        _emissiveMeshRenderer.Material = SharedMaterials.EnvironmentMaterialEmissiveBlue;
        _activationLight.Enabled = true;
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/switch-power");
        EventManager.OnShakeRequest.Dispatch(0.25f, 1);
        Run(DelayedPullTrigger(ACTIVATE_LASER_DELAY));
    }

    protected virtual IEnumerator<Wait> DelayedPullTrigger(float delay)
    {
        yield return Wait.Seconds(delay);
        _laser.PullTrigger();
        Run(ChangeLightIntensity(LIGHT_INTENSITY));
    }

    protected IEnumerator<Wait> ChangeLightIntensity(float target)
    {
        // The method has no yield of its own, so the intensity is read at the call. A fade from 2
        // to 0 passes 1 at t = 0.5.
        float start = _shootingLight.Intensity;
        return Change.Over(LIGHT_CHANGE_DURATION, t => _shootingLight.Intensity = start + t * (target - start));
    }
}
