/*
 * Books cash and kills: each method updates the run's figures and achievements first and sends its
 * event last, so listeners see the new totals.
 */
namespace Drossen;

/// <summary>What the volunteer earns: cash for himself, points for the run.</summary>
internal static class Earnings
{
    private const int THRIFTY_CASH = 4999;

    internal static void Collect(int cash)
    {
        var (run, achievements) = (GameData.SaveGameData, SteamAchievementsManager.Instance);
        run.cash += cash;
        achievements.IncreaseStat(SteamAchievementsManager.Stat_Cash, cash);
        // Tests the cash held after adding, so 5000 is enough.
        if (run.cash > THRIFTY_CASH)
            achievements.UnlockAchievement(SteamAchievementsManager.Ach_Thrifty);
        EventManager.OnCashCollected.Dispatch(cash);
    }

    internal static void CountKill(AbstractEnemy enemy)
    {
        // Bonus and malus multiply: 100 points with 0.2 and 0.1 give 1.2 * 100 * 0.9 = 108.
        float points = (1 + PlayerStats.TotBonus) * enemy.Points * (1 - PlayerStats.TotMalus);
        GameData.SessionScore += (int)MathF.Round(points);
        // A daily challenge still earns score, but its kills stay out of the save, the level's
        // figures and the achievement stat.
        if (!GameData.PlayingDailyChallenge)
        {
            GameData.SaveGameData.kills++;
            GameData.LevelStats.Kills++;
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_Kills, 1);
        }
        EventManager.OnEnemyKilled.Dispatch(enemy.Object);
    }
}
