/*
 * Lends LootViewer its rows and takes them back when its list is emptied.
 */
namespace Drossen;

public sealed class LootViewerItemsPool : SingleKindPool<LootViewerItem>
{
    private static LootViewerItemsPool? _instance;

    public static LootViewerItemsPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/LootViewerItem";
}
