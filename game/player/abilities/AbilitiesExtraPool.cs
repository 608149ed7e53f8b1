namespace Drossen;

/// Barriers and rings of the abilities; each level has a pool of its own.
public sealed class AbilitiesExtraPool : ObjectPool
{
    private static AbilitiesExtraPool? _instance;

    public static AbilitiesExtraPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Abilities/Extra/";

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnLevelComplete.Add(RequestDestroy);
        EventManager.OnReloadingLevel.Add(RequestDestroy);
    }
}
