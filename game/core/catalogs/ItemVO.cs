namespace Drossen;

/// <summary>A document, recording or picture that stays found for ever.</summary>
public sealed class ItemVO : CatalogRecord
{
    public string resource = "";
    public string numericPadCode = "";      // written by the wall pad that draws the code
    public bool recordingSfx;

    /// <summary>What it has to tell, with the player's own keys. A code that is not drawn yet can't be read.</summary>
    internal string Story => Controls.NameKeys(Description.Replace("{CODE}", numericPadCode == "" ? "????" : numericPadCode));

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.items;
}
