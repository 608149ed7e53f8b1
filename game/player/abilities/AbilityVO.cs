namespace Drossen;

/// An ability of the shop. Its id is also the name of its class.
public sealed class AbilityVO : CatalogRecord
{
    public int price;
    public int revealAtLevel;
    public bool unlocked, primary, secondary;           // the saved game holds the state; nothing reads these

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.abilities;
}
