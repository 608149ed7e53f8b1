/*
 * Builds the pause screen and the label for a single objective when their templates are asked for.
 * PauseScreen puts the parts that stay on the root object, then AddInfo fills the panel beside the
 * menu and hands its labels to the screen and to the objectives indicator. The pages follow: each
 * goes through Add, which makes the view, lets a Fill method lay it out and enters it in the
 * screen's _views by its kind.
 */
namespace Drossen.Content;

internal static class PauseView
{
    /// <summary>
    /// Offsets run from the top left corner and y falls downward, so -110 starts the pages 58 below
    /// the top line at Terminal.TOP, -52.
    /// </summary>
    private const float LEFT = Terminal.LEFT, TOP = -110;

    [Template("UI/PauseScreen")]
    private static void PauseScreen(SceneObject o)
    {
        var objectives = o.Add<GameUIObjectivesIndicator>();       // before the screen, which puts all behind it to sleep: it must hear of the level's start
        // The title is a function, not a text, so the level's name is read when the desk asks for
        // it; without level data it is empty.
        var screen = Terminal.Overview<PauseScreen>(o, () => GameData.LevelData?.Name ?? "");
        screen._audioSource = o.Add<AudioSource>();
        screen._time = Terminal.Text(o, "Time", "", Corner.TopLeft, LEFT, Terminal.TOP, Hue.Amber);
        screen._version = Terminal.Text(o, "Version", "", Corner.BottomRight, -28, 21, Hue.Faint);
        AddInfo(o, screen, objectives);
        Add<PauseMenu>(screen, Drossen.PauseScreen.View.PAUSE_MENU, FillMenu);
        Add<Options>(screen, Drossen.PauseScreen.View.OPTIONS, view =>
        {
            view._inGame = true;
            OptionsPage.Fill(view, TOP);
        });
        Add<ControlsMappingKM>(screen, Drossen.PauseScreen.View.CONTROLS_REMAPPING_KM, view => FillControls(view, "optionsControlsKM"));
        Add<ControlsMappingJ>(screen, Drossen.PauseScreen.View.CONTROLS_REMAPPING_J, view => FillControls(view, "optionsControlsJ"));
        Add<TerminateVolunteerConfirm>(screen, Drossen.PauseScreen.View.TERMINATE_VOLUNTEER_CONFIRM, FillTermination);
    }

    /// <summary>Half of the screen, however wide that is.</summary>
    private static void AddInfo(SceneObject o, PauseScreen screen, GameUIObjectivesIndicator objectives)
    {
        const float EDGE = 14, PICTURE = 96;
        var info = Terminal.Cover(o, Color.Clear).Object;
        screen._infoPanel = info;
        var panel = Terminal.Panel(info, () => GameData.Locale.pauseMenuStatsLabel, Corner.TopRight, -LEFT, Terminal.TOP, -LEFT, 430);
        panel.Stretch = new(0.5f, 0);
        Portrait.Add(panel.Object, Corner.TopLeft, EDGE, -30, PICTURE, PICTURE);
        // The negative width is what the stretched page leaves free: 96 for the picture and three
        // edges of 14, so 138 less than the panel.
        screen._employeeData = Terminal.Page(panel.Object, "Volunteer", Corner.TopRight, -EDGE, -32, -PICTURE - 3 * EDGE, 80);
        screen._stats = Terminal.Text(panel.Object, "Stats", "", Corner.TopLeft, EDGE, -PICTURE - 44, Hue.Signal);
        screen._marks = Terminal.Text(panel.Object, "Marks", "", Corner.TopLeft, EDGE, -PICTURE - 164, Hue.Soft);
        screen._marks.Heading = Hue.Amber;
        foreach (var table in new[] { screen._stats, screen._marks })
            (table.Size, table.Stretch, table.IsTable) = (new(-2 * EDGE, 0), Vector2.UnitX, true);
        screen._employeeData.Stretch = Vector2.UnitX;
        // The rules lie at -134 and -254, each 6 above its table at -140 and -260; move them
        // together.
        foreach (float y in new[] { -PICTURE - 38, -PICTURE - 158 })
            Terminal.Rule(panel.Object, Corner.Top, 0, y, 0).Stretch = Vector2.UnitX;

        // Heading and list hang under the info panel, while the indicator that fills them sits on
        // the root.
        objectives._heading = Terminal.Static(info, "objectivesLabel", Corner.TopLeft, LEFT, TOP - 148, Hue.Amber);
        objectives._objectives = Terminal.Place(info, "Objectives", Corner.TopLeft, LEFT, TOP - 174, 360, 160).Object;
    }

    [Template("UI/GameUIObjective")]
    private static void Objective(SceneObject o)
    {
        var label = o.Add<Label>();
        label.Hang(Corner.TopLeft);
        (label.Wrap, label.Size) = (true, new(360, 0));
        // The label is as wide as the Objectives place in AddInfo, 360; change both together.
        o.Add<GameUIObjective>()._label = label;
    }

    /// <summary>
    /// Terminal.View hands over the view inactive, so fill sets its fields before it is shown. A
    /// second view of the same kind would replace the first in _views.
    /// </summary>
    private static void Add<T>(PauseScreen screen, PauseScreen.View kind, Action<T> fill) where T : MenuView, new()
    {
        var view = Terminal.View<T>(screen.Object);
        fill(view);
        screen._views[kind] = view;
    }

    private static void FillMenu(PauseMenu menu)
    {
        // Rows stand at 0, -22, -44 and -66 within the list, so the note at four heights falls
        // just under Exit.
        var list = Rows.List(menu.Object, LEFT, TOP);
        menu._btnResume = Rows.Add(list, "Resume");
        menu._btnOptions = Rows.Add(list, "Options", -Rows.HEIGHT);
        menu._btnTerminate = Rows.Add(list, "Terminate", -2 * Rows.HEIGHT);
        menu._btnExit = Rows.Add(list, "Exit", -3 * Rows.HEIGHT);
        menu._exitNote = Rows.Note(menu.Object, LEFT, TOP - 4 * Rows.HEIGHT);
    }

    private static void FillControls(ControlsMapping view, string heading)
    {
        view._inGame = true;
        ControlsPage.Fill(view, heading, TOP);
    }

    private static void FillTermination(TerminateVolunteerConfirm view)
    {
        view._question = Terminal.Page(view.Object, "Question", Corner.TopLeft, LEFT, TOP, 480, 60);
        // The question is 60 high and the rows start 100 below its top, which leaves 40 between
        // them.
        var list = Rows.List(view.Object, LEFT, TOP - 100);
        view._btnProceed = Rows.Add(list, "Proceed");
        view._btnBack = Rows.Add(list, "Back", -Rows.HEIGHT);
    }
}
