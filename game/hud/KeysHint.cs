/*
 * Turns the actions possible at the moment into a line of text, and clicks on that line back into
 * actions. Events from views and pages choose the set of actions; Show stores it, and Write builds
 * the text from Template and Controls.NameKeys. OnFrame writes it again when the player changes
 * device and hands mouse presses to Click. Click measures the same templates again to find the
 * hint that was hit, so it and Write must agree on order, separator and key names.
 */
namespace Drossen;

/// <summary>The line that names the keys that can be used now, for the keyboard or the gamepad. Clicking a key in it has the same effect as pressing it.</summary>
[HookOrder(-20)]        // before all that reads keys
public sealed class KeysHint : Component
{
    /// <summary>
    /// A new value needs its own arm in Template: the last arm there takes whatever is not named
    /// and shows the text for resetting the cycles.
    /// </summary>
    public enum HintedAction
    {
        CONFIRM, BACK, EQUIP_PRIMARY, UNEQUIP, HIGHSCORES_CHANGE, HIGHSCORES_SWITCH, OPTIONS_CHANGE, TEXT_PREV_PAGE_NEXT_PAGE, TEXT_CONTINUE, TEXT_PAGINATION,
        INVENTORY_EQUIP, INVENTORY_DROP, MAP_ZOOM, MAP_NAVIGATION, UPGRADES_BUY, ALIGNMENT_PUZZLE_MOVE, ALIGNMENT_PUZZLE_CHANGE, FLUSH_PUZZLE_MOVE, FLUSH_PUZZLE_TOGGLE,
        SIMPLE_CONSOLE_VIEW_HOLD, START_DAILY_CHALLENGE, RESET_NEW_GAME_PLUS_CYCLES, EQUIP_SECONDARY, TICK, WAREHOUSE_PUZZLE_MOVE,
    }

    /// <summary>
    /// Click counts its 3 characters too when it steps from one hint to the next.
    /// </summary>
    private const string SEPARATOR = " | ";
    private static readonly HintedAction[] SHOP = [HintedAction.EQUIP_PRIMARY, HintedAction.EQUIP_SECONDARY, HintedAction.UNEQUIP, HintedAction.BACK];

    internal Label _label = null!;
    private HintedAction[] _currentActions = [];
    /// <summary>
    /// Read by Template for TEXT_PAGINATION, so it has to be current before the line is written.
    /// </summary>
    private string _page = "";
    private bool _isByGamepad;

    private static Locale Texts => GameData.Locale;

    protected override void OnCreate()
    {
        EventManager.OnStartScreenViewChange.Add(view => Show(Of(view)));
        EventManager.OnPauseScreenViewChange.Add(view => Show(Of(view)));
        EventManager.OnBetweenLevelsScreenViewChange.Add(view => Show(Of(view)));
        // Relies on CurrentOverview being set before the event, as InGameOverview.Open does. A
        // view of another type gives an empty line.
        EventManager.OnInGameOverviewShown.Add(() => Show((GameData.CurrentOverview as InGameOverview)?.Hints ?? []));
        EventManager.OnStoryUpdate.Add((page, pages) => ShowPage(page, pages, []));
        EventManager.OnEndPrologueScreenUpdate.Add((page, pages) => ShowPage(page, pages, []));
        foreach (var update in new[] { EventManager.OnTutorialScreenUpdate, EventManager.OnItemPickUpViewUpdate })
            update.Add((page, pages) => ShowPage(page, pages, [HintedAction.BACK]));
        // With a single page there is nothing to continue to, so only Back is shown.
        foreach (var update in new[] { EventManager.OnItemsUpdate, EventManager.OnCompendiumUpdate })
            update.Add((page, pages) => ShowPage(page, pages, [HintedAction.BACK], continues: pages > 1));
        // Confirm ticks a modifier here, so it isn't offered for continuing as well.
        EventManager.OnGameplayModifiersUpdate.Add((page, pages) => ShowPage(page, pages, [HintedAction.TICK, HintedAction.BACK], continues: false));
        EventManager.OnHintsRequest.Add(Show);
        // The text is built only on request, so without this it would stay in the old language.
        EventManager.OnLanguageChange.Add(() => Show(Of(StartScreen.View.OPTIONS)));       // where it is changed
    }

