/*
 * Builds the report after a level and the table of final statistics. BetweenLevels asks once
 * whether the game is complete, and then lets either AddReport or AddLastReport fill the same
 * fields of the screen: _statsPanel, _completedLevelName, _stats and _dataDiskFound. The names of
 * the volunteers are added only in the last report. The menu and the shop for abilities are
 * entered in _views, and the shop gets a callback that changes the view back to the menu.
 * FinalStats stands alone, with a scrolled table, a panel of vacancies and a panel that asks
 * before leaving.
 */
namespace Drossen.Content;

/// <summary>What follows a level, and what follows the last one.</summary>
internal static class RunScenes
{
    [Scene("BetweenLevelsScreen")]
    private static void BetweenLevels()
    {
        // Read once, so that title, backdrop, report and menu position agree with one another even
        // if GameComplete changes while the screen is open.
        bool isLast = GameData.GameComplete;
        // The title's function keeps the value of isLast but reads the level's name when it is
        // called. After the last level the strength for the level's picture is 0, and AddLastHall
        // supplies the backdrop instead.
        var o = Terminal.Screen("BetweenLevelsScreen", () => isLast ? "" : GameData.CompletedLevelName ?? "", level: isLast ? 0 : Scenery.CLEAR, addBehind: isLast ? AddLastHall : null);
        var screen = o.Add<BetweenLevelsScreen>();
        screen._audioSource = o.Add<AudioSource>();
        // Without level data, without a matching level or without an ambience of its own, this
        // becomes an empty string and never null.
        screen._ambience = Levels.Find(GameData.LevelData?.id)?.Ambience ?? "";
        if (isLast)
            AddLastReport(screen);
        else
            AddReport(screen);
        Terminal.KeyLine(o);
        var menu = Terminal.View<BetweenLevelsScreenMenu>(o);
        screen._views[BetweenLevelsScreen.View.MENU] = menu;
        var abilities = Terminal.View<Abilities>(o);
        ListPages.FillShop(abilities, Terminal.TOP, screen._audioSource, () => screen.ChangeView(BetweenLevelsScreen.View.MENU));
        screen._views[BetweenLevelsScreen.View.ABILITIES] = abilities;
        // The last report has its names in the same left column, beginning at -200, so its menu
        // starts much lower than the usual one.
        var list = Rows.List(menu.Object, Terminal.LEFT, isLast ? -440 : -110);
        menu._btnContinue = Rows.Add(list, "Continue");
        menu._btnAbilities = Rows.Add(list, "Abilities", -Rows.HEIGHT);
        menu._btnExitToStartScreen = Rows.Add(list, "Exit", -2 * Rows.HEIGHT);
        menu._exitNote = Rows.Note(menu.Object, Terminal.LEFT, -110 - 3 * Rows.HEIGHT);
        menu._abilitiesLabelNew = Terminal.Static(menu._btnAbilities.Object, "newAvailable", Corner.Right, -10, 0, Hue.Amber);
    }

    private static void AddReport(BetweenLevelsScreen screen)
    {
        const float Edge = 20;
        // Width is half the parent's less Terminal.LEFT, and the right edge is inset by the same
        // amount. In a parent W wide the panel therefore runs from W/2 to W - LEFT, so its left
        // edge stays in the middle at every width. Change the inset and the width together.
        var panel = Terminal.Panel(screen.Object, () => GameData.Locale.levelStatsTitle, Corner.TopRight, -Terminal.LEFT, -110, -Terminal.LEFT, 360);
        panel.Stretch = new(0.5f, 0);
        screen._statsPanel = panel.Object;
        screen._completedLevelName = Terminal.Text(panel.Object, "Level", "", Corner.TopLeft, Edge, -40, Hue.Paper);
        screen._completedLevelName.FontSize = 24;
        // With the full stretch in x, a width of -2 * Edge means the panel's width less 40, which
        // is a margin of 20 at both sides.
        screen._stats = Terminal.Text(panel.Object, "Stats", "", Corner.TopLeft, Edge, -88, Hue.Signal);
        (screen._stats.Size, screen._stats.Stretch, screen._stats.IsTable, screen._stats.LineSpacing) = (new(-2 * Edge, 0), Vector2.UnitX, true, 1.4f);
        Portrait.Add(panel.Object, Corner.BottomRight, -Edge, 16, 150, 150).Develop();
        screen._dataDiskFound = AddDisk(panel.Object, Corner.BottomLeft, Edge, 16);
    }

