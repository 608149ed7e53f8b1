namespace Drossen.Content;

/// What follows a level, and what follows the last one.
internal static class RunScenes
{
    [Scene("BetweenLevelsScreen")]
    private static void BetweenLevels()
    {
        var o = Terminal.Screen("BetweenLevelsScreen", () => GameData.completedLevelName ?? "", showsLevel: true);
        var screen = o.Add<BetweenLevelsScreen>();
        screen._audioSource = o.Add<AudioSource>();
        if (GameData.gameComplete)
            FarPlace.Prepare();
        AddReport(screen);
        Terminal.KeyLine(o);
        var menu = Terminal.View<BetweenLevelsScreenMenu>(o);
        screen._views[BetweenLevelsScreen.VIEWS.MENU] = menu;
        var abilities = Terminal.View<Abilities>(o);
        ListPages.FillShop(abilities, Terminal.TOP, screen._audioSource, () => screen.ChangeView(BetweenLevelsScreen.VIEWS.MENU));
        screen._views[BetweenLevelsScreen.VIEWS.ABILITIES] = abilities;
        var list = Rows.List(menu.Object, Terminal.LEFT, -110);
        menu._btnContinue = Rows.Add(list, "Continue");
        menu._btnAbilities = Rows.Add(list, "Abilities", -Rows.HEIGHT);
        menu._btnExitToStartScreen = Rows.Add(list, "Exit", -2 * Rows.HEIGHT);
        menu._exitNote = Rows.Note(menu.Object, Terminal.LEFT, -110 - 3 * Rows.HEIGHT);
        menu._abilitiesLabelNew = Terminal.Static(menu._btnAbilities.Object, "newAvailable", Corner.Right, -10, 0, Hue.Amber);
    }

    private static void AddReport(BetweenLevelsScreen screen)
    {
        const float Edge = 20;
        var panel = Terminal.Panel(screen.Object, () => GameData.locale.levelStatsTitle, Corner.TopRight, -Terminal.LEFT, -110, -Terminal.LEFT, 360);
        panel.Stretch = new(0.5f, 0);
        screen._statsPanel = panel.Object;
        screen._completedLevelName = Line("Level", -40, Hue.Paper);
        (screen._completedLevelName.FontSize, screen._completedLevelName.IsTable) = (24, false);
        screen._totalTime = Line("Time", -88, Hue.Signal);
        screen._kills = Line("Kills", -112, Hue.Signal);
        screen._roundsFired = Line("Rounds", -136, Hue.Signal);
        screen._accuracy = Line("Accuracy", -160, Hue.Signal);
        Portrait.Add(panel.Object, Corner.BottomRight, -Edge, 16, 150, 150).Develop();
        var disk = Terminal.Page(panel.Object, "dataDiskFoundLabel", Corner.BottomLeft, Edge, 16, 190, 40);
        (disk.Text, disk.Color) = (disk.Object.Name, Hue.Amber);
        screen._dataDiskFound = disk.Object.Add<StaticLabelLocaleUpdater>().Object;

        Label Line(string name, float y, Color color)
        {
            var line = Terminal.Text(panel.Object, name, "", Corner.TopLeft, Edge, y, color);
            (line.Size, line.Stretch, line.IsTable) = (new(-2 * Edge, 0), Vector2.UnitX, true);
            return line;
        }
    }

    [Scene("FinalStatsScreen")]
    private static void FinalStats()
    {
        var o = Terminal.Screen("FinalStatsScreen", referenceWidth: 1280);
        var screen = o.Add<FinalStatsScreen>();
        Portrait.Add(o, Corner.TopRight, -53, -66, 400, 400).Develop();
        screen._scrollRect = Terminal.Add<ScrollArea>(o, "List", Corner.TopLeft, 53, -66, 1190, 500);
        (screen._scrolltrack, screen._ruler) = Terminal.Ruler(o, Corner.TopLeft, 1234, -66, 500);
        screen._text = Terminal.Text(screen._scrollRect.Object, "Text", "", Corner.TopLeft, 0, 0, Hue.Signal);
        (screen._text.LineSpacing, screen._text.IsTable, screen._text.Size, screen._text.Heading) = (1.25f, true, new(660, 0), Hue.Amber);
        var vacancies = Terminal.Panel(o, () => GameData.locale.finalStatsVacancies, Corner.BottomLeft, 53, 68, 660, 104);
        screen._vacancies = Terminal.Page(vacancies.Object, "Vacancies", Corner.TopLeft, 20, -32, 620, 66);
        screen._vacancies.Color = Hue.Paper;
        screen._holdToExit = Terminal.Hints(o, "", Corner.BottomLeft, 36, 24);
        var panel = Terminal.Panel(o, () => Panel.MARK, Corner.Center, 0, 0, 420, 110);
        screen._exitConfirmPanel = panel.Object;
        screen._exitConfirmMessage = Terminal.Text(panel.Object, "Message", "", Corner.Center, 0, -12, Hue.Amber);
    }
}
