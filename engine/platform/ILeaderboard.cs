namespace Engine;

public interface ILeaderboard
{
    int Count { get; }
    /// <summary>The player's own entry, or none.</summary>
    void GetOwnEntry(Action<LeaderboardEntry?> received);
    void GetEntries(int firstRank, int lastRank, Action<IReadOnlyList<LeaderboardEntry>> received);
    /// <summary>Replaces the player's entry, also by a lower score.</summary>
    void Upload(int score, int[] details, Action<int> stored);
}
