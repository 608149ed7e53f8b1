namespace Drossen;

/// <summary>Starts to turn when its switch is used, and runs up.</summary>
public sealed class HydraulicTurbine : Component
{
    /// <summary>Degrees in a sixtieth of a second, and how many more each second.</summary>
    private const float TOP_SPEED = 6, SPEED_INCR = 1;

    internal BaseSwitch? _listenedSwitch;
    internal SceneObject _wheel = null!;
    private float _speed;
    private bool _activated;

    protected override void OnStart() => _listenedSwitch?.OnSwitchStateChange.Add(() => _activated = true);

    protected override void OnFrame()
    {
        if (!_activated)
            return;
        _speed = Math.Min(TOP_SPEED, _speed + SPEED_INCR * Time.Delta);
        _wheel.Transform.Turn(_speed * 60 * Time.Delta, 0, 0);
    }
}
