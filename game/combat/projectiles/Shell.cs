namespace Drossen;

/// <summary>A spent case. Nothing creates it yet.</summary>
public sealed class Shell : LooseBit
{
    protected override (float Min, float Max) Force => (10, 25);
}
