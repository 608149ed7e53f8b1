/*
 * A modifier's record, with its texts taken from the current locale.
 */
namespace Drossen;

public sealed class GameplayModifiersItemVO : CatalogRecord
{
    public string resource = "";
    public bool afterEndGameOnly;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.gameplayModifiers;

    /// <summary>
    /// A modifier still locked gets the label in brackets after its name, worked out at each read.
    /// </summary>
    public override string Name => base.Name + LockedBeforeEndGameLabel;

    private string LockedBeforeEndGameLabel => afterEndGameOnly && !GameData.SaveGameData.ngPlusAvailable ? $" ({GameData.Locale.afterEndGameOnlyLabel})" : "";
}
