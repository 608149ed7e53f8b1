/*
 * Turns the fan at _fanSpeed degrees a second, while TurnOff and TurnOn lead that speed to zero or
 * back to its first value. Both share one routine, so the later call takes over from the earlier.
 */
namespace Drossen;

/// <summary>Runs down when its power fails, and up again.</summary>
public class RotatingFan : Component
{
    /// <summary>Seconds for each turn a second.</summary>
    private const float INERTIA = 0.5f;

    internal float _fanSpeed = 400;
    internal SceneObject _fan = null!;
    private float _originalFanSpeed;
    private Routine? _changeSpeed;

    protected override void OnCreate() => _originalFanSpeed = _fanSpeed;

    protected override void OnFrame() => _fan.Transform.Turn(0, 0, _fanSpeed * Time.Delta);

    public void TurnOff() => SetSpeed(0);

    public void TurnOn() => SetSpeed(_originalFanSpeed);

    private void SetSpeed(float speed)
    {
        // Otherwise two routines would write _fanSpeed in the same frames.
        Stop(_changeSpeed);
        _changeSpeed = Run(ChangeSpeed(speed));
    }

    private IEnumerator<Wait> ChangeSpeed(float target)
    {
        float start = _fanSpeed;
        // For 400 this is about 0.56 seconds, however small the change; it sets out from the
        // present speed, so turning back midway makes no jump.
        return Change.Over(_originalFanSpeed / 360 * INERTIA, t => _fanSpeed = start + t * (target - start));
    }
}
