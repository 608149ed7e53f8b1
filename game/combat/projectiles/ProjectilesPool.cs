namespace Drossen;

/// <summary>The pool of all projectiles. It lives until the player leaves the run.</summary>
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
