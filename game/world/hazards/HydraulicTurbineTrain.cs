namespace Drossen;

/// <summary>A wheel that nothing stops.</summary>
public sealed class HydraulicTurbineTrain : Component
{
    internal SceneObject _wheel = null!;
    /// <summary>Degrees in a sixtieth of a second.</summary>
    internal float _speed = 4;

    protected override void OnFrame() => _wheel.Transform.Turn(_speed * 60 * Time.Delta, 0, 0);
}
