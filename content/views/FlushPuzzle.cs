/*
 * Builds the view of a puzzle with eight levers and a gauge, as models of a machine with labels on
 * the canvas over them. View adds the desk, the gauge, a lamp, the levers and the texts, and
 * stores them in the view, which runs the puzzle. AddLever builds a lever in both layers from one
 * x, so that the area for the pointer covers its model.
 */
namespace Drossen.Content;

internal static class FlushPuzzle
{
    private const int LEVERS = 8;
    private const float STEP = 82, LEVERS_Y = -86, GAUGE_X = -232, GAUGE_Y = 104, TEXT_X = -120;

    [Template("UI/FlushPuzzleView")]
    private static void View(SceneObject o)
    {
        var view = Terminal.Overview<FlushPuzzleView>(o, () => GameData.Locale.flushPuzzleTitle);
        var machine = Apparatus.Add(o);
        Apparatus.AddPart(machine, "FlushDesk", 0, 0);
        // The angle is measured from the target, so the needle stands at 0 when the value is
        // right. Marks go from 0 to 450 by 50, and those at 0, 100, 200, 300 and 400 are long and
        // numbered.
        view._needle = Apparatus.AddGauge(o, machine, GAUGE_X, GAUGE_Y, 0, 450, 50, 100, value => (value - FlushPuzzleView.TARGET_VALUE) * FlushPuzzleView.DEGREES);
        view._lamp = Apparatus.AddPart(machine, "LampGreen", 286, 142, 0.2f);
        // Spreads the levers evenly about the middle: the first at (0 - 3.5) * 82 = -287, the last
        // at 287.
        for (int i = 0; i < LEVERS; i++)
            view._switches.Add(AddLever(o, machine, (i - (LEVERS - 1) / 2f) * STEP));
        view._labelFinalValue = Terminal.Text(o, "Total", "", Corner.Center, TEXT_X + 74, 140, Hue.Amber);
        view._labelFinalValue.FontSize = 32;
        view._labelResult = Apparatus.AddNote(o, TEXT_X, 108, 400, Hue.Signal);
        (view._labelTask, view._labelLeave) = (AddOrder(o, "flushPuzzleDescription"), AddOrder(o, "flushPuzzleLeave"));
    }

    /// <summary>What is to be done next.</summary>
    private static Label AddOrder(SceneObject o, string text)
    {
        // Both orders are laid on this same spot, so one has to be hidden while the other is read.
        var order = Apparatus.AddNote(o, TEXT_X, 74, 400, Hue.Paper);
        // This is the key of a text in the locale and not the words themselves; the updater is
        // added for it.
        order.Text = text;
        order.Object.Add<StaticLabelLocaleUpdater>();
        return order;
    }

    internal static FlushPuzzleSwitch AddLever(SceneObject o, SceneObject machine, float x)
    {
        // Four pixels narrower than the distance between levers, so that neighbouring areas never
        // overlap under the pointer.
        var place = Terminal.Place(o, "Lever", Corner.Center, x, LEVERS_Y, STEP - 4, 190);
        place.CatchesPointer = true;
        var lever = place.Object.Add<FlushPuzzleSwitch>();
        var seat = Apparatus.AddPart(machine, "LeverSeat", x, LEVERS_Y);
        // The seat is turned by 180 degrees, so its own forward points at the player, and -0.1
        // sets the lever a little behind the seat's front.
        lever._lever = seat.AddAt("Lever", new(0, 0, -0.1f));
        lever._lever.Add<Renderer>().Model = "LeverArm";
        lever._lamp = Apparatus.AddPart(machine, "LampAmber", x, LEVERS_Y + 74, 0.1f);
        var selector = Terminal.Add<Box>(place.Object, "Selector", Corner.Center, 0, 0, STEP - 8, 188);
        (selector.Color, selector.Enabled, lever._selector) = (Hue.Amber, false, selector);
        lever._labelValue = Terminal.Text(place.Object, "Value", "", Corner.Center, 0, -76, Hue.Paper);
        return lever;
    }
}
