/*
 * Supplies the inventory's rows, made from the UI/InventoryItem template, through one shared
 * instance.
 */
namespace Drossen;

public sealed class InventoryItemsPool : SingleKindPool<InventoryItem>
{
    private static InventoryItemsPool? _instance;

    public static InventoryItemsPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/InventoryItem";
}
