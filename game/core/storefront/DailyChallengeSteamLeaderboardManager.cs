namespace Drossen;

/// <summary>The score of the day. Each entry tells its day, and only those of the day that is played are listed.</summary>
public sealed class DailyChallengeSteamLeaderboardManager() : LeaderboardClient<DailyChallengeHighScoresEntryVO>("DCHighscores")
{
    private int _timestampInSeconds;

    public static DailyChallengeSteamLeaderboardManager Instance { get; } = new();

    private protected override int[] FirstDetails => [DailyChallengeData.Day];

    private protected override void UploadFirstEntry()
    {
        _timestampInSeconds = 0;
        UploadScore(0);
    }

    private protected override void Remember(LeaderboardEntry own)
    {
        base.Remember(own);
        _timestampInSeconds = own.Details[0];
    }

    /// <summary>The first score of a day replaces an older day's, however good that was.</summary>
    public void UploadScore(int score)
    {
        int day = DailyChallengeData.Day;
        if (_timestampInSeconds < day)
            _timestampInSeconds = day;
        else
            score = Math.Max(score, HighestScore);
        Board?.Upload(score, [day], stored =>
        {
            bool newRecord = stored != HighestScore;
            HighestScore = stored;
            EventManager.OnDailyChallengeUploadScoreComplete.Dispatch(newRecord);
        });
    }

    public void GetWholeLeaderboard() => GetEntries(0, GetEntriesCount());

    private protected override bool IsListed(LeaderboardEntry entry) => entry.Details[0] == DailyChallengeData.Day;
    private protected override DailyChallengeHighScoresEntryVO ToRow(LeaderboardEntry entry) => new(entry.Rank, entry.UserName, entry.Score, entry.Details[0]);
}

public sealed record DailyChallengeHighScoresEntryVO(int Index, string Username, int Score, int DailyTimestamp);
