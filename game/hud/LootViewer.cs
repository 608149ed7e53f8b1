namespace Drossen;

public sealed partial class LootViewer : Component
{
    public static bool IsShown { get; private set; }
}
