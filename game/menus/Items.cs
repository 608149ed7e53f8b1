namespace Drossen;

/// The archive of all that was ever found.
public sealed class Items : CatalogueView<ItemsItem>
{
    protected override float Acceleration => 0.9f;
    protected override string RowTemplate => "UI/ItemsItem";
    protected override int Count => GameData.itemsData.items.Count;
    protected override GameEvent<int, int> PageShown => EventManager.OnItemsUpdate;
    protected override string Text => $"{Focused.itemName}\n{Focused.itemDescription}";
    protected override string? Model => Focused.IsFound ? "Objects/Items/" + GameData.itemsData.items[List.Focused].resource : null;
    protected override Vector3 ModelAngles => new(90, 0, 0);

    protected override void Fill(ItemsItem row, int index) => row.Init(GameData.itemsData.items[index], index + 1);
}
