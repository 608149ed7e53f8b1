/*
 * Uploads the player's best run score with four details and reads pages of the board as rows.
 * UploadScore writes the details as kills, deaths, rounds fired and iron man as 1 or 0; ToRow
 * reads them by position, so both must keep the same order.
 */
namespace Drossen;

/// <summary>The best score of a run.</summary>
public sealed class SteamLeaderboardManager() : LeaderboardClient<HighScoresEntryVO>("Highscores")
{
    public static SteamLeaderboardManager Instance { get; } = new();

    /// <summary>
    /// Four zeros, because ToRow reads indexes 0 to 3.
    /// </summary>
    private protected override int[] FirstDetails => new int[4];
    private protected override void UploadFirstEntry() => UploadScore(0, newEntry: true);

    /// <summary>The better score stays; its details are always today's.</summary>
    public void UploadScore(int score, bool newEntry)
    {
        var run = GameData.SaveGameData;
        int[] details = newEntry ? FirstDetails : [run.kills, run.deaths, run.roundsFired, run.ironManCompleted ? 1 : 0];
        // With a best of 900, a run of 700 uploads 900 again.
        Board?.Upload(Math.Max(score, HighestScore), details, stored => HighestScore = stored);
    }

    public void GetPage(int start, int end) => GetEntries(start, end);

    private protected override HighScoresEntryVO ToRow(LeaderboardEntry entry) =>
        new(entry.Rank, entry.UserName, entry.Score, entry.Details[0], entry.Details[1], entry.Details[2], entry.Details[3]);
}

public sealed record HighScoresEntryVO(int Index, string Username, int Score, int Kills, int Deaths, int RoundsFired, int IronManCompleted);
