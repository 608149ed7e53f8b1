namespace Drossen;

/// <summary>Bends toward the player, and bites as long as he touches it.</summary>
public sealed class SnakeSubEnemy : SubEnemy
{
    internal const int DAMAGE_TO_PLAYER = 15;
    private const float BITE_PAUSE = 0.6f, BEND = 60, TURN_SPEED = 110;

    /// <summary>The direction that it points to, in degrees from the front of the body.</summary>
    internal float _heading;
    private PlayerMain _player = null!;
    private float _bend;
    private Countdown _pause;

    protected override void OnCreate()
    {
        base.OnCreate();
        _player = PlayerMain.Instance;
    }

    protected override void OnFrame()
    {
        if (Life <= 0 || _mainEnemy.Dead)
            return;
        float wish = _mainEnemy.Attacking ? Angle.Delta(_mainEnemy.Transform.Yaw + _heading, Angle.Of(_player.Transform.Position - Transform.Position)) : 0;
        float most = TURN_SPEED * Time.Delta;
        _bend += Math.Clamp(Math.Clamp(wish, -BEND, BEND) - _bend, -most, most);
        Transform.LocalAngles = new(0, _heading + _bend, 0);
    }

    /// <summary>Bites with pauses: a bite in every frame would kill the player at once.</summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (other.Object != _player.Object || _pause.IsRunning || !_mainEnemy.Activated || _mainEnemy.IsWallBetween())
            return;
        _pause.Start(BITE_PAUSE);
        _player.Take(new(DAMAGE_TO_PLAYER, Transform.Position, By: _mainEnemy.Object));
    }
}
