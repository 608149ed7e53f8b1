namespace Drossen;

/// <summary>Reaches further, and burns longer.</summary>
public sealed class SuperFlamethrower : Flamethrower
{
    protected override int MaxBurningTimes => 10;
    protected override float LimitVelocityDrag => 0.05f;
}
