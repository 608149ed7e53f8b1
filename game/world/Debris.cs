namespace Drossen;

/// A chip that slides along the floor and lies there for a while.
public sealed class Debris : LooseBit
{
    protected override (float Min, float Max) Force => (15, 50);
}
