namespace Drossen;

/// Small things that come and go often: explosions, debris, blood, cash. Each level has a pool of its own.
public sealed class MiscPool : ObjectPool
{
    private static MiscPool? _instance;

    public static MiscPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Misc/";

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnLevelComplete.Add(RequestDestroy);
        EventManager.OnReloadingLevel.Add(RequestDestroy);
    }
}
