namespace Drossen;

public sealed partial class Inventory : Component
{
    private static Inventory? _instance;
    public static Inventory Instance => Single.Of(ref _instance, "UI/Inventory");
    public int GetAmmo(string weaponId) => 0;
    public int GetGadgetAmount(string gadgetId) => 0;
}
