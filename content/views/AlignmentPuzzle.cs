/*
 * Builds the view of a puzzle with six faders, drawn as models of a machine under a canvas that
 * takes the pointer. View adds the machine, then a column for each entry of _links, and only then
 * ties the markers together. Every column has two halves that must agree: the canvas area with its
 * marks and marker, and the slot with its slider in the machine. Both are placed from the same x
 * and LINE, so the pointer meets the model it seems to touch.
 */
namespace Drossen.Content;

internal static class AlignmentPuzzle
{
    /// <summary>
    /// LINE is the height of the columns' middle and of the central line, so the mark of step 0
    /// lies on that line. READING is the height of the lamp and of the misalignment. MARKER is 30 /
    /// 128, so 128 of a marker's own units measure one step.
    /// </summary>
    private const float COLUMN = 86, STEP = 30, MARKER = STEP / 128, HEIGHT = STEP * 10, LINE = -22, READING = 174;

    /// <summary>Which marker each one moves, and how far for each of its own steps: two chains, to be found out.</summary>
    private static readonly (int Related, int Steps)[] _links = [(3, 1), (-1, 0), (5, -1), (1, -1), (2, 1), (-1, 0)];

    [Template("UI/AntennasAlignmentPuzzleView")]
    private static void View(SceneObject o)
    {
        var view = Terminal.Overview<AntennasAlignmentPuzzleView>(o, () => GameData.Locale.alignementPuzzleTitle);
        var machine = Apparatus.Add(o);
        Apparatus.AddPart(machine, "FaderDesk", 0, 0);
        for (int i = 0; i < _links.Length; i++)
            view._columns.Add(AddColumn(o, machine, i));
        // A second pass, since a link can point to a later column, as the first does to the
        // fourth. Entries with -1 are passed over: their markers end a chain and move no other.
        for (int i = 0; i < _links.Length; i++)
            if (_links[i] is (>= 0, _) link)
                (view._columns[i]._marker._relatedMarker, view._columns[i]._marker._relatedMarkerSteps) = (view._columns[link.Related]._marker, link.Steps);
        (view._lamp = Apparatus.AddPart(machine, "LampGreen", 170, READING, 0.2f)).Active = false;
        view._centralLine = Terminal.Add<Image>(o, "CentralLine", Corner.Center, 0, LINE, COLUMN * _links.Length, 2);
        // Caption and value meet near the middle: the caption ends 12 pixels left of it and the
        // value begins 12 pixels right, so neither shifts when the other's length changes.
        var caption = Terminal.Static(o, "alignementPuzzleDisalignement", Corner.Center, -12, READING);
        (caption.Pivot, caption.Align) = (Corner.Right, Corner.Right);
        view._misalignmentValue = Terminal.Text(o, "Misalignment", "", Corner.Center, 12, READING, Hue.Amber);
        (view._misalignmentValue.Pivot, view._misalignmentValue.Align, view._misalignmentValue.FontSize) = (Corner.Left, Corner.Left, 32);
    }

    private static AntennasAlignmentPuzzleColumn AddColumn(SceneObject o, SceneObject machine, int index)
    {
        // Six columns spread evenly about the middle, from -215 to 215. This x is used again for
        // the slot, which keeps area and model together.
        float x = (index - (_links.Length - 1) / 2f) * COLUMN;
        var area = Terminal.Place(o, "Column", Corner.Center, x, LINE, COLUMN, HEIGHT);
        area.CatchesPointer = true;
        var place = area.Object;
        var column = place.Add<AntennasAlignmentPuzzleColumn>();
        var focus = Terminal.Add<Box>(place, "Focus", Corner.Center, 0, 0, COLUMN - 6, HEIGHT + 6);
        (focus.Color, focus.Object.Active, column._focusSquare) = (Hue.Amber, false, focus.Object);
        // The marks stand 30 pixels left of the middle, beside the slot, and the one for step 0 is
        // twice as long as the others.
        for (int step = -4; step <= 4; step++)
            Terminal.Add<Image>(place, "Step", Corner.Center, -30, step * STEP, step == 0 ? 12 : 6, 1).Color = Hue.Soft;
        Terminal.Text(place, "Number", $"{index + 1}", Corner.Center, 0, -HEIGHT / 2 - 16, Hue.Paper);
        // The marker has no picture of its own; what is seen of it is the slider in the machine.
        var marker = Terminal.Place(place, "Marker", Corner.Center, 0, 0);
        marker.Transform.LocalScale = new(MARKER);
        column._marker = marker.Object.Add<AntennasAlignmentPuzzleMarker>();
        column._marker._slider = Apparatus.AddPart(machine, "FaderSlot", x, LINE).AddChild("Slider");
        column._marker._slider.Add<Renderer>().Model = "FaderCap";
        // The slider lives in the world and not on the canvas, so its step is turned from pixels
        // into world units. Without DOT it would not keep to the marks.
        column._marker._sliderStep = STEP * Apparatus.DOT;
        return column;
    }
}
