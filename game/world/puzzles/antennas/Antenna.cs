namespace Drossen;

/// Looks slowly from one side to the other, and blinks.
public sealed class Antenna : Component
{
    private const float BLINK_SPEED = 1, ROTATION_SPEED = 0.1f, ROTATION_RADIUS = 45;

    internal SceneObject _lightOn = null!, _lightOff = null!;
    private float _angle;

    protected override void OnCreate()
    {
        _angle = Rng.Range(-1f, 1f);
        _lightOff.Active = false;
        Run(Change.Every(BLINK_SPEED, () => (_lightOn.Active, _lightOff.Active) = (!_lightOn.Active, !_lightOff.Active)));
    }

    protected override void OnFrame()
    {
        _angle += ROTATION_SPEED * Time.Delta;
        Transform.LocalAngles = new(0, ROTATION_RADIUS * MathF.Sin(_angle), 0);
    }
}
