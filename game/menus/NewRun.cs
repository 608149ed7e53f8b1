namespace Drossen;

/// Starts and ends runs from the menus.
internal static class NewRun
{
    private const float FADE = 0.5f;

    /// Deletes the run, but not the permanent progress.
    internal static void Wipe()
    {
        SaveManager.DeleteDefeatedBossesData();
        SaveManager.DeleteSavedGameData();
        SingleRunStatsManager.DeleteStats();
        GameData.Reset();
        GameData.InitAlreadyAvailableAbilities();
    }

    /// Starts or continues the run at its saved level.
    internal static void Enter()
    {
        Catalogs.LoadLevel(GameData.SaveGameData.level);
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, FADE, true);
        Scenes.Load(string.IsNullOrEmpty(GameData.LevelData.Story) ? "PreLevelScreen" : "StoryScreen");
    }

    /// Saves which scene of the ending was reached, so that a player who quits continues from there.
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

    /// Returns to the start screen and destroys all objects of the run.
    internal static void Leave()
    {
        TimeManager.Instance.ChangeTimeScale(1);
        EventManager.OnLeavingGame.Dispatch();
        Scenes.Load("StartScreen");
    }
}
