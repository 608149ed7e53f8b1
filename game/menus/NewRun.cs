namespace Drossen;

/// <summary>Starts and ends runs from the menus.</summary>
internal static class NewRun
{
    private const float FADE = 0.5f;

    /// <summary>Deletes the run, but not the permanent progress.</summary>
    internal static void Wipe()
    {
        SaveManager.DeleteDefeatedBossesData();
        SaveManager.DeleteSavedGameData();
        SingleRunStatsManager.DeleteStats();
        GameData.Reset();
        GameData.InitAlreadyAvailableAbilities();
    }

    /// <summary>Starts or continues the run at its saved level.</summary>
    internal static void Enter()
    {
        Catalogs.LoadLevel(GameData.SaveGameData.level);
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, FADE, true);
        Scenes.Load(string.IsNullOrEmpty(GameData.LevelData.Story) ? "PreLevelScreen" : "StoryScreen");
    }

    /// <summary>Saves which scene of the ending was reached, so that a player who quits continues from there.</summary>
    internal static void Reach(string finalScene)
    {
        GameData.SaveGameData.finalScene = finalScene;
        SaveManager.SaveGame();
    }

    internal static void Begin()
    {
        GameData.SaveGameData.score = 0;
        SaveManager.SaveGame();
        Enter();
    }

    /// <summary>Returns to the start screen and destroys all objects of the run.</summary>
    internal static void Leave()
    {
        TimeManager.Instance.ChangeTimeScale(1);
        EventManager.OnLeavingGame.Dispatch();
        Scenes.Load("StartScreen");
    }
}
