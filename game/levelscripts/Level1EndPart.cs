namespace Drossen;

/// Removes the boss and its triggers if Zuze has already been defeated in this run.
public sealed class Level1EndPart : Component
{
    internal SceneObject _bossTrigger = null!, _doorsLockTrigger = null!, _zuze = null!;

    protected override void OnCreate()
    {
        if (!GameData.IsBossAlreadyDefeated("Zuze"))
            return;
        _bossTrigger.Destroy();
        _doorsLockTrigger.Destroy();
        _zuze.Destroy();
    }
}
