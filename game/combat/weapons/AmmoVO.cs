namespace Drossen;

public sealed class AmmoVO : CatalogRecord
{
    public string inventoryModel = "";
    public int limit;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.ammo;
}

public sealed class AmmoData
{
    public List<AmmoVO> ammo = [];
}
