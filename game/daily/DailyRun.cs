namespace Drossen;

/// A run beside the saved one: what happens in it stays in memory, and the saved one is as it was. No file of the player's runs is written meanwhile.
internal static class DailyRun
{
    private static SaveGameDataVO? _saved;

    /// Since the menu was last open.
    internal static bool HasEnded { get; set; }

    internal static void Begin()
    {
        GameData.playingDailyChallenge = true;
        _saved ??= GameData.saveGameData;
        GameData.StartRun(new() { difficulty = GameData.DIFFICULTIES.HARD, employeeData = DailyChallengeData.employeeData, playerStats = DailyChallengeData.playerStats, playerModelIndex = -1 });
    }

    internal static void End()
    {
        (GameData.playingDailyChallenge, HasEnded) = (false, true);
        if (_saved != null)
            GameData.saveGameData = _saved;
        _saved = null;
    }
}
