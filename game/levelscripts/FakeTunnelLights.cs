namespace Drossen;

/// <summary>Lamps of the tunnel sweep past the player, wherever in the train he is.</summary>
public sealed class FakeTunnelLights : Component
{
    public enum Orientation { HORIZONTAL, VERTICAL }

    private const float MOVEMENT_RANGE = 70, SPEED = 42;
    /// <summary>Wagons are drawn from left to right in the maps: the train's direction is a quarter turn from that of its first part.</summary>
    private const int WAY_OF_WAGONS = 90;

    internal SceneObject _lights = null!;
    private PlayerMain? _player;
    private Vector3 _position, _lightsPosition;
    private Orientation _orientation;

    protected override void OnCreate() => EventManager.OnLevelStart.Add(OnLevelStart);

    private void OnLevelStart()
    {
        int yaw = ((int)MathF.Round(Scenes.Find("Level7StartPart")!.Transform.LocalAngles.Y) + WAY_OF_WAGONS + 360) % 360;
        _orientation = yaw is 90 or 270 ? Orientation.HORIZONTAL : Orientation.VERTICAL;
        Transform.LocalAngles = new(0, _orientation == Orientation.VERTICAL ? yaw : -yaw, 0);
        (_player, _position) = (PlayerMain.Instance, Transform.Position);
        _lights.Transform.LocalPosition = _lightsPosition = _lights.Transform.LocalPosition with { Z = -MOVEMENT_RANGE / 2 };
    }

    protected override void OnFrame()
    {
        if (_player == null)
            return;
        var place = _player.Transform.Position;
        Transform.Position = _position = _orientation == Orientation.VERTICAL ? _position with { Z = place.Z } : _position with { X = place.X };
        _lightsPosition.Z += SPEED * Time.Delta;
        if (_lightsPosition.Z > MOVEMENT_RANGE / 2)
            _lightsPosition.Z = -MOVEMENT_RANGE / 2;
        _lights.Transform.LocalPosition = _lightsPosition;
    }
}
