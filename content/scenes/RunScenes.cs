namespace Drossen.Content;

/// What follows a level, and what follows the last one.
internal static class RunScenes
{
    private const float LEFT = 72;

    [Scene("BetweenLevelsScreen")]
    private static void BetweenLevels()
    {
        var o = Screen("BetweenLevelsScreen");
        var screen = o.Add<BetweenLevelsScreen>();
        screen._audioSource = o.Add<AudioSource>();
        AddReport(screen);
        var menu = AddView<BetweenLevelsScreenMenu>(screen, BetweenLevelsScreen.VIEWS.MENU);
        var list = Rows.List(menu.Object, LEFT, -150);
        menu._btnContinue = Rows.Add(list, "Continue");
        menu._btnAbilities = Rows.Add(list, "Abilities", -Rows.HEIGHT);
        menu._btnExitToStartScreen = Rows.Add(list, "Exit", -2 * Rows.HEIGHT);
        menu._abilitiesLabelNew = Terminal.Static(menu._btnAbilities.Object, "newAvailable", Corner.Right, -10, 0, Hue.Amber);
    }

    private static void AddReport(BetweenLevelsScreen screen)
    {
        var panel = Terminal.Panel(screen.Object, "", Corner.TopRight, -LEFT, -110, 430, 300);
        panel._titleField = "levelStatsTitle";
        screen._statsPanel = panel.Object;
        Portrait.Add(panel.Object, Corner.BottomRight, -2, 2, 190, 170);
        screen._completedLevelName = Line("Level", -40, Hue.Paper);
        screen._completedLevelName.FontSize = 32;
        screen._totalTime = Line("Time", -100, Hue.Soft);
        screen._kills = Line("Kills", -126, Hue.Soft);
        screen._roundsFired = Line("Rounds", -152, Hue.Soft);
        screen._accuracy = Line("Accuracy", -178, Hue.Soft);
        var disk = Terminal.Static(panel.Object, "dataDiskFoundLabel", Corner.BottomLeft, 20, 16, Hue.Amber);
        (disk.Wrap, disk.Size) = (true, new(215, 40));
        screen._dataDiskFound = disk.Object;

        Label Line(string name, float y, Color color) => Terminal.Text(panel.Object, name, "", Corner.TopLeft, 20, y, color);
    }

    private static T AddView<T>(BetweenLevelsScreen screen, BetweenLevelsScreen.VIEWS kind) where T : MenuView, new()
    {
        var o = screen.Object.AddChild(kind.ToString());
        o.Active = false;
        var view = o.Add<T>();
        view._canvas = screen.Get<Canvas>()!;
        screen._views[kind] = view;
        return view;
    }

    [Scene("FinalStatsScreen")]
    private static void FinalStats()
    {
        var o = Screen("FinalStatsScreen");
        o.Get<Canvas>()!.ReferenceWidth = 1280;
        var screen = o.Add<FinalStatsScreen>();
        Portrait.Add(o, Corner.BottomRight, -30, 0, 540, 460);
        screen._scrollRect = Terminal.Add<ScrollArea>(o, "List", Corner.TopLeft, 40, -50, 1190, 500);
        (screen._scrolltrack, screen._ruler) = Terminal.Ruler(o, Corner.TopLeft, 1234, -50, 500);
        screen._text = Terminal.Text(screen._scrollRect.Object, "Text", "", Corner.TopLeft, 0, 0, Hue.Paper);
        screen._text.LineSpacing = 1.25f;
        screen._holdToExit = Terminal.Hints(o, "", Corner.BottomLeft, 40, 30);
        var panel = Terminal.Panel(o, "NUVO", Corner.Center, 0, 0, 420, 110);
        screen._exitConfirmPanel = panel.Object;
        screen._exitConfirmMessage = Terminal.Text(panel.Object, "Message", "", Corner.Center, 0, -12, Hue.Amber);
    }

    private static SceneObject Screen(string name)
    {
        var o = new SceneObject(name);
        o.Add<Canvas>();
        Terminal.Glass(o);
        Terminal.Cover(o, Hue.Night);
        if (name != "FinalStatsScreen")
            Terminal.KeyLine(o);
        return o;
    }
}
