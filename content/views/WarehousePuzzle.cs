/*
 * Builds a puzzle with a riddle, a knob in a ring of marks, and a row of slots. View makes the
 * machine and hands one knob and its slots to the view component. The array _marks ties the parts
 * together: AddKnob makes an icon for each mark in its order, and View makes as many slots as
 * there are marks.
 */
namespace Drossen.Content;

internal static class WarehousePuzzle
{
    /// <summary>
    /// The slots start at the riddle's left edge: six of 60 take 360, within its width of 400.
    /// </summary>
    private const float KNOB_X = 216, KNOB_Y = 12, RADIUS = 118, TEXT_X = -392, TEXT_WIDTH = 400, SLOT = 60, SLOTS_Y = -150;

    /// <summary>In the order of the ring.</summary>
    private static readonly string[] _marks = ["MarkMoon", "MarkKey", "MarkHand", "MarkDoor", "MarkEye", "MarkFlame"];

    [Template("UI/SpaceCenterWarehousePuzzleView")]
    private static void View(SceneObject o)
    {
        var view = Terminal.Overview<SpaceCenterWarehousePuzzleView>(o, () => GameData.Locale.warehousePuzzleTitle);
        var machine = Apparatus.Add(o);
        Apparatus.AddPart(machine, "KnobDesk", KNOB_X, KNOB_Y);
        view._knob = AddKnob(o, machine);
        view._riddle = Apparatus.AddNote(o, TEXT_X, 196, TEXT_WIDTH, Hue.Paper);
        view._riddle.LineSpacing = 1.25f;
        // The half step gives the middle of each slot, so the first stands at -362 and the last at
        // -62.
        for (int i = 0; i < _marks.Length; i++)
            view._slots.Add(AddSlot(o, machine, TEXT_X + SLOT * (i + 0.5f)));
    }

    private static SpaceCenterWarehousePuzzleKnob AddKnob(SceneObject o, SceneObject machine)
    {
        // The place has no size and marks the knob's middle; the pointer areas and the frame count
        // from it.
        var place = Terminal.Place(o, "Knob", Corner.Center, KNOB_X, KNOB_Y).Object;
        var knob = place.Add<SpaceCenterWarehousePuzzleKnob>();
        knob._radius = RADIUS;
        // The grip is a child of the seat, so it can turn while the seat stands still.
        knob._grip = Apparatus.AddPart(machine, "KnobSeat", KNOB_X, KNOB_Y, 0.2f).AddChild("Grip");
        knob._grip.Add<Renderer>().Model = "KnobGrip";
        var ring = Apparatus.AddPart(machine, "KnobRing", KNOB_X, KNOB_Y, 0.3f);
        // Replaces whatever angles AddPart gave, so the marks start from an unturned ring.
        ring.Transform.LocalAngles = default;
        foreach (string mark in _marks)
        {
            var area = Terminal.Place(place, mark, Corner.Center, 0, 0, 70, 70);
            // The areas all start at the knob's middle; nothing here spreads them over the ring,
            // for which the knob holds the radius.
            area.CatchesPointer = true;
            var icon = area.Object.Add<SpaceCenterWarehousePuzzleIcon>();
            (icon._renderer, icon._scale) = (AddMark(ring, mark), Apparatus.DOT);
            knob._icons.Add(icon);
        }
        // The frame stands straight above the middle at the ring's radius, and its 74 leaves 2
        // around an area of 70.
        Terminal.Add<Box>(place, "Chosen", Corner.Center, 0, RADIUS, 74, 74).Color = Hue.Amber;
        return knob;
    }

    private static Renderer AddMark(SceneObject parent, string mark)
    {
        var o = parent.AddChild("Mark");
        o.Transform.LocalAngles = new(0, 180, 0);
        var renderer = o.Add<Renderer>();
        renderer.Model = mark;
        return renderer;
    }

    private static SpaceCenterWarehousePuzzleSlot AddSlot(SceneObject o, SceneObject machine, float x)
    {
        // The square is 8 smaller than the step, which leaves a gap of 8 between neighbours.
        var square = Terminal.Add<Box>(o, "Slot", Corner.Center, x, SLOTS_Y, SLOT - 8, SLOT - 8);
        var slot = square.Object.Add<SpaceCenterWarehousePuzzleSlot>();
        var seat = Apparatus.AddPart(machine, "MarkSeat", x, SLOTS_Y);
        // The icon has a model from the start but its renderer is off, so a new slot looks empty.
        var icon = seat.AddAt("Icon", new(0, 0, 0.1f));
        icon.Transform.LocalScale = new(0.8f);
        (slot._square, slot._icon) = (square, icon.Add<Renderer>());
        (slot._icon.Model, slot._icon.Enabled) = (_marks[0], false);
        return slot;
    }
}
