namespace Drossen;

/// A document, recording or picture that stays found for ever.
public sealed class ItemVO : CatalogRecord
{
    public string debugReminder = "";
    public string resource = "";
    public string numericPadCode = "";      // written by the wall pad that draws the code
    public bool recordingSfx;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.items;
}
