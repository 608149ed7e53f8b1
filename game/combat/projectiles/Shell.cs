namespace Drossen;

/// A spent case. Nothing creates it yet.
public sealed class Shell : LooseBit
{
    protected override (float Min, float Max) Force => (10, 25);
}
