using System.Text.Json;

namespace Drossen;

/// <summary>Takes over the saved files of another edition ("Prologue" or "Demo"), whose data folder lies beside ours. Its files are not changed.</summary>
public static class DemoPrologueLoadManager
{
    private static readonly string[] EDITIONS = ["Prologue", "Demo"];

    /// <summary>Takes over each kind of file that this edition doesn't have yet.</summary>
    public static void TakeOver()
    {
        TakeOver(SaveManager.UnlockedItemsFileExists(), OtherUnlockedItemsFileExists, InjectOtherUnlockedItemsFile);
        TakeOver(SaveManager.SaveFileExists(), OtherSaveFileExists, InjectOtherSaveFile);
        TakeOver(SingleRunStatsManager.SingleRunStatsFileExists(), OtherSingleRunStatsFileExists, InjectOtherSingleRunStatsFile);
    }

    private static void TakeOver(bool hasOwn, Predicate<string> exists, Action<string> inject)
    {
        if (!hasOwn && Array.Find(EDITIONS, exists) is { } edition)
            inject(edition);
    }

    public static bool OtherSaveFileExists(string version) => DataFolder.Exists(Other(version, SaveManager.GAME_FILE));
    public static bool OtherUnlockedItemsFileExists(string version) => DataFolder.Exists(Other(version, SaveManager.UNLOCKED_ITEMS_FILE));
    public static bool OtherSingleRunStatsFileExists(string version) => DataFolder.Exists(Other(version, SingleRunStatsManager.FILE));

    public static void InjectOtherSaveFile(string version)
    {
        if (Read<SaveGameDataVO>(version, SaveManager.GAME_FILE) is not { } saved)
            return;
        GameData.SaveGameData = saved;
        if (HasKilledZuze(version))
            saved.level = 2;
        GameData.Date = SaveManager.ReadDate(saved.serializedDate);
        SaveManager.SaveGame();
    }

    public static bool HasKilledZuze(string version) => Read<DefeatedBossesDataVO>(version, SaveManager.DEFEATED_BOSSES_FILE)?.bosses.Contains("Zuze") == true;

    public static void InjectOtherUnlockedItemsFile(string version)
    {
        if (Read<UnlockedItemsDataVO>(version, SaveManager.UNLOCKED_ITEMS_FILE) is not { } unlocked)
            return;
        GameData.UnlockedItemsData = unlocked;
        SaveManager.SaveUnlockedItems();
    }

    public static void InjectOtherSingleRunStatsFile(string version)
    {
        if (Read<SingleRunStatsDataVO>(version, SingleRunStatsManager.FILE) is not { } stats)
            return;
        GameData.SingleRunStatsData = stats;
        SingleRunStatsManager.SaveStats(ignoreAccuracyDivider: true);
    }

    /// <summary>Editions differ in one word of their folder's own name.</summary>
    private static string Other(string version, string file) =>
        $"../{Path.GetFileName(DataFolder.Path).Replace("Full", version == "Prologue" ? "" : version)}/{file}";

    /// <summary>None where it is missing or damaged: this edition then starts as if there were no other.</summary>
    private static T? Read<T>(string version, string file) where T : class
    {
        try
        {
            return DataFolder.Read(Other(version, file)) is { } text ? SavedFiles.Parse<T>(text) : null;
        }
        catch (JsonException e)
        {
            Log.Warn($"{version} {file}: {e.Message}");
            return null;
        }
    }
}
