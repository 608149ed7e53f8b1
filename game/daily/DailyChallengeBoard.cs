namespace Drossen;

/// The scores of the day, which the storefront sends all at once.
public sealed class DailyChallengeBoard : Leaderboard<DailyChallengeHighScoresEntryVO, DailyChallengeHighScoresItem>
{
    /// After a run one wants to see where it led.
    internal bool _opensAtUser;
    private List<DailyChallengeHighScoresEntryVO> _entries = [];

    private static DailyChallengeSteamLeaderboardManager Client => DailyChallengeSteamLeaderboardManager.Instance;

    protected override string RowTemplate => "UI/DailyChallengeHighScoresItem";
    protected override string Title => GameData.locale.dailyChallengeleaderboardTitle;
    protected override int UserPage => Math.Max(0, PlayerData!.index - 1) / ItemsPerPage;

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
        Client.GetWholeLeaderboard();
    }

    private void OnEntriesReady(List<DailyChallengeHighScoresEntryVO> entries)
    {
        _loading.Enabled = false;
        FilterEntriesByDailyTimestamp(entries);
        InitPlayerLine();
        TotEntries = _entries.Count;
        LastPage = (int)MathF.Ceiling((float)TotEntries / ItemsPerPage) - 1;
        ShowTitle();
        if (_opensAtUser)
            ShowUserPage();
        else
            ShowPage(0, resetShowingUserPosition: true);
    }

    /// Keeps only the entries of the day, and numbers them again.
    private void FilterEntriesByDailyTimestamp(List<DailyChallengeHighScoresEntryVO> entries) =>
        _entries = [.. entries.Where(entry => entry.dailyTimestamp == DailyChallengeData.day).Select((entry, i) => entry with { index = i + 1 })];

    private void InitPlayerLine()
    {
        bool isOfToday = PlayerData?.dailyTimestamp == DailyChallengeData.day;
        _playerLine.Object.Active = isOfToday;
        if (!isOfToday)
            return;
        PlayerData = PlayerData! with { index = _entries.Find(entry => entry.username == PlayerData!.username)?.index ?? PlayerData!.index };
        _playerLine.Init(PlayerData, highlight: true, clearBackground: false);
    }

    protected override void Fill(int page) => ShowRows(_entries.Skip(page * ItemsPerPage).Take(ItemsPerPage));

    protected override void Init(DailyChallengeHighScoresItem row, DailyChallengeHighScoresEntryVO entry, bool clearBackground)
    {
        row.Object.Name = $"Entry{entry.index}";
        row.Init(entry, highlight: entry.username == PlayerData?.username, clearBackground);
    }

    protected override void OnDestroy()
    {
        Client.OnPlayerDataReady -= OnPlayerDataReady;
        Client.OnEntriesReady -= OnEntriesReady;
    }
}
