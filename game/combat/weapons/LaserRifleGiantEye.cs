namespace Drossen;

/// <summary>The gaze of the eye by the sea: no wall of a room keeps it off.</summary>
public sealed class LaserRifleGiantEye() : LaserRifle(0.5f, 0.1f, "Weapons/laser-loop", new("#FF6A28", 3, 100, 7, 15))
{
    protected override string RayTemplate => "GiantEyeLaserRifleRay";
    protected override float Volume => 2;
}
