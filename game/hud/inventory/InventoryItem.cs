namespace Drossen;

/// <summary>A row of the inventory.</summary>
public sealed class InventoryItem : MenuItem
{
    protected override Color RestColor => FREE_COLOR;

    /// <param name="data">None for a place that is free again.</param>
    public void Init(InventoryLootItemVO? data) => SetText(data == null ? ItemTexts.NOTHING : ItemTexts.InInventory(data));
}
