namespace Drossen;

/// What hunts the volunteers, and how many of each were killed.
public sealed class Compendium : CatalogueView<CompendiumItem>
{
    protected override string RowTemplate => "UI/CompendiumItem";
    protected override int Count => GameData.compendiumData.items.Count;
    protected override GameEvent<int, int> PageShown => EventManager.OnCompendiumUpdate;
    protected override string Text => $"{Focused.enemyName}\n{Focused.description}";
    protected override string? Model => Focused.IsKnown ? "Objects/Compendium/" + GameData.compendiumData.items[List.Focused].resource : null;

    protected override void Fill(CompendiumItem row, int index) => row.Init(GameData.compendiumData.items[index]);
}
