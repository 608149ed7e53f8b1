/*
 * Handles paging for a board whose rows arrive later. Control turns input into a page, ShowPage
 * records it, clears the rows and calls the subclass's Fill, and the subclass passes the answer to
 * ShowRows. The subclass also has to set TotEntries, LastPage and PlayerData, and to switch
 * _loading off when the rows are there. _showingUserPosition decides whether the switch key leads
 * to the player or back to the top.
 */
namespace Drossen;

/// <summary>A storefront's board in pages, with the player's own line below. Keys and the wheel turn them; one key leads to the page with the player on it, and back to the top.</summary>
public abstract class Leaderboard<TEntry, TRow> : Component where TEntry : class where TRow : BoardRow
{
    private const int ITEMS_PER_PAGE = 15, ITEMS_PER_PAGE_ULTRAWIDE = 11;
    private const float PLAYER_LINE_GAP = 8;

    internal SceneObject _itemsContainer = null!;
    internal Label _title = null!, _loading = null!;
    internal TRow _playerLine = null!;
    private readonly List<TRow> _listItems = [];
    private readonly WheelSteps _wheel = new();
    private bool _showingUserPosition;

    protected TEntry? PlayerData { get; set; }
    protected int ItemsPerPage { get; private set; } = ITEMS_PER_PAGE;
    protected int CurrentPage { get; set; }
    /// <summary>
    /// At -1 no page passes the test in Turn, so the keys do nothing until it is set.
    /// </summary>
    protected int LastPage { get; set; } = -1;
    protected int TotEntries { get; set; }

    protected abstract string RowTemplate { get; }
    protected abstract string Title { get; }
    /// <summary>The one that holds the player's entry.</summary>
    protected abstract int UserPage { get; }

    protected override void OnCreate()
    {
        _playerLine.Object.Active = false;
        EventManager.OnLanguageChange.Add(ShowTitle);
    }

    protected void ShowTitle() => _title.Text = Title.Replace("[ENTRIES]", TotEntries.ToString());

    /// <summary>For each showing: the storefront is asked, and answers when it does.</summary>
    public virtual void Open()
    {
        ItemsPerPage = Misc.GetResolutionRatio() == Misc.ResolutionRatio.TWENTYONE_BY_NINE ? ITEMS_PER_PAGE_ULTRAWIDE : ITEMS_PER_PAGE;
        // With 15 items this is 18 * 16 = 288, and the player's line lies 296 below the
        // container's position; with 11 items it is 224.
        float rows = BoardRow.HEIGHT * (ItemsPerPage + 1);        // later pages may hold one more than the first
        _playerLine.Get<Element>()!.Position = _itemsContainer.Get<Element>()!.Position - new Vector2(0, rows + PLAYER_LINE_GAP);
        Object.Active = true;
        _loading.Enabled = true;
    }

    /// <summary>Reads the keys.</summary>
    public void Control()
    {
        int step = _wheel.ReadWithKeys();
        // Up leads towards the better ranks, which is the page before.
        if (step > 0)
            PrevPage();
        else if (step < 0)
            NextPage();
        if (Input.Pressed("ExecutePrimaryAbility"))
            SwitchToUser();
    }

    public void PrevPage() => Turn(-1);
    public void NextPage() => Turn(1);

    private void Turn(int pages)
    {
        int page = CurrentPage + pages;
        // A step past either end is ignored, without a new request.
        if (page >= 0 && page <= LastPage)
            ShowPage(page, resetShowingUserPosition: true);
    }

    private void SwitchToUser()
    {
        if (_showingUserPosition)
            ShowPage(0, resetShowingUserPosition: true);
        else
            ShowUserPage();
    }

    protected void ShowUserPage()
    {
        // UserPage needs PlayerData, and while an answer is awaited no jump to the player is
        // begun.
        if (_loading.Enabled || PlayerData == null)
            return;
        _showingUserPosition = true;
        ShowPage(UserPage, resetShowingUserPosition: false);
    }

    protected void ShowPage(int startPage, bool resetShowingUserPosition)
    {
        // Turning pages by hand resets this, so the next press of the switch key leads to the
        // player again.
        if (resetShowingUserPosition)
            _showingUserPosition = false;
        CurrentPage = startPage;
        // The old rows go at once, not only when the answer comes.
        EmptyItems();
        Fill(startPage);
    }

    protected abstract void Fill(int page);

    protected void ShowRows(IEnumerable<TEntry> entries)
    {
        // Cleared again, since a second answer for the same page would otherwise be added below
        // the first.
        EmptyItems();
        foreach (var entry in entries)
        {
            var row = Templates.Create<TRow>(RowTemplate, _itemsContainer)!;
            // The count before adding is the row's index: the third row lies at -36. Even indexes
            // stay clear, and odd ones get the band.
            row.Get<Element>()!.Position = new(0, -BoardRow.HEIGHT * _listItems.Count);
            Init(row, entry, _listItems.Count % 2 == 0);
            _listItems.Add(row);
        }
    }

    protected abstract void Init(TRow row, TEntry entry, bool clearBackground);

    public void EmptyItems()
    {
        foreach (var row in _listItems)
            row.Object.Destroy();
        _listItems.Clear();
    }
}
