namespace Drossen;

/// All enemies by name, free ones inactive below it. Each level has a pool of its own.
public sealed class EnemiesPool : ObjectPool
{
    private static EnemiesPool? _instance;

    public static EnemiesPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Enemies/";

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnLevelComplete.Add(RequestDestroy);
        EventManager.OnReloadingLevel.Add(RequestDestroy);
    }
}
