namespace Drossen;

/// All that flies, by name. It lives until the run is left.
public sealed class ProjectilesPool : ObjectPool
{
    private static ProjectilesPool? _instance;

    public static ProjectilesPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Projectiles/";

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLeavingGame.Add(RequestDestroy);
    }
}
