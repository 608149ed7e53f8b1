namespace Drossen;

/// <summary>Turns the visible figure smoothly after the player's object, which changes its direction at once.</summary>
public sealed class Turning : Component
{
    /// <summary>The larger, the faster; 0 turns at once.</summary>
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
        float goal = _playerMain.Transform.Yaw, speed = _playerMain.Aiming || _playerMain.Swinging ? _aimingSpeed : _speed;
        _yaw = speed == 0 ? goal : Angle.Lerp(_yaw, goal, 1 - MathF.Exp(-speed * Time.Delta));
        Transform.LocalAngles = Transform.LocalAngles with { Y = Angle.Delta(goal, _yaw) };
    }
}
