namespace Drossen;

/// <summary>A pool that is destroyed with its level.</summary>
public abstract class LevelPool : ObjectPool
{
    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnLevelComplete.Add(RequestDestroy);
        EventManager.OnReloadingLevel.Add(RequestDestroy);
    }
}
