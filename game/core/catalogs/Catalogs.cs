namespace Drossen;

/// Reads the game's records. Each catalog is read once, the texts anew for each language.
public static class Catalogs
{
    public static void LoadLocale()
    {
        if (GameData.language == null || !Resources.HasText("Json/Locale" + GameData.language))
            GameData.language = "EN";
        GameData.locale = Read<Locale>("Locale" + GameData.language);
        Font.Language = GameData.language;
        if (GameData.signs.Count == 0)
            GameData.signs = ReadLines("Signs");
    }

    public static void LoadLevelList() => GameData.levelsListData ??= Read<LevelsListData>("Levels");

    /// The record of the level at this index of the list.
    public static void LoadLevel(int index) => GameData.levelData = ReadLevel(GameData.levelsListData.levelsList[index]);

    public static LevelData ReadLevel(string id) => Read<LevelData>("Levels/" + id);

    /// Loads the record of a room of the daily challenge.
    public static void LoadDailyRoom(string name) => GameData.levelData = Read<LevelData>("DailyChallengeRooms/" + name);

    /// The stored layouts of a level.
    public static GeneratedLevelData ReadLayouts(string levelId) => Read<GeneratedLevelData>(LayoutsOf(levelId));

    public static bool HasLayouts(string levelId) => Resources.HasText("Json/" + LayoutsOf(levelId));

    private static string LayoutsOf(string levelId) => $"Levels/GeneratedLevelsCombinations/{levelId}Combinations";

    /// What the terminal of a place holds, in the player's language.
    public static ConsoleRootData ReadConsole(string place) => Read<ConsoleRootData>($"{place}ConsoleViewRootData{GameData.language}");

    /// What is said in the rooms of a folder, in all languages.
    public static List<LineVO> ReadLines(string folder) => Resources.HasText("Json/Lines/" + folder) ? Read<LinesData>("Lines/" + folder).lines : [];

    public static void LoadAll()
    {
        GameData.ammoData ??= Read<AmmoData>("Ammo");
        GameData.weaponsData ??= Read<WeaponsData>("Weapons");
        GameData.consumablesData ??= Read<ConsumablesData>("Consumables");
        GameData.keyItemsData ??= Read<KeyItemsData>("KeyItems");
        GameData.gadgetsData ??= Read<GadgetsData>("Gadgets");
        GameData.abilitiesData ??= Read<AbilitiesData>("Abilities");
        GameData.itemsData ??= Read<ItemsData>("Items");
        GameData.compendiumData ??= Read<CompendiumData>("Compendium");
        GameData.gameplayModifiersData ??= Read<GameplayModifiersData>("GameplayModifiers");
        GameData.dailyChallengeConfigData ??= Read<DailyChallengeConfigData>("DailyChallengeConfig");
    }

    private static T Read<T>(string name) where T : class =>
        Json.Read<T>(Resources.Text("Json/" + name) ?? throw new FileNotFoundException($"The game is not complete: Json/{name} is missing."));
}
