namespace Drossen;

/// <summary>The statistics of the current run.</summary>
public static class SingleRunStatsManager
{
    internal const string FILE = "sssd.json";

    public static bool SingleRunStatsFileExists() => DataFolder.Exists(FILE);

    public static void LoadStats()
    {
        if (SavedFiles.Read<SingleRunStatsDataVO>(FILE, nameof(LoadStats)) is { } saved)
        {
            GameData.SingleRunStatsData = saved;
            return;
        }
        GameData.SingleRunStatsData = new();
        SaveStats(ignoreAccuracyDivider: false);
    }

    /// <summary>Each level adds one sample of its accuracy and then calls this once, which counts it.</summary>
    public static void SaveStats(bool ignoreAccuracyDivider)
    {
        if (!ignoreAccuracyDivider)
            GameData.SingleRunStatsData.newAccuracyDivider++;
        SavedFiles.Write(FILE, GameData.SingleRunStatsData);
    }

    public static void DeleteStats()
    {
        GameData.SingleRunStatsData = new();
        SaveStats(ignoreAccuracyDivider: true);
    }
}
