namespace Drossen;

/// What gadgets put into the world. Each level has a pool of its own.
public sealed class GadgetsPool : ObjectPool
{
    private static GadgetsPool? _instance;

    public static GadgetsPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Gadgets/";

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnLevelComplete.Add(RequestDestroy);
        EventManager.OnReloadingLevel.Add(RequestDestroy);
    }
}
