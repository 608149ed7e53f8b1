namespace Drossen.Workbench;

/// <summary>The script of a level for trying keys and their switches, which ask for them.</summary>
public sealed class LevelTest : LevelScript
{
    protected override void OnDestroy() => EventManager.OnRainWholeLevelComplete.Dispatch();
}
