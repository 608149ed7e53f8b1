namespace Drossen;

/// Turns after the volunteer whom it belongs to: nobody faces about in a single frame.
public sealed class Turning : Component
{
    /// How much of the way is made in a second, as a power of e; at 0 there is no lag.
    internal float _speed = 18, _aimingSpeed;
    private PlayerMain _playerMain = null!;
    private float _yaw;

    protected override void OnStart()
    {
        _playerMain = GetAbove<PlayerMain>()!;
        _yaw = _playerMain.Transform.Yaw;
    }

    protected override void OnLateFrame()
    {
        float goal = _playerMain.Transform.Yaw, speed = _playerMain.aiming || _playerMain.swinging ? _aimingSpeed : _speed;
        _yaw = speed == 0 ? goal : Angle.Lerp(_yaw, goal, 1 - MathF.Exp(-speed * Time.Delta));
        Transform.LocalAngles = Transform.LocalAngles with { Y = Angle.Delta(goal, _yaw) };
    }
}
