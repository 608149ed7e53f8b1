/*
 * Fills the paged board from the Steam client by a chain of requests and answers. Open asks for
 * the player's score; its answer shows page 0, Fill asks for the ranks of that page, and
 * OnEntriesReady turns them into rows. The client outlives no assumption here: the handlers added
 * in OnCreate are taken off in OnDestroy.
 */
namespace Drossen;

/// <summary>The best scores of all players. The storefront is asked for each page.</summary>
public sealed class HighScoresBoard : Leaderboard<HighScoresEntryVO, HighScoresItem>
{
    private int _startInd, _endInd;

    /// <summary>Ranks begin at 1, and the first page asks for 0 too.</summary>
    private int RanksPerPage => ItemsPerPage + 1;

    private static SteamLeaderboardManager Client => SteamLeaderboardManager.Instance;

    protected override string RowTemplate => "UI/HighScoresItem";
    protected override string Title => GameData.Locale.leaderboardTitle;
    protected override int UserPage => PlayerData!.Index / RanksPerPage;

    protected override void OnCreate()
    {
        base.OnCreate();
        TotEntries = Client.GetEntriesCount();
        // With 40 entries and 16 ranks a page, 2.5 is rounded up to 3 pages, so the last is 2.
        LastPage = (int)MathF.Ceiling((float)TotEntries / RanksPerPage) - 1;
        ShowTitle();
        Client.OnPlayerDataReady += OnPlayerDataReady;
        Client.OnEntriesReady += OnEntriesReady;
    }

    public override void Open()
    {
        base.Open();
        Client.GetUserScore();
    }

    private void OnPlayerDataReady(HighScoresEntryVO playerData)
    {
        PlayerData = playerData;
        _playerLine.Object.Active = true;
        _playerLine.Init(playerData, highlight: true, clearBackground: false);
        // The first page waits for the player's data, because Init compares names with it to
        // highlight a row.
        ShowPage(0, resetShowingUserPosition: true);
    }

    protected override void Fill(int page)
    {
        _loading.Enabled = true;
        _startInd = page * RanksPerPage;
        // Both ends are included: with 15 items a page, page 1 asks for 16 to 31.
        _endInd = Math.Min(_startInd + ItemsPerPage, TotEntries + 1);
        Client.GetPage(_startInd, _endInd);
    }

    /// <summary>An answer that comes when another page was asked for is late.</summary>
    private void OnEntriesReady(List<HighScoresEntryVO> entries)
    {
        // One rank outside the range drops the whole answer, and the loading sign stays on for the
        // right one.
        if (entries.Exists(entry => entry.Index < _startInd || entry.Index > _endInd))
            return;
        _loading.Enabled = false;
        ShowRows(entries);
    }

    protected override void Init(HighScoresItem row, HighScoresEntryVO entry, bool clearBackground)
    {
        row.Object.Name = $"Entry{entry.Index}";
        row.Init(entry, highlight: entry.Username == PlayerData?.Username, clearBackground);
    }

    protected override void OnDestroy()
    {
        Client.OnPlayerDataReady -= OnPlayerDataReady;
        Client.OnEntriesReady -= OnEntriesReady;
    }
}
