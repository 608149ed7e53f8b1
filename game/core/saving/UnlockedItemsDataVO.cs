namespace Drossen;

/// <summary>What was ever found, in any run.</summary>
public sealed class UnlockedItemsDataVO
{
    public List<string> items = [];
}
