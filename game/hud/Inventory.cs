namespace Drossen;

public sealed partial class Inventory : Component
{
    private static Inventory? _instance;

    public static Inventory Instance => Single.Of(ref _instance);

    public List<InventoryLootItemVO> inventoryItems { get; private set; } = [];

    /// Takes the saved game's own list.
    public void Reset() => inventoryItems = GameData.saveGameData.inventoryItems;

    public int GetAmmo(string weaponId) => 0;
    public int GetGadgetAmount(string gadgetId) => 0;

    public bool ContainsItem(string itemId) => inventoryItems.Exists(item => item.id == itemId);

    /// The first with this id.
    public void DestroyItem(string itemId) => inventoryItems.Remove(inventoryItems.Find(item => item.id == itemId)!);
}
