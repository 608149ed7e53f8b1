namespace Drossen;

/// The woods, in the rain.
public sealed class Level3 : LevelScript
{
    protected override void OnLevelStart()
    {
        EventManager.OnRainWholeLevelRequest.Dispatch();
        SpawnKey("WoodsBridgeSwitch", "woodsBridgeKeycard");
    }

    protected override void OnDestroy() => EventManager.OnRainWholeLevelComplete.Dispatch();
}
