/*
 * Supplies the catalogue view with the enemies from the game data; an enemy that isn't known yet
 * gives no model, which brings up the padlock.
 */
namespace Drossen;

/// <summary>What hunts the volunteers, and how many of each were killed.</summary>
public sealed class Compendium : CatalogueView<CompendiumItem>
{
    protected override string RowTemplate => "UI/CompendiumItem";
    protected override int Count => GameData.CompendiumData.items.Count;
    protected override GameEvent<int, int> PageShown => EventManager.OnCompendiumUpdate;
    protected override string Text => $"{Focused.EnemyName}\n{Focused.Description}";
    /// <summary>
    /// The focused index is used on the data directly, so rows and items have to keep the same
    /// order.
    /// </summary>
    protected override string? Model => Focused.IsKnown ? "Objects/Compendium/" + GameData.CompendiumData.items[List.Focused].resource : null;

    protected override void Fill(CompendiumItem row, int index) => row.Init(GameData.CompendiumData.items[index]);
}
