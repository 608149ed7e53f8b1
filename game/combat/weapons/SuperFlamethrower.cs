namespace Drossen;

/// Reaches further, and burns longer.
public sealed class SuperFlamethrower : Flamethrower
{
    protected override int MAX_BURNING_TIMES => 10;
    protected override float LIMIT_VELOCITY_DRAG => 0.05f;
}
