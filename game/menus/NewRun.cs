namespace Drossen;

/// How a run begins, and how the one before it ends.
internal static class NewRun
{
    private const float FADE = 0.5f;

    /// What lasts beyond a run is kept.
    internal static void Wipe()
    {
        SaveManager.DeleteDefeatedBossesData();
        SaveManager.DeleteSavedGameData();
        SingleRunStatsManager.DeleteStats();
        GameData.Reset();
        GameData.InitAlreadyAvailableAbilities();
    }

    /// With the level that the saved game stands at.
    internal static void Enter()
    {
        Catalogs.LoadLevel(GameData.saveGameData.level);
        MusicManager.Instance.FadeOut(MusicManager.MUSIC_REFERENCE.BASE, FADE, true);
        Scenes.Load(string.IsNullOrEmpty(GameData.levelData.story) ? "PreLevelScreen" : "StoryScreen");
    }

    /// A complete run goes on from here, should the player stop before he has signed its report.
    internal static void Reach(string finalScene)
    {
        GameData.saveGameData.finalScene = finalScene;
        SaveManager.SaveGame();
    }

    internal static void Begin()
    {
        GameData.saveGameData.score = 0;
        SaveManager.SaveGame();
        Enter();
    }

    /// Back to the start screen. All that belongs to the run goes.
    internal static void Leave()
    {
        TimeManager.Instance.ChangeTimeScale(1);
        EventManager.OnLeavingGame.Dispatch();
        Scenes.Load("StartScreen");
    }
}
