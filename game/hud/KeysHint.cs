namespace Drossen;

/// The line that names the keys that can be used now, for the keyboard or the gamepad. Clicking a key in it has the same effect as pressing it.
[HookOrder(-20)]        // before all that reads keys
public sealed class KeysHint : Component
{
    public enum ACTIONS
    {
        CONFIRM, BACK, EQUIP_PRIMARY, UNEQUIP, HIGHSCORES_CHANGE, HIGHSCORES_SWITCH, OPTIONS_CHANGE, TEXT_PREV_PAGE_NEXT_PAGE, TEXT_CONTINUE, TEXT_PAGINATION,
        INVENTORY_EQUIP, INVENTORY_DROP, MAP_ZOOM, MAP_NAVIGATION, UPGRADES_BUY, ALIGNMENT_PUZZLE_MOVE, ALIGNMENT_PUZZLE_CHANGE, FLUSH_PUZZLE_MOVE, FLUSH_PUZZLE_TOGGLE,
        SIMPLE_CONSOLE_VIEW_HOLD, START_DAILY_CHALLENGE, RESET_NEW_GAME_PLUS_CYCLES, EQUIP_SECONDARY, TICK, WAREHOUSE_PUZZLE_MOVE,
    }

    private const string SEPARATOR = " | ";
    private static readonly ACTIONS[] SHOP = [ACTIONS.EQUIP_PRIMARY, ACTIONS.EQUIP_SECONDARY, ACTIONS.UNEQUIP, ACTIONS.BACK];

    internal Label _label = null!;
    private ACTIONS[] _currentActions = [];
    private string _page = "";
    private bool _isByGamepad;

    private static Locale Texts => GameData.Locale;

    protected override void OnCreate()
    {
        EventManager.OnStartScreenViewChange.Add(view => Show(Of(view)));
        EventManager.OnPauseScreenViewChange.Add(view => Show(Of(view)));
        EventManager.OnBetweenLevelsScreenViewChange.Add(view => Show(Of(view)));
        EventManager.OnInGameOverviewShown.Add(() => Show((GameData.CurrentOverview as InGameOverview)?.Hints ?? []));
        EventManager.OnStoryUpdate.Add((page, pages) => ShowPage(page, pages, []));
        EventManager.OnEndPrologueScreenUpdate.Add((page, pages) => ShowPage(page, pages, []));
        foreach (var update in new[] { EventManager.OnTutorialScreenUpdate, EventManager.OnItemPickUpViewUpdate })
            update.Add((page, pages) => ShowPage(page, pages, [ACTIONS.BACK]));
        foreach (var update in new[] { EventManager.OnItemsUpdate, EventManager.OnCompendiumUpdate })
            update.Add((page, pages) => ShowPage(page, pages, [ACTIONS.BACK], continues: pages > 1));
        EventManager.OnGameplayModifiersUpdate.Add((page, pages) => ShowPage(page, pages, [ACTIONS.TICK, ACTIONS.BACK], continues: false));
        EventManager.OnHintsRequest.Add(Show);
        EventManager.OnLanguageChange.Add(() => Show(Of(StartScreen.VIEWS.OPTIONS)));       // where it is changed
    }

    private static ACTIONS[] Of(StartScreen.VIEWS view) => view switch
    {
        StartScreen.VIEWS.MAIN_MENU => [ACTIONS.CONFIRM],
        StartScreen.VIEWS.DIFFICULTY_SELECTION or StartScreen.VIEWS.CONTROLS_REMAPPING_KM or StartScreen.VIEWS.CONTROLS_REMAPPING_J => [ACTIONS.CONFIRM, ACTIONS.BACK],
        StartScreen.VIEWS.NEW_GAME_PLUS_CONFIRM when NewGamePlusConfirm.CanReset => [ACTIONS.SIMPLE_CONSOLE_VIEW_HOLD, ACTIONS.RESET_NEW_GAME_PLUS_CYCLES, ACTIONS.BACK],
        StartScreen.VIEWS.NEW_GAME_CONFIRM or StartScreen.VIEWS.NEW_GAME_PLUS_CONFIRM or StartScreen.VIEWS.NEW_GAME_IRON_MAN_CONFIRM => [ACTIONS.SIMPLE_CONSOLE_VIEW_HOLD, ACTIONS.BACK],
        StartScreen.VIEWS.DAILY_CHALLENGE when !GameData.SteamVersion => [ACTIONS.START_DAILY_CHALLENGE, ACTIONS.BACK],
        StartScreen.VIEWS.DAILY_CHALLENGE => [ACTIONS.START_DAILY_CHALLENGE, ACTIONS.HIGHSCORES_CHANGE, ACTIONS.HIGHSCORES_SWITCH, ACTIONS.BACK],
        StartScreen.VIEWS.ABILITIES => SHOP,
        StartScreen.VIEWS.ITEMS or StartScreen.VIEWS.CREDITS => [ACTIONS.BACK],
        StartScreen.VIEWS.HIGH_SCORES => [ACTIONS.HIGHSCORES_CHANGE, ACTIONS.HIGHSCORES_SWITCH, ACTIONS.BACK],
        StartScreen.VIEWS.OPTIONS => [ACTIONS.OPTIONS_CHANGE, ACTIONS.BACK],
        _ => [],
    };

