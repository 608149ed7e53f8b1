/*
 * The root of the "Items" catalog; without entries the list stays empty.
 */
namespace Drossen;

public sealed class ItemsData
{
    public List<ItemVO> items = [];
}
