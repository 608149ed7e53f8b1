namespace Drossen;

public sealed partial class LootViewer : Component
{
    private static LootViewer? _instance;

    public static LootViewer Instance => Single.Of(ref _instance);
    public static bool IsShown { get; private set; }
}
