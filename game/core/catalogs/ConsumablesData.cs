/*
 * The root of the "Consumables" catalog, which Catalogs.LoadAll reads only once.
 */
namespace Drossen;

public sealed class ConsumablesData
{
    public List<ConsumableVO> consumables = [];
}
