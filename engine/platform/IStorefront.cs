namespace Engine;

/// <summary>The shop that this copy was started from. Answers come in a later frame.</summary>
public interface IStorefront
{
    /// <summary>None when the game was started by itself.</summary>
    static IStorefront? Current { get; set; }

    string UserName { get; }
    /// <summary>It runs on the shop's own handheld console.</summary>
    bool IsHandheld { get; }
    /// <summary>Seconds since 1970 by the shop's own clock.</summary>
    long ServerTime { get; }
    /// <summary>A page of the web, laid over the game.</summary>
    void OpenPage(string address);

    void RequestStats(Action received);
    bool HasAchievement(string id);
    void GiveAchievement(string id);
    int GetStat(string id);
    void SetStat(string id, int value);
    /// <summary>Sends what was given and set.</summary>
    void StoreStats();
    void ResetStats(bool achievementsToo);

    void FindBoard(string name, Action<ILeaderboard> found);
}

public sealed record LeaderboardEntry(string UserName, int Rank, int Score, int[] Details);
