using Drossen.Content;

namespace Drossen.Workbench;

/// Levels without a player: what their builder puts together, and nothing else.
internal static class LevelStage
{
    private const string SCENE = "LevelStage";
    private const int LONGEST_BUILD = 100;

    /// A new run that has come to this level.
    internal static void Prepare(string level)
    {
        GameData.language ??= "EN";
        Catalogs.LoadLocale();
        Catalogs.LoadLevelList();
        Catalogs.LoadAll();
        int index = GameData.levelsListData.levelsList.IndexOf(level);
        if (index < 0)
            throw new ArgumentException($"There is no level {level}.");
        Catalogs.LoadLevel(index);
        GameData.saveGameData = new() { level = index };
        GameData.sessionPlayerStats = new();
        GameData.unlockedItemsData = new();
        GameData.difficulty = GameData.DIFFICULTIES.HARD;
    }

    /// Until the level has begun; false where that does not come.
    internal static bool Build(LevelPartsCombination layout)
    {
        GameData.generatedLevelData = new() { combinations = [layout] };
        bool hasBegun = false;
        Scenes.Register(SCENE, () => LevelScenes.AddBuilder(GameData.levelData.id).OnDone.Add(() =>
        {
            GameData.Reset();
            EventManager.OnLevelStart.Dispatch();
            hasBegun = true;
        }));
        Scenes.Load(SCENE);
        for (int i = 0; i < LONGEST_BUILD && !hasBegun; i++)
            Loop.Frame(1 / 60f);
        return hasBegun;
    }
}
