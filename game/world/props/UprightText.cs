namespace Drossen;

/// Paint on the floor of a part that may lie any way round: never upside down for the player.
public sealed class UprightText : Component
{
    /// Short words have room to turn by quarters.
    internal float _step = 180;

    protected override void OnStart() => Transform.Turn(0, -_step * MathF.Round(Angle.Delta(0, Transform.Yaw) / _step), 0);
}
