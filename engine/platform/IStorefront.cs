namespace Engine;

/// The shop that this copy was started from. Answers come in a later frame.
public interface IStorefront
{
    /// None when the game was started by itself.
    static IStorefront? Current { get; set; }

    string UserName { get; }
    /// It runs on the shop's own handheld console.
    bool IsHandheld { get; }
    /// Seconds since 1970 by the shop's own clock.
    long ServerTime { get; }
    /// A page of the web, laid over the game.
    void OpenPage(string address);

    void RequestStats(Action received);
    bool HasAchievement(string id);
    void GiveAchievement(string id);
    int GetStat(string id);
    void SetStat(string id, int value);
    /// Sends what was given and set.
    void StoreStats();
    void ResetStats(bool achievementsToo);

    void FindBoard(string name, Action<ILeaderboard> found);
}

public sealed record LeaderboardEntry(string UserName, int Rank, int Score, int[] Details);
