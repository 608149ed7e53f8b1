namespace Drossen;

public sealed class SteamStatVO(string id, int maxValue)
{
    public readonly string id = id;
    public readonly int maxValue = maxValue;
    public int currentValue;
    public int prevValue;                   // as the storefront has it
}
