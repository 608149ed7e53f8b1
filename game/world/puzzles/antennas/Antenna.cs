/*
 * Blinks two lights and turns the antenna each frame, by a sine until the objectives are done,
 * then toward the player.
 */
namespace Drossen;

/// <summary>An antenna that turns slowly from side to side. Once all objectives are done it turns after the player.</summary>
public sealed class Antenna : Component
{
    private const float BLINK_INTERVAL = 1, ROTATION_SPEED = 0.1f, ROTATION_RADIUS = 45, FOLLOW_SPEED = 40;

    internal SceneObject _lightOn = null!, _lightOff = null!;
    private float _angle;
    private bool _follows;

    protected override void OnCreate()
    {
        _angle = Rng.Range(-1f, 1f);
        _lightOff.Active = false;
        EventManager.OnAllObjectiveCompleted.Add(() => _follows = true);
        Run(Change.Every(BLINK_INTERVAL, () => (_lightOn.Active, _lightOff.Active) = (!_lightOn.Active, !_lightOff.Active)));
    }

    protected override void OnFrame()
    {
        if (_follows)
            Follow();
        else
            Sway();
    }

    private void Follow()
    {
        float aside = Angle.Delta(Transform.Yaw, Angle.Of(PlayerMain.Instance.Transform.Position - Transform.Position));
        // At most 40 degrees a second: 0.8 in a frame of 0.02 s, and less when the rest is
        // smaller, so it doesn't overshoot.
        Transform.Yaw += Math.Clamp(aside, -FOLLOW_SPEED * Time.Delta, FOLLOW_SPEED * Time.Delta);
    }

    private void Sway()
    {
        _angle += ROTATION_SPEED * Time.Delta;
        // The sine takes radians, so a full swing lasts 2π / 0.1, about 63 seconds.
        Transform.LocalAngles = new(0, ROTATION_RADIUS * MathF.Sin(_angle), 0);
    }
}
