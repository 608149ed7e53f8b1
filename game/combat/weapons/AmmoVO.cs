namespace Drossen;

public sealed class AmmoVO : CarriedRecord
{
    public int limit;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.ammo;
}

public sealed class AmmoData
{
    public List<AmmoVO> ammo = [];
}
