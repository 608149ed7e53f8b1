namespace Drossen;

/// <summary>Turns on the spot like the lamp of a lighthouse.</summary>
public sealed class IndustrialLaserCannonRotating : IndustrialLaserCannon
{
    internal SceneObject _rotatingObject = null!;

    protected override void Move(float way) => _rotatingObject.Transform.Turn(0, way, 0);
}