    private static ACTIONS[] Of(PauseScreen.VIEWS view) => [view == PauseScreen.VIEWS.OPTIONS ? ACTIONS.OPTIONS_CHANGE : ACTIONS.CONFIRM, ACTIONS.BACK];

    private static ACTIONS[] Of(BetweenLevelsScreen.VIEWS view) =>
        view == BetweenLevelsScreen.VIEWS.MENU ? [ACTIONS.CONFIRM] : SHOP;

    private void Show(ACTIONS[] actions)
    {
        _currentActions = actions;
        Write();
    }

    private void ShowPage(int page, int pages, ACTIONS[] first, bool continues = true)
    {
        _page = $"({page + 1}/{pages})";
        ACTIONS[] confirm = continues ? [ACTIONS.TEXT_CONTINUE] : [];
        Show(pages > 1 ? [.. first, ACTIONS.TEXT_PREV_PAGE_NEXT_PAGE, .. confirm, ACTIONS.TEXT_PAGINATION] : [.. first, .. confirm]);
    }

    protected override void OnFrame()
    {
        if (_isByGamepad != Controls.IsByGamepad)
            Write();
        if (Input.MousePressed(Key.MouseLeft))
            Click(_label.At(Input.Mouse));
    }

    /// At a character of the line.
    private void Click(int at)
    {
        foreach (string template in _currentActions.Select(Template))
        {
            int length = Controls.NameKeys(template).Length;
            if (at >= 0 && at < length && ActionsOf(template) is { Length: > 0 } actions)
                Controls.Click(actions[at < length / 4 ? 0 : ^1]);
            at -= length + SEPARATOR.Length;
        }
    }

    private void Write()
    {
        _isByGamepad = Controls.IsByGamepad;
        _label.Text = string.Join(SEPARATOR, _currentActions.Select(action => Controls.NameKeys(Template(action))));
    }

    private string Template(ACTIONS action) => action switch
    {
        ACTIONS.CONFIRM => "[Confirm] " + Texts.confirm,
        ACTIONS.BACK => "[Back] " + Texts.back,
        ACTIONS.EQUIP_PRIMARY => "[Confirm] " + Texts.equipPrimary,
        ACTIONS.EQUIP_SECONDARY => "[ExecuteSecondaryAbility] " + Texts.equipSecondary,
        ACTIONS.TICK => "[Confirm] " + Texts.change,
        ACTIONS.UNEQUIP => "[Unequip] " + Texts.unequip,
        ACTIONS.HIGHSCORES_CHANGE => "[NavigateUp/NavigateDown] " + Texts.changePage,
        ACTIONS.HIGHSCORES_SWITCH => "[ExecutePrimaryAbility] " + Texts.leaderboardSwitch,
        ACTIONS.OPTIONS_CHANGE => "[NavigateLeft/NavigateRight] " + Texts.change,
        ACTIONS.TEXT_PREV_PAGE_NEXT_PAGE => "[NavigateLeft/NavigateRight] " + Texts.changePage,
        ACTIONS.TEXT_CONTINUE => "[Confirm] " + Texts.continueLabel,
        ACTIONS.TEXT_PAGINATION => _page,
        ACTIONS.INVENTORY_EQUIP => "[Confirm] " + Texts.equip,
        ACTIONS.INVENTORY_DROP => "[DropInventoryItem] " + Texts.drop,
        ACTIONS.MAP_ZOOM => "[MapZoom] " + Texts.mapZoom,
        ACTIONS.MAP_NAVIGATION => "[MoveVertical/MoveHorizontal] " + Texts.mapMove,
        ACTIONS.UPGRADES_BUY => "[Confirm] " + Texts.upgradesBuy,
        ACTIONS.ALIGNMENT_PUZZLE_MOVE => "[NavigateUp/NavigateDown] " + Texts.alignementPuzzleMove,
        ACTIONS.ALIGNMENT_PUZZLE_CHANGE => "[NavigateLeft/NavigateRight] " + Texts.alignementPuzzleChange,
        ACTIONS.FLUSH_PUZZLE_MOVE => "[NavigateLeft/NavigateRight] " + Texts.flushPuzzleMove,
        ACTIONS.FLUSH_PUZZLE_TOGGLE => "[Confirm] " + Texts.flushPuzzleToggle,
        ACTIONS.WAREHOUSE_PUZZLE_MOVE => "[NavigateLeft/NavigateRight] " + Texts.warehousePuzzleMove,
        ACTIONS.SIMPLE_CONSOLE_VIEW_HOLD => Texts.hold + " [Confirm]",
        ACTIONS.START_DAILY_CHALLENGE => "[Confirm] " + Texts.startDailyChallenge,
        _ => "[Unequip] " + Texts.resetNewGamePlusCycles,
    };

    /// One bracket holds one action or several.
    private static string[] ActionsOf(string template)
    {
        int open = template.IndexOf('['), close = template.IndexOf(']');
        return open < 0 ? [] : template[(open + 1)..close].Split('/');
    }
}
