namespace Drossen;

/// An ability of the shop. Its id is also the name of its class.
public sealed class AbilityVO : CatalogRecord
{
    public int price;
    public int revealAtLevel;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.abilities;
}