    /// <summary>
    /// The label's name is also its locale key: it is copied into the text before the updater is
    /// added. What comes back is the label's own object, which the screen keeps in _dataDiskFound.
    /// </summary>
    private static SceneObject AddDisk(SceneObject report, Vector2 corner, float x, float y)
    {
        var disk = Terminal.Page(report, "dataDiskFoundLabel", corner, x, y, 190, 40);
        (disk.Text, disk.Color) = (disk.Object.Name, Hue.Amber);
        return disk.Object.Add<StaticLabelLocaleUpdater>().Object;
    }

    /// <summary>The report after the last level, which shows the hall and the names of the volunteers.</summary>
    private static void AddLastReport(BetweenLevelsScreen screen)
    {
        FarPlace.Prepare();
        // A clear cover takes the place of the panel, so _statsPanel holds the whole last report
        // just as it holds the usual one.
        var page = screen._statsPanel = Terminal.Cover(screen.Object, Color.Clear).Object;
        screen._completedLevelName = Terminal.Text(page, "Level", "", Corner.TopLeft, Terminal.LEFT, -90, Hue.Amber);
        Terminal.Static(page, "lastReport", Corner.TopLeft, Terminal.LEFT, -112, Hue.Paper).FontSize = 32;
        Terminal.Static(page, "lastReportNames", Corner.TopLeft, Terminal.LEFT, -176, Hue.Soft);
        // A height of 0 sets no fixed size, since the number of names is not known here.
        screen._names = Terminal.Page(page, "Names", Corner.TopLeft, Terminal.LEFT, -200, 760, 0);
        (screen._names.Color, screen._names.LineSpacing) = (Hue.Paper, 1.15f);
        // The box hangs from the right edge, but its text is aligned to the left within a width of
        // 200, so that the rows begin on one line.
        screen._stats = Terminal.Text(page, "Stats", "", Corner.TopRight, -Terminal.LEFT, -90, Hue.Soft);
        (screen._stats.Size, screen._stats.Align, screen._stats.IsTable, screen._stats.LineSpacing) = (new(200, 0), Corner.TopLeft, true, 1.25f);
        screen._dataDiskFound = AddDisk(page, Corner.TopRight, -Terminal.LEFT - 10, -140);
    }

    /// <summary>Where the switch was held to the end.</summary>
    private static void AddLastHall(SceneObject screen)
    {
        // AddRoom does not check its path, unlike Scenery.AddBehind, so this room must exist. The
        // eye stands at z 27 and looks up towards z 50, with the light between them at z 40. The
        // strength of 0.9 is well above Scenery.CLEAR, which is 0.6.
        Scenery.AddRoom("Levels/Level9/Level9EndPart");
        new SceneObject("Glow").AddLight(new(0, 9, 40), "#CFF4FF", 5, 50);
        Scenery.LookBehind(screen, new(-2, 3.4f, 27), new(-3, 7.2f, 50), 0.9f);
    }

    [Scene("FinalStatsScreen")]
    private static void FinalStats()
    {
        // The numbers below are measured against a width of 1280. The portrait takes 827 to 1227,
        // and the text, 660 wide from 53, ends at 713, so the two do not meet although the scroll
        // area spans both.
        var o = Terminal.Screen("FinalStatsScreen", referenceWidth: 1280);
        var screen = o.Add<FinalStatsScreen>();
        Portrait.Add(o, Corner.TopRight, -53, -66, 400, 400).Develop();
        screen._scrollRect = Terminal.Add<ScrollArea>(o, "List", Corner.TopLeft, 53, -66, 1190, 500);
        (screen._scrolltrack, screen._ruler) = Terminal.Ruler(o, Corner.TopLeft, 1234, -66, 500);
        screen._text = Terminal.Text(screen._scrollRect.Object, "Text", "", Corner.TopLeft, 0, 0, Hue.Signal);
        (screen._text.LineSpacing, screen._text.IsTable, screen._text.Size, screen._text.Heading) = (1.25f, true, new(660, 0), Hue.Amber);
        var vacancies = Terminal.Panel(o, () => GameData.Locale.finalStatsVacancies, Corner.BottomLeft, 53, 68, 660, 104);
        // The page is 620 wide in a panel of 660, with 20 free at either side, and starts 32 down
        // to leave room for the panel's title.
        screen._vacancies = Terminal.Page(vacancies.Object, "Vacancies", Corner.TopLeft, 20, -32, 620, 66);
        screen._vacancies.Color = Hue.Paper;
        screen._holdToExit = Terminal.Hints(o, "", Corner.BottomLeft, 36, 24);
        var panel = Terminal.Panel(o, () => Panel.MARK, Corner.Center, 0, 0, 420, 110);
        screen._exitConfirmPanel = panel.Object;
        screen._exitConfirmMessage = Terminal.Text(panel.Object, "Message", "", Corner.Center, 0, -12, Hue.Amber);
    }
}
