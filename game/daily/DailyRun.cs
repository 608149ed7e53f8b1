namespace Drossen;

/// A run beside the saved one: what happens in it stays in memory, and the saved one is as it was. No file of the player's runs is written meanwhile.
internal static class DailyRun
{
    private static SaveGameDataVO? _saved;

    internal static void Begin()
    {
        GameData.playingDailyChallenge = true;
        _saved ??= GameData.saveGameData;
        GameData.saveGameData = new() { difficulty = GameData.DIFFICULTIES.HARD, employeeData = DailyChallengeData.employeeData, playerModelIndex = -1 };
        (GameData.sessionScore, GameData.sessionCash) = (0, 0);
    }

    internal static void End()
    {
        GameData.playingDailyChallenge = false;
        if (_saved != null)
            GameData.saveGameData = _saved;
        _saved = null;
    }
}
