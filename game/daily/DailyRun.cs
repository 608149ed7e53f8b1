namespace Drossen;

/// <summary>The run of a daily challenge. It replaces the saved run in memory only, and `End` brings that back; no saved run is written meanwhile.</summary>
internal static class DailyRun
{
    private static SaveGameDataVO? _saved;

    /// <summary>A daily run has ended since the menu was last shown.</summary>
    internal static bool HasEnded { get; set; }

    internal static void Begin()
    {
        GameData.PlayingDailyChallenge = true;
        _saved ??= GameData.SaveGameData;
        GameData.StartRun(new() { difficulty = GameData.DifficultyLevel.HARD, employeeData = DailyChallengeData.EmployeeData, playerStats = DailyChallengeData.PlayerStats, playerModelIndex = -1 });
    }

    internal static void End()
    {
        (GameData.PlayingDailyChallenge, HasEnded) = (false, true);
        if (_saved != null)
            GameData.SaveGameData = _saved;
        _saved = null;
    }
}
