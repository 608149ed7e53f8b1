namespace Drossen;

/// What gadgets put into the world.
public sealed class GadgetsPool : LevelPool
{
    private static GadgetsPool? _instance;

    public static GadgetsPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Gadgets/";
}
