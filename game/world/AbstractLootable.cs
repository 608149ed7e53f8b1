namespace Drossen;

/// Holds items that the player can take.
public abstract partial class AbstractLootable : AbstractInteractable
{
    internal List<InventoryLootItemVO> items = [];
    internal bool _persistent, _secret;

    /// The level's loot passes it over.
    public bool persistent => _persistent;
    /// Takes the loot of secret parts.
    public bool secret => _secret;
    public bool empty => items.Count == 0;

    /// Also while it is hidden. Rows of level data name their kind in words.
    public void Fill(InventoryLootItemVO lootItemData, bool fromJson)
    {
        if (fromJson)
            lootItemData.ParseType();
        items.Add(lootItemData);
    }
}
