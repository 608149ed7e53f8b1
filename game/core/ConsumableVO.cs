/*
 * Defines consumables as carried records with texts from the locale, and their list.
 */
namespace Drossen;

public sealed class ConsumableVO : CarriedRecord
{
    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.consumables;
}

public sealed class ConsumablesData
{
    public List<ConsumableVO> consumables = [];
}
