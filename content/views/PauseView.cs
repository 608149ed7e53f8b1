namespace Drossen.Content;

internal static class PauseView
{
    private const float LEFT = 48, TOP = -110;

    [Template("UI/PauseScreen")]
    private static void PauseScreen(SceneObject o)
    {
        var screen = Terminal.Overview<PauseScreen>(o);
        screen._audioSource = o.Add<AudioSource>();
        screen._time = Terminal.Text(o, "Time", "", Corner.TopLeft, LEFT, -40, Hue.Amber);
        screen._version = Terminal.Text(o, "Version", "", Corner.BottomRight, -24, 14, Hue.Faint);
        AddInfo(o, screen);
        Add<PauseMenu>(screen, Drossen.PauseScreen.VIEWS.PAUSE_MENU, FillMenu);
        Add<Options>(screen, Drossen.PauseScreen.VIEWS.OPTIONS, view =>
        {
            view._inGame = true;
            OptionsPage.Fill(view, LEFT, TOP);
        });
        Add<TerminateVolunteerConfirm>(screen, Drossen.PauseScreen.VIEWS.TERMINATE_VOLUNTEER_CONFIRM, FillTermination);
    }

    private static void AddInfo(SceneObject o, PauseScreen screen)
    {
        var info = o.AddChild("Info");
        screen._infoPanel = info;
        var panel = Terminal.Panel(info, "", Corner.TopRight, -LEFT, -40, 470, 400);
        panel._titleField = "pauseMenuStatsLabel";
        screen._employeeData = Terminal.Text(panel.Object, "Volunteer", "", Corner.TopLeft, 16, -32, Hue.Paper);
        screen._stats = Terminal.Text(panel.Object, "Stats", "", Corner.TopLeft, 16, -84, Hue.Soft);
        (screen._stats.FontSize, screen._stats.LineSpacing) = (16, 1.2f);
        Portrait.Add(panel.Object, Corner.BottomRight, -2, 2, 220, 220);
        Terminal.Static(info, "objectivesLabel", Corner.TopLeft, LEFT, TOP - 120);
        var objectives = Terminal.Place(info, "Objectives", Corner.TopLeft, LEFT, TOP - 146, 360, 160);
        o.Add<GameUIObjectivesIndicator>()._objectives = objectives.Object;
    }

    [Template("UI/GameUIObjective")]
    private static void Objective(SceneObject o)
    {
        var label = o.Add<Label>();
        label.Hang(Corner.TopLeft);
        (label.Wrap, label.Size) = (true, new(360, 0));
        o.Add<GameUIObjective>()._label = label;
    }

    private static void Add<T>(PauseScreen screen, PauseScreen.VIEWS kind, Action<T> fill) where T : MenuView, new()
    {
        var o = screen.Object.AddChild(kind.ToString());
        o.Active = false;
        var view = o.Add<T>();
        view._canvas = screen.Get<Canvas>()!;
        fill(view);
        screen._views[kind] = view;
    }

    private static void FillMenu(PauseMenu menu)
    {
        var list = Rows.List(menu.Object, LEFT, TOP);
        menu._btnResume = Rows.Add(list, "Resume");
        menu._btnOptions = Rows.Add(list, "Options", -Rows.HEIGHT);
        menu._btnTerminate = Rows.Add(list, "Terminate", -2 * Rows.HEIGHT);
        menu._btnExit = Rows.Add(list, "Exit", -3 * Rows.HEIGHT);
    }

    private static void FillTermination(TerminateVolunteerConfirm view)
    {
        view._question = Terminal.Page(view.Object, "Question", Corner.TopLeft, LEFT, TOP, 480, 60);
        var list = Rows.List(view.Object, LEFT, TOP - 90);
        view._btnProceed = Rows.Add(list, "Proceed");
        view._btnBack = Rows.Add(list, "Back", -Rows.HEIGHT);
    }
}
