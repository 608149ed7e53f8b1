namespace Drossen;

/// A wheel that nothing stops.
public sealed class HydraulicTurbineTrain : Component
{
    internal SceneObject _wheel = null!;
    /// Degrees in a sixtieth of a second.
    internal float _speed = 4;

    protected override void OnFrame() => _wheel.Transform.Turn(_speed * 60 * Time.Delta, 0, 0);
}
