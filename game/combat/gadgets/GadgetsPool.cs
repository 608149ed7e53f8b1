namespace Drossen;

/// <summary>What gadgets put into the world.</summary>
public sealed class GadgetsPool : LevelPool
{
    private static GadgetsPool? _instance;

    public static GadgetsPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Gadgets/";
}
