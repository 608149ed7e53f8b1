namespace Drossen;

public sealed class SteamStatVO(string id, int maxValue)
{
    public readonly string Id = id;
    public readonly int MaxValue = maxValue;
    public int CurrentValue;
    public int PrevValue;                   // as the storefront has it
}
