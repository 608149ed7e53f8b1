namespace Drossen;

/// What was ever found, in any run.
public sealed class UnlockedItemsDataVO
{
    public List<string> items = [];
}
