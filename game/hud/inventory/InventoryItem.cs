namespace Drossen;

/// A row of the inventory.
public sealed class InventoryItem : MenuItem
{
    public const float HEIGHT = 26;

    public string description { get; private set; } = "";

    public void Init(InventoryLootItemVO data)
    {
        SetText(ItemTexts.InInventory(data));
        description = ItemTexts.Description(data);
    }
}
