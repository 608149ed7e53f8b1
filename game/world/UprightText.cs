namespace Drossen;

/// Paint on the floor of a part that may lie any way round: never upside down for the player.
public sealed class UprightText : Component
{
    protected override void OnStart()
    {
        if (MathF.Abs(Angle.Delta(0, Transform.Yaw)) > 91)
            Transform.Turn(0, 180, 0);
    }
}
