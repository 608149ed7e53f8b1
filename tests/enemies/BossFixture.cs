using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>The room of a boss, alone, as a run comes to it.</summary>
public abstract class BossFixture : GameFixture
{
    protected static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// <summary>The volunteer stands in its middle.</summary>
    protected static SceneObject Enter(string level, string part, params string[] defeated)
    {
        Contents.Register();
        LevelStage.Prepare(level);
        SaveManager.LoadSaveGameData();
        GameData.DefeatedBossesData.bosses.AddRange(defeated);
        var room = Templates.Create($"Levels/{level}/{part}")!;
        PlayerMain.Instance.Reset(default);
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        return room;
    }
}