    /// <summary>
    /// The arms are tried from the top, so those with a condition stand above the plain ones for
    /// the same view. Views without an arm get an empty line.
    /// </summary>
    private static HintedAction[] Of(StartScreen.View view) => view switch
    {
        StartScreen.View.MAIN_MENU => [HintedAction.CONFIRM],
        StartScreen.View.DIFFICULTY_SELECTION or StartScreen.View.CONTROLS_REMAPPING_KM or StartScreen.View.CONTROLS_REMAPPING_J => [HintedAction.CONFIRM, HintedAction.BACK],
        StartScreen.View.NEW_GAME_PLUS_CONFIRM when NewGamePlusConfirm.CanReset => [HintedAction.SIMPLE_CONSOLE_VIEW_HOLD, HintedAction.RESET_NEW_GAME_PLUS_CYCLES, HintedAction.BACK],
        StartScreen.View.NEW_GAME_CONFIRM or StartScreen.View.NEW_GAME_PLUS_CONFIRM or StartScreen.View.NEW_GAME_IRON_MAN_CONFIRM => [HintedAction.SIMPLE_CONSOLE_VIEW_HOLD, HintedAction.BACK],
        StartScreen.View.DAILY_CHALLENGE when !GameData.SteamVersion => [HintedAction.START_DAILY_CHALLENGE, HintedAction.BACK],
        StartScreen.View.DAILY_CHALLENGE => [HintedAction.START_DAILY_CHALLENGE, HintedAction.HIGHSCORES_CHANGE, HintedAction.HIGHSCORES_SWITCH, HintedAction.BACK],
        StartScreen.View.ABILITIES => SHOP,
        StartScreen.View.ITEMS or StartScreen.View.CREDITS => [HintedAction.BACK],
        StartScreen.View.HIGH_SCORES => [HintedAction.HIGHSCORES_CHANGE, HintedAction.HIGHSCORES_SWITCH, HintedAction.BACK],
        StartScreen.View.OPTIONS => [HintedAction.OPTIONS_CHANGE, HintedAction.BACK],
        _ => [],
    };

    private static HintedAction[] Of(PauseScreen.View view) => [view == PauseScreen.View.OPTIONS ? HintedAction.OPTIONS_CHANGE : HintedAction.CONFIRM, HintedAction.BACK];

    private static HintedAction[] Of(BetweenLevelsScreen.View view) =>
        view == BetweenLevelsScreen.View.MENU ? [HintedAction.CONFIRM] : SHOP;

    private void Show(HintedAction[] actions)
    {
        _currentActions = actions;
        Write();
    }

    /// <summary>
    /// With BACK as first, page 0 of 3 gives Back, change page, continue and (1/3), in that order.
    /// A single page leaves out the paging keys and the number.
    /// </summary>
    private void ShowPage(int page, int pages, HintedAction[] first, bool continues = true)
    {
        _page = $"({page + 1}/{pages})";
        HintedAction[] confirm = continues ? [HintedAction.TEXT_CONTINUE] : [];
        Show(pages > 1 ? [.. first, HintedAction.TEXT_PREV_PAGE_NEXT_PAGE, .. confirm, HintedAction.TEXT_PAGINATION] : [.. first, .. confirm]);
    }

    protected override void OnFrame()
    {
        // The device can change while the view stays the same, so it is compared each frame, and
        // the line is rebuilt only on a difference.
        if (_isByGamepad != Controls.IsByGamepad)
            Write();
        // Comes after the rewrite, so that Click measures the text that is in the label now.
        if (Input.MousePressed(Key.MouseLeft))
            Click(_label.At(Input.Mouse));
    }

    /// <summary>At a character of the line.</summary>
    private void Click(int at)
    {
        // Goes from left to right with the position counted from the start of the current hint.
        // Take hints of 10 and 14 characters: position 15 misses the first, becomes 2 and hits the
        // second. Position 11 lies on the separator, becomes -2 and hits nothing.
        foreach (string template in _currentActions.Select(Template))
        {
            // Measured with the key names filled in, as Write shows it. ActionsOf needs the raw
            // template, where the action names still stand.
            int length = Controls.NameKeys(template).Length;
            // The first quarter of a hint means its first action, the rest its last: of 20
            // characters, 0 to 4 navigate left and 5 to 19 right. A single action is both. The
            // page number has no action and is passed over.
            if (at >= 0 && at < length && ActionsOf(template) is { Length: > 0 } actions)
                Controls.Click(actions[at < length / 4 ? 0 : ^1]);
            // After a hit this turns negative, so no later hint can match the same click.
            at -= length + SEPARATOR.Length;
        }
    }

