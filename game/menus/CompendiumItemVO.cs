/*
 * Describes one enemy: its model, its kill target and where its texts come from.
 */
namespace Drossen;

public sealed class CompendiumItemVO : CatalogRecord
{
    public string resource = "";
    public int unlockTarget;                            // kills

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.compendium;
}
