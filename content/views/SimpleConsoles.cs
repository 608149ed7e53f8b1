/*
 * Builds two button-operated consoles, each from a flat layer and a modelled machine that must
 * line up. Both templates first make the overview, then call AddDesk for the sound source and the
 * machine, then add their own gauges or boards, and last the buttons. AddButton places a pointer
 * area and a model at the same spot, and the view keeps the buttons in _buttons in the order in
 * which they were added.
 */
namespace Drossen.Content;

/// <summary>Terminals for those who don't type: a machine with a button for each thing that it does.</summary>
internal static class SimpleConsoles
{
    /// <summary>
    /// Positions count from the middle of the screen, and AddButton uses the same numbers for the
    /// flat area and for the model.
    /// </summary>
    private const float BUTTON_HEIGHT = 60, BUTTONS_Y = -138, GAUGE_X = -196, GAUGE_Y = 60, TEXT_X = -70;

    [Template("UI/TransportCenterSimpleConsoleView")]
    private static void TransportCenter(SceneObject o)
    {
        var view = Terminal.Overview<TransportCenterSimpleConsoleView>(o, () => GameData.Locale.transportCenterSimpleConsoleViewTitle + " v1.18");
        var machine = AddDesk(o, view);
        Apparatus.AddPart(machine, "TrackBoard", 0, 66);
        // The train is a child of the board's top, so it can be moved along without shifting the
        // board.
        view._train = Apparatus.AddPart(machine, "TrackBoardTop", 0, 66, 0.2f).AddChild("Train");
        view._train.Add<Renderer>().Model = "TrainOnBoard";
        view._statusLabel = Terminal.Text(o, "StatusLabel", "", Corner.Center, -6, -36, Hue.Soft);
        // Both texts are made centred; the next line makes the label end at -6 and the status
        // begin at 6, so the gap of 12 stays put however long either grows.
        view._statusText = Terminal.Text(o, "Status", "", Corner.Center, 6, -36, Hue.Amber);
        (view._statusLabel.Pivot, view._statusText.Pivot) = (view._statusLabel.Align, view._statusText.Align) = (Corner.Right, Corner.Left);
        view._buttons.Add(AddButton(o, machine, 0, 330));
        // This is the name of a text field, which the updater added below turns into the player's
        // language.
        view._buttons[0]._label.Text = "transportCenterSimpleConsoleViewReset";
        view._buttons[0]._label.Object.Add<StaticLabelLocaleUpdater>();
    }

    [Template("UI/SSLWCenterAngledSimpleConsoleView")]
    private static void SSLWCenter(SceneObject o)
    {
        const int GENERATORS = 3;
        const float WIDTH = 210, GAP = 14;
        var view = Terminal.Overview<SSLWCenterAngledSimpleConsoleView>(o, () => GameData.Locale.sslwCenterAngledSimpleConsoleViewTitle + " v1.18");
        var machine = AddDesk(o, view);
        // The angle is counted from ENOUGH_POWER: there it is 0, and each unit above or below
        // turns the needle by DEGREES.
        view._needle = Apparatus.AddGauge(o, machine, GAUGE_X, GAUGE_Y, 0, Level9.TOO_MUCH_POWER, 10, 50, value => (value - Level9.ENOUGH_POWER) * SSLWCenterAngledSimpleConsoleView.DEGREES);
        view._powerText = Apparatus.AddNote(o, TEXT_X, 116, 380, Hue.Amber);
        view._warning = Apparatus.AddNote(o, TEXT_X, 76, 380, Hue.Alarm);
        view._warning.Text = "sslwCenterAngledSimpleConsoleViewPowerExceedWarning";
        view._warning.Object.Add<StaticLabelLocaleUpdater>();
        // The index is centred before it is multiplied: with three buttons, 210 wide and 14 apart,
        // x becomes -224, 0 and 224. The 2f keeps the halves that an even count would need.
        for (int i = 0; i < GENERATORS; i++)
            view._buttons.Add(AddButton(o, machine, (i - (GENERATORS - 1) / 2f) * (WIDTH + GAP), WIDTH));
    }

    private static SceneObject AddDesk(SceneObject o, SimpleConsoleView view)
    {
        view._audioSource = o.Add<AudioSource>();
        var machine = Apparatus.Add(o);
        Apparatus.AddPart(machine, "SimpleDesk", 0, 0);
        return machine;
    }

    /// <summary>
    /// The caller adds the returned button to its view; this method only builds it.
    /// </summary>
    private static SimpleConsoleViewButton AddButton(SceneObject o, SceneObject machine, float x, float width)
    {
        var place = Terminal.Place(o, "Button", Corner.Center, x, BUTTONS_Y, width, BUTTON_HEIGHT);
        place.CatchesPointer = true;
        // The model is scaled from the same width and height as the pointer area, so what is seen
        // and what can be pressed keep one size.
        Apparatus.AddPart(machine, "HoldButton", x, BUTTONS_Y).Transform.LocalScale = new(width * Apparatus.DOT, BUTTON_HEIGHT * Apparatus.DOT, 1);
        var button = place.Object.Add<SimpleConsoleViewButton>();
        button._audioSource = place.Object.Add<AudioSource>();
        // The bar hangs from the left edge with no width, so widening it fills the button from
        // left to right.
        var bar = Terminal.Add<Image>(place.Object, "Bar", Corner.Left, 0, 0, 0, BUTTON_HEIGHT);
        (bar.Color, button._bar) = (Hue.Amber with { A = 0.55f }, bar);
        // The frame is 6 larger both ways, so it stands 3 outside the button on each side; it
        // starts switched off.
        var selector = Terminal.Add<Box>(place.Object, "Selector", Corner.Center, 0, 0, width + 6, BUTTON_HEIGHT + 6);
        (selector.Color, selector.Enabled, button._selector) = (Hue.Amber, false, selector);
        (button._label, button._progressLabel, button._disabledLabel) = (AddCaption("Label", Hue.Night), AddCaption("Progress", Hue.Night), AddCaption("Disabled", Hue.Night with { A = 0.5f }));
        button._disabledLabel.Text = "sslwCenterAngledSimpleConsoleViewMissingPort";
        button._disabledLabel.Object.Add<StaticLabelLocaleUpdater>();
        return button;

        // The three captions lie on the same spot, each with 8 free at either side, so they
        // overlap if shown together.
        Label AddCaption(string name, Color color)
        {
            var caption = Terminal.Page(place.Object, name, Corner.Center, 0, 0, width - 16, BUTTON_HEIGHT);
            (caption.Align, caption.Color) = (Corner.Center, color);
            return caption;
        }
    }
}