    private void Write()
    {
        // Remembered with the text, so that OnFrame leaves the line alone until the device changes
        // again.
        _isByGamepad = Controls.IsByGamepad;
        _label.Text = string.Join(SEPARATOR, _currentActions.Select(action => Controls.NameKeys(Template(action))));
    }

    /// <summary>
    /// The brackets hold names of actions, not of keys: NameKeys replaces them for display, and
    /// ActionsOf splits them for clicks. In a pair the order matters, since Click takes the first
    /// name for the left end of the hint.
    /// </summary>
    private string Template(HintedAction action) => action switch
    {
        HintedAction.CONFIRM => "[Confirm] " + Texts.confirm,
        HintedAction.BACK => "[Back] " + Texts.back,
        HintedAction.EQUIP_PRIMARY => "[Confirm] " + Texts.equipPrimary,
        HintedAction.EQUIP_SECONDARY => "[ExecuteSecondaryAbility] " + Texts.equipSecondary,
        HintedAction.TICK => "[Confirm] " + Texts.change,
        HintedAction.UNEQUIP => "[Unequip] " + Texts.unequip,
        HintedAction.HIGHSCORES_CHANGE => "[NavigateUp/NavigateDown] " + Texts.changePage,
        HintedAction.HIGHSCORES_SWITCH => "[ExecutePrimaryAbility] " + Texts.leaderboardSwitch,
        HintedAction.OPTIONS_CHANGE => "[NavigateLeft/NavigateRight] " + Texts.change,
        HintedAction.TEXT_PREV_PAGE_NEXT_PAGE => "[NavigateLeft/NavigateRight] " + Texts.changePage,
        HintedAction.TEXT_CONTINUE => "[Confirm] " + Texts.continueLabel,
        HintedAction.TEXT_PAGINATION => _page,
        HintedAction.INVENTORY_EQUIP => "[Confirm] " + Texts.equip,
        HintedAction.INVENTORY_DROP => "[DropInventoryItem] " + Texts.drop,
        HintedAction.MAP_ZOOM => "[MapZoom] " + Texts.mapZoom,
        HintedAction.MAP_NAVIGATION => "[MoveVertical/MoveHorizontal] " + Texts.mapMove,
        HintedAction.UPGRADES_BUY => "[Confirm] " + Texts.upgradesBuy,
        HintedAction.ALIGNMENT_PUZZLE_MOVE => "[NavigateUp/NavigateDown] " + Texts.alignementPuzzleMove,
        HintedAction.ALIGNMENT_PUZZLE_CHANGE => "[NavigateLeft/NavigateRight] " + Texts.alignementPuzzleChange,
        HintedAction.FLUSH_PUZZLE_MOVE => "[NavigateLeft/NavigateRight] " + Texts.flushPuzzleMove,
        HintedAction.FLUSH_PUZZLE_TOGGLE => "[Confirm] " + Texts.flushPuzzleToggle,
        HintedAction.WAREHOUSE_PUZZLE_MOVE => "[NavigateLeft/NavigateRight] " + Texts.warehousePuzzleMove,
        HintedAction.SIMPLE_CONSOLE_VIEW_HOLD => Texts.hold + " [Confirm]",
        HintedAction.START_DAILY_CHALLENGE => "[Confirm] " + Texts.startDailyChallenge,
        _ => "[Unequip] " + Texts.resetNewGamePlusCycles,
    };

    /// <summary>One bracket holds one action or several.</summary>
    private static string[] ActionsOf(string template)
    {
        // Only the first bracket counts. "[NavigateUp/NavigateDown] ..." gives two names, "[Back]
        // ..." one, and a template without a bracket an empty array.
        int open = template.IndexOf('['), close = template.IndexOf(']');
        return open < 0 ? [] : template[(open + 1)..close].Split('/');
    }
}
