namespace Drossen;

/// <summary>An ability of the shop. Its id is also the name of its class.</summary>
public sealed class AbilityVO : CatalogRecord
{
    public int price;
    public int revealAtLevel;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.abilities;
}
