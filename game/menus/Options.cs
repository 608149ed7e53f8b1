/*
 * Shows the settings as rows and leaves focus, key repeat and scrolling to a ScrollingList.
 * Arrange builds _items from those of _rows that are listed now, and the list is filled with the
 * same _items, so its focus index is valid for both. OptionsEntry.Step changes a value; the events
 * that follow come back here to rewrite labels or rebuild the rows. Open picks the pause screen or
 * the start screen by _inGame.
 */
namespace Drossen;

/// <summary>The settings, on the start screen and in a pause. What is changed acts and lasts at once.</summary>
public sealed class Options : MenuView
{
    public const float HEIGHT = 30;

    internal ScrollArea _scrollableList = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    /// <summary>In their order; two of them lead to the keys.</summary>
    internal List<MenuItem> _rows = [];
    internal MenuItem _btnControlsKM = null!, _btnControlsJ = null!;
    internal bool _inGame;
    private ScrollingList _list = null!;
    private Element? _btnOver;

    protected override void OnCreate()
    {
        base.OnCreate();
        _list = new(this, _scrollableList, _scrolltrack, _ruler, HEIGHT);
        // The framerate row is listed only while Vsync is 0, so a change of Vsync can add or
        // remove a row.
        GameData.Vsync.Changed.Add(ListRows);
        EventManager.OnLanguageChange.Add(UpdateLabels);
        EventManager.OnResolutionOptionChange.Add(UpdateLabels);
        Input.Connected.Add(_ => UpdateLabels());
        Input.Disconnected.Add(_ => UpdateLabels());
    }

    protected override void SetupActions()
    {
        _btnControlsKM.SetAction(() => Open(PauseScreen.View.CONTROLS_REMAPPING_KM, StartScreen.View.CONTROLS_REMAPPING_KM));
        _btnControlsJ.SetAction(() =>
        {
            // Without a gamepad the row stays visible with another text, but confirming it does
            // nothing.
            if (Input.HasGamepad)
                Open(PauseScreen.View.CONTROLS_REMAPPING_J, StartScreen.View.CONTROLS_REMAPPING_J);
        });
        base.SetupActions();
    }

    private void Open(PauseScreen.View inGame, StartScreen.View atStart)
    {
        if (_inGame)
            PauseScreen.Instance.ChangeView(inGame);
        else
            StartScreen.Instance.ChangeView(atStart);
    }

    /// <summary>
    /// Doesn't call the base, which would focus a row by its own index. ListRows keeps the old
    /// focus, and the Fill after it moves the focus to the first row and the band to the top.
    /// </summary>
    public override void Show()
    {
        Object.Active = true;
        UpdateLabels();
        ListRows();
        _list.Fill(_items);
    }

    private void UpdateLabels()
    {
        foreach (var row in _rows.OfType<OptionsEntry>())
            row.UpdateLabels();
        _btnControlsKM.SetText(GameData.Locale.optionsControlsKM);
        _btnControlsJ.SetText(Input.HasGamepad ? GameData.Locale.optionsControlsJ : GameData.Locale.optionsControlsJNotAvailable);
        if (_items.Count > 0)
            _items[_list.Focused].Focus();
    }

    private void ListRows()
    {
        // Arrange puts a new list into _items, so the ScrollingList has to be filled again. It
        // clamps the old index in case there are fewer rows now.
        Arrange(HEIGHT, _rows.Select(row => (row, row is not OptionsEntry entry || entry._setting.IsListed())));
        _list.Fill(_items, _list.Focused);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _list.Navigate();
        if (Input.Pressed("Back"))
            Back();
    }

    /// <summary>
    /// The ScrollingList reads the vertical keys in Navigate, so the inherited steps are left
    /// empty.
    /// </summary>
    protected override void NavigateUp() { }
    protected override void NavigateDown() { }
    protected override void Confirm() => _items[_list.Focused].Confirm();

    protected override void CheckMouseNavigation()
    {
        // The arrow lit before goes dark as soon as the pointer is on anything else, even outside
        // the rows.
        var hit = Under();
        if (hit != _btnOver && _btnOver != null)
            _btnOver.Color = OptionsEntry.OUT_COLOR;
        _btnOver = null;
        if (hit?.GetAbove<MenuItem>() is not { } item || _items.IndexOf(item) is var index && index < 0)
            return;
        if (index != _list.Focused)
            _list.FocusRow(index);
        if (item is not OptionsEntry row)
        {
            // A click anywhere confirms a row that leads to the keys; a setting reacts only to its
            // two arrows.
            if (IsClicked)
                Confirm();
            return;
        }
        if (hit != row._btnLeft && hit != row._btnRight)
            return;
        _btnOver = hit;
        hit.Color = OptionsEntry.OVER_COLOR;
        if (Input.Pressed("MouseConfirm"))
            row.Step(hit == row._btnRight ? 1 : -1);
    }

    public override void Back()
    {
        base.Back();
        Open(PauseScreen.View.PAUSE_MENU, StartScreen.View.MAIN_MENU);
    }
}
