/*
 * Hovers round the current player and uses one of two lights, depending on whether he aims. It
 * sets its position anew in each frame, and stays as it is while there is no player.
 */
namespace Drossen;

/// <summary>Lights the volunteer's surroundings, and the way ahead while he aims.</summary>
public sealed class FlashlightDrone : Component
{
    internal AudioSource _loopAudiosource = null!;
    internal Light _flashlight = null!, _pointlight = null!;
    private float _yaw;

    protected override void OnEnable() => SfxManager.Instance.Play(_loopAudiosource, "Gadgets/drone-loop", loop: true);

    protected override void OnFrame()
    {
        if (PlayerMain.Current is not { } player)
            return;
        // Aiming puts it at once 3 units ahead of him; afterwards it circles on from that angle.
        _yaw = player.Aiming ? player.Heading : _yaw + DroneFlight.Turn;
        (_flashlight.Enabled, _pointlight.Enabled) = (player.Aiming, !player.Aiming);
        DroneFlight.Hover(Transform, player.Transform, _yaw);
        Transform.Rotation = Angle.Look(player.AimingDirection);
    }
}
