namespace Drossen;

/// <summary>Reads the game's records. Each catalog is read once, the texts anew for each language.</summary>
public static class Catalogs
{
    public static void LoadLocale()
    {
        if (GameData.Language == null || !Resources.HasText("Json/Locale" + GameData.Language))
            GameData.Language = "EN";
        GameData.Locale = Read<Locale>("Locale" + GameData.Language);
        Font.Language = GameData.Language;
        if (GameData.Signs.Count == 0)
            GameData.Signs = ReadLines("Signs");
    }

    public static void LoadLevelList() => GameData.LevelsListData ??= Read<LevelsListData>("Levels");

    /// <summary>The record of the level at this index of the list.</summary>
    public static void LoadLevel(int index) => GameData.LevelData = ReadLevel(GameData.LevelsListData.levelsList[index]);

    public static LevelData ReadLevel(string id) => Read<LevelData>("Levels/" + id);

    /// <summary>Loads the record of a room of the daily challenge.</summary>
    public static void LoadDailyRoom(string name) => GameData.LevelData = Read<LevelData>("DailyChallengeRooms/" + name);

    /// <summary>The stored layouts of a level.</summary>
    public static GeneratedLevelData ReadLayouts(string levelId) => Read<GeneratedLevelData>(LayoutsOf(levelId));

    public static bool HasLayouts(string levelId) => Resources.HasText("Json/" + LayoutsOf(levelId));

    private static string LayoutsOf(string levelId) => $"Levels/GeneratedLevelsCombinations/{levelId}Combinations";

    /// <summary>What the terminal of a place holds, in the player's language.</summary>
    public static ConsoleRootData ReadConsole(string place) => Read<ConsoleRootData>($"{place}ConsoleViewRootData{GameData.Language}");

    /// <summary>What is said in the rooms of a folder, in all languages.</summary>
    public static List<LineVO> ReadLines(string folder) => Resources.HasText("Json/Lines/" + folder) ? Read<LinesData>("Lines/" + folder).lines : [];

    public static void LoadAll()
    {
        GameData.AmmoData ??= Read<AmmoData>("Ammo");
        GameData.WeaponsData ??= Read<WeaponsData>("Weapons");
        GameData.ConsumablesData ??= Read<ConsumablesData>("Consumables");
        GameData.KeyItemsData ??= Read<KeyItemsData>("KeyItems");
        GameData.GadgetsData ??= Read<GadgetsData>("Gadgets");
        GameData.AbilitiesData ??= Read<AbilitiesData>("Abilities");
        GameData.ItemsData ??= Read<ItemsData>("Items");
        GameData.CompendiumData ??= Read<CompendiumData>("Compendium");
        GameData.GameplayModifiersData ??= Read<GameplayModifiersData>("GameplayModifiers");
        GameData.DailyChallengeConfigData ??= Read<DailyChallengeConfigData>("DailyChallengeConfig");
    }

    private static T Read<T>(string name) where T : class =>
        Json.Read<T>(Resources.Text("Json/" + name) ?? throw new FileNotFoundException($"The game is not complete: Json/{name} is missing."));
}
