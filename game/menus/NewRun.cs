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

    internal static void Begin()
    {
        GameData.saveGameData.score = 0;
        SaveManager.SaveGame();
        Enter();
    }
}
