/*
 * Shows the day's scores page by page, fetched in two steps. Open asks for the player's own entry;
 * its arrival triggers the request for the whole leaderboard, and OnEntriesReady then filters,
 * numbers and displays the rows. The paging itself comes from Leaderboard, which this class
 * supplies with TotEntries, LastPage and Fill.
 */
namespace Drossen;

/// <summary>The scores of the day, which the storefront sends all at once.</summary>
public sealed class DailyChallengeBoard : Leaderboard<DailyChallengeHighScoresEntryVO, DailyChallengeHighScoresItem>
{
    /// <summary>After a run one wants to see where it led.</summary>
    internal bool _opensAtUser;
    private List<DailyChallengeHighScoresEntryVO> _entries = [];

    private static DailyChallengeSteamLeaderboardManager Client => DailyChallengeSteamLeaderboardManager.Instance;

    protected override string RowTemplate => "UI/DailyChallengeHighScoresItem";
    protected override string Title => GameData.Locale.dailyChallengeleaderboardTitle;
    /// <summary>
    /// Ranks start at 1 and pages at 0: with 10 rows per page, rank 10 is on page 0 and rank 11 on
    /// page 1. Needs PlayerData to be set.
    /// </summary>
    protected override int UserPage => Math.Max(0, PlayerData!.Index - 1) / ItemsPerPage;

    protected override void OnCreate()
    {
        base.OnCreate();
        Client.OnPlayerDataReady += OnPlayerDataReady;
        Client.OnEntriesReady += OnEntriesReady;
    }

    public override void Open()
    {
        base.Open();
        Client.GetUserScore();
    }

    private void OnPlayerDataReady(DailyChallengeHighScoresEntryVO playerData)
    {
        PlayerData = playerData;
        // Asked for after PlayerData is stored, because the player's line and the highlighted row
        // depend on it.
        Client.GetWholeLeaderboard();
    }

    private void OnEntriesReady(List<DailyChallengeHighScoresEntryVO> entries)
    {
        _loading.Enabled = false;
        // Has to come before InitPlayerLine, which looks up the new number in _entries.
        FilterEntriesByDailyTimestamp(entries);
        InitPlayerLine();
        TotEntries = _entries.Count;
        // Counts from 0: 21 entries at 10 per page give 2. The cast keeps the division from
        // dropping the remainder.
        LastPage = (int)MathF.Ceiling((float)TotEntries / ItemsPerPage) - 1;
        ShowTitle();
        if (_opensAtUser)
            ShowUserPage();
        else
            ShowPage(0, resetShowingUserPosition: true);
    }

    /// <summary>Keeps only the entries of the day, and numbers them again.</summary>
    private void FilterEntriesByDailyTimestamp(List<DailyChallengeHighScoresEntryVO> entries) =>
        _entries = [.. entries.Where(entry => entry.DailyTimestamp == DailyChallengeData.Day).Select((entry, i) => entry with { Index = i + 1 })];

    private void InitPlayerLine()
    {
        // Also false without player data, since null equals no day.
        bool isOfToday = PlayerData?.DailyTimestamp == DailyChallengeData.Day;
        _playerLine.Object.Active = isOfToday;
        if (!isOfToday)
            return;
        // Takes the rank among today's entries, and keeps the one that was sent if the name is not
        // in the list.
        PlayerData = PlayerData! with { Index = _entries.Find(entry => entry.Username == PlayerData!.Username)?.Index ?? PlayerData!.Index };
        _playerLine.Init(PlayerData, highlight: true, clearBackground: false);
    }

    /// <summary>
    /// Page 2 at 10 rows shows entries 21 to 30, and fewer if the list ends sooner.
    /// </summary>
    protected override void Fill(int page) => ShowRows(_entries.Skip(page * ItemsPerPage).Take(ItemsPerPage));

    protected override void Init(DailyChallengeHighScoresItem row, DailyChallengeHighScoresEntryVO entry, bool clearBackground)
    {
        row.Object.Name = $"Entry{entry.Index}";
        row.Init(entry, highlight: entry.Username == PlayerData?.Username, clearBackground);
    }

    protected override void OnDestroy()
    {
        // The client is shared and can outlive this board, so it would go on calling a destroyed
        // one.
        Client.OnPlayerDataReady -= OnPlayerDataReady;
        Client.OnEntriesReady -= OnEntriesReady;
    }
}
