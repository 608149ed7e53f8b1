namespace Drossen;

/// <summary>Loads and saves all records but the statistics of the run. Nothing is saved automatically: call the record's save method after changing it.</summary>
public static partial class SaveManager
{
    internal const string GAME_FILE = "drossensavedata.json", UNLOCKED_ITEMS_FILE = "drossenunlockeditemsdata.json", DEFEATED_BOSSES_FILE = "dftbss.json";
    private const string PERSISTENT_ACH_FILE = "prstachdat.json", COMPENDIUM_PROGRESS_FILE = "cmpprogdata.json";

    public static bool SaveFileExists() => DataFolder.Exists(GAME_FILE);
    public static bool UnlockedItemsFileExists() => DataFolder.Exists(UNLOCKED_ITEMS_FILE);

    /// <summary>Don't call this in the middle of a level: a player who leaves and returns would keep his loot and find it again.</summary>
    public static void SaveGame()
    {
        GameData.SaveGameData.serializedDate = Misc.DateToDateVO(GameData.Date);
        SavedFiles.Write(GAME_FILE, GameData.SaveGameData);
    }

    public static void SaveUnlockedItems() => SavedFiles.Write(UNLOCKED_ITEMS_FILE, GameData.UnlockedItemsData);
    public static void SaveDefeatedBosses() => SavedFiles.Write(DEFEATED_BOSSES_FILE, GameData.DefeatedBossesData);
    public static void SavePersistentAchData() => SavedFiles.Write(PERSISTENT_ACH_FILE, GameData.PersistentAchData);
    public static void SaveCompendiumProgressData() => SavedFiles.Write(COMPENDIUM_PROGRESS_FILE, GameData.CompendiumProgressData);

    /// <summary>Where there is no usable file a first run begins.</summary>
    public static void LoadSaveGameData()
    {
        if (SavedFiles.Read<SaveGameDataVO>(GAME_FILE, nameof(LoadSaveGameData)) is { } saved)
        {
            if (!Enum.IsDefined(saved.difficulty))
                saved.difficulty = GameData.DifficultyLevel.EASY;
            if (saved.playerModelIndex >= GameData.TOT_PLAYER_MESH_VARIANTS)
                saved.playerModelIndex = -1;
            GameData.StartRun(saved);
            GameData.Date = ReadDate(saved.serializedDate);
        }
        else
        {
            BeginRun(new());
            SaveGame();
        }
    }

    public static void LoadUnlockedItems()
    {
        Load(ref GameData.UnlockedItemsData, UNLOCKED_ITEMS_FILE, nameof(LoadUnlockedItems));
        SteamAchievementsManager.Instance.FixUnlockedItemsDupes();
    }

    public static void LoadDefeatedBosses() => Load(ref GameData.DefeatedBossesData, DEFEATED_BOSSES_FILE, nameof(LoadDefeatedBosses));
    public static void LoadPersistentAchData() => Load(ref GameData.PersistentAchData, PERSISTENT_ACH_FILE, nameof(LoadPersistentAchData));
    public static void LoadCompendiumProgressData() => Load(ref GameData.CompendiumProgressData, COMPENDIUM_PROGRESS_FILE, nameof(LoadCompendiumProgressData));

    private static void Load<T>(ref T record, string file, string loader) where T : class, new()
    {
        if (SavedFiles.Read<T>(file, loader) is { } saved)
            record = saved;
        else
            SavedFiles.Write(file, record = new());
    }

    /// <summary>Replaces the file by an empty record.</summary>
    public static void DeleteDefeatedBossesData()
    {
        GameData.DefeatedBossesData = new();
        SaveDefeatedBosses();
    }

    /// <summary>Invalid dates, and those too late for a whole run, become the first day.</summary>
    internal static DateTime ReadDate(DateVO date)
    {
        try
        {
            return Misc.DateVOToDate(date) is { Year: < 9999 } read ? read : GetStartDate();
        }
        catch (ArgumentOutOfRangeException)
        {
            return GetStartDate();
        }
    }
}
