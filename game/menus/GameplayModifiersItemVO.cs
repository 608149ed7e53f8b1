namespace Drossen;

public sealed class GameplayModifiersItemVO : CatalogRecord
{
    public string resource = "";
    public bool afterEndGameOnly;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.gameplayModifiers;

    public override string name => base.name + LockedBeforeEndGameLabel;

    private string LockedBeforeEndGameLabel => afterEndGameOnly && !GameData.saveGameData.ngPlusAvailable ? $" ({GameData.locale.afterEndGameOnlyLabel})" : "";
}
