namespace Drossen;

public sealed class ConsumableVO : CatalogRecord
{
    public string inventoryModel = "";

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.consumables;
}

public sealed class ConsumablesData
{
    public List<ConsumableVO> consumables = [];
}
