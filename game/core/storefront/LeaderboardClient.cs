/*
 * Finds a leaderboard by name, keeps it in Board and turns its entries into the subclass's rows
 * for the listeners. Init starts the chain: OnFindResult stores the board, requests the player's
 * own entry and raises OnInitSuccess. Until then Board is null, so requests are dropped and the
 * count is 0.
 */
namespace Drossen;

/// <summary>One leaderboard of the storefront, with one entry for each player. It does nothing without a storefront.</summary>
public abstract class LeaderboardClient<TRow>(string name)
{
    private protected ILeaderboard? Board;
    private protected int HighestScore;

    public event Action? OnInitSuccess;
    public event Action<TRow>? OnPlayerDataReady;
    public event Action<List<TRow>>? OnEntriesReady;

    public void Init()
    {
        if (GameData.SteamVersion)
            IStorefront.Current!.FindBoard(name, OnFindResult);
    }

    private void OnFindResult(ILeaderboard board)
    {
        Board = board;
        GetUserScore();
        OnInitSuccess?.Invoke();
    }

    public int GetEntriesCount() => Board?.Count ?? 0;

    /// <summary>Requests the player's own entry, and creates it if there is none.</summary>
    public void GetUserScore() => Board?.GetOwnEntry(entry =>
    {
        bool isFirst = entry == null;
        entry ??= new(IStorefront.Current!.UserName, Board.Count, 0, FirstDetails);
        // Remember runs before UploadFirstEntry, because the upload works with HighestScore, which
        // must first hold the 0 of a new entry.
        Remember(entry);
        if (isFirst)
            UploadFirstEntry();
        OnPlayerDataReady?.Invoke(ToRow(entry));
    });

    private protected void GetEntries(int start, int end) =>
        Board?.GetEntries(start, end, entries => OnEntriesReady?.Invoke([.. entries.Where(IsListed).Select(ToRow)]));

    private protected abstract int[] FirstDetails { get; }
    private protected abstract void UploadFirstEntry();
    private protected abstract TRow ToRow(LeaderboardEntry entry);
    private protected virtual void Remember(LeaderboardEntry own) => HighestScore = own.Score;
    private protected virtual bool IsListed(LeaderboardEntry entry) => true;
}
