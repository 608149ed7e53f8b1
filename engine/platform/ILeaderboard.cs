namespace Engine;

public interface ILeaderboard
{
    int Count { get; }
    /// The player's own entry, or none.
    void GetOwnEntry(Action<LeaderboardEntry?> received);
    void GetEntries(int firstRank, int lastRank, Action<IReadOnlyList<LeaderboardEntry>> received);
    /// Replaces the player's entry, also by a lower score.
    void Upload(int score, int[] details, Action<int> stored);
}
