namespace Drossen.Workbench;

/// The script of a level for trying keys and their switches.
public sealed class LevelTest : LevelScript
{
    protected override void OnLevelStart()
    {
        SpawnKey("TransportCenterSwitchRedKey", "transportCenterRedKey");
        SpawnKey("TransportCenterSwitchBlueKey", "transportCenterBlueKey");
    }

    protected override void OnDestroy() => EventManager.OnRainWholeLevelComplete.Dispatch();
}
