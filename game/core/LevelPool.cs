namespace Drossen;

/// A pool that goes with its level: the next one makes its own.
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
