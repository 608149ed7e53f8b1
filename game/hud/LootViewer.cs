/*
 * Keeps the container that the last Refresh was given, so that whoever reaches the one instance
 * can ask which container is being searched.
 */
namespace Drossen;

public sealed partial class LootViewer : Component
{
    private static LootViewer? _instance;

    public static LootViewer Instance => Single.Of(ref _instance);
    public static bool IsShown { get; private set; }

    /// The container whose items it shows.
    public AbstractLootable? owner { get; private set; }

    public void Show() { }
    public void Hide() { }
    public void Refresh(List<InventoryLootItemVO> items, AbstractLootable lootable) => owner = lootable;
}
