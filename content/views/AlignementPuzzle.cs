/*
 * Builds the view of a puzzle with six columns, each with a marker on a rail, and a line across
 * the middle. View first adds the columns through AddColumn, then ties the markers to each other
 * after _links, and last adds the line and the reading of the misalignment. The table's length
 * sets the number of columns, their places and the length of the line.
 */
namespace Drossen.Content;

internal static class AlignementPuzzle
{
    /// <summary>
    /// MARKER is 32 / 128 = 0.25, the scale of a marker: 128 of its own units measure one step of
    /// 32 pixels on the rail.
    /// </summary>
    private const float COLUMN = 86, STEP = 32, MARKER = STEP / 128, HEIGHT = STEP * 10;

    /// Which marker each one moves, and how far for each of its own steps: two chains, to be found out.
    private static readonly (int Related, int Steps)[] _links = [(3, 1), (-1, 0), (5, -1), (1, -1), (2, 1), (-1, 0)];

    [Template("UI/AntennasAlignementPuzzleView")]
    private static void View(SceneObject o)
    {
        var view = Terminal.Overview<AntennasAlignementPuzzleView>(o, () => GameData.locale.alignementPuzzleTitle);
        // All columns must exist before the links are set, because a link can point forward: the
        // first column refers to the fourth.
        for (int i = 0; i < _links.Length; i++)
            view._columns.Add(AddColumn(o, i));
        // The index -1 means that a marker moves no other. By the numbers on the screen the links
        // run 1 to 4 to 2, and 5 to 3 to 6; in both chains the first link has the same direction
        // and the second the opposite one.
        for (int i = 0; i < _links.Length; i++)
            if (_links[i] is (>= 0, _) link)
                (view._columns[i]._marker._relatedMarker, view._columns[i]._marker._relatedMarkerSteps) = (view._columns[link.Related]._marker, link.Steps);
        view._centralLine = Terminal.Add<Image>(o, "CentralLine", Corner.Center, 0, 0, COLUMN * _links.Length, 2);
        Terminal.Static(o, "alignementPuzzleDisalignement", Corner.Top, -120, -64);
        view._misalignementValue = Terminal.Text(o, "Misalignement", "", Corner.Top, 120, -64, Hue.Amber);
    }

    private static AntennasAlignementPuzzleColumn AddColumn(SceneObject o, int index)
    {
        // Centres the columns about the middle: with six of them the first stands at (0 - 2.5) *
        // 86 = -215 and the last at 215.
        var area = Terminal.Place(o, "Column", Corner.Center, (index - (_links.Length - 1) / 2f) * COLUMN, 0, COLUMN, HEIGHT);
        area.CatchesPointer = true;
        var place = area.Object;
        var column = place.Add<AntennasAlignementPuzzleColumn>();
        var focus = Terminal.Add<Image>(place, "Focus", Corner.Center, 0, 0, COLUMN - 8, HEIGHT);
        (focus.Color, focus.Object.Active, column._focusSquare) = (Hue.Focus, false, focus.Object);
        Terminal.Add<Image>(place, "Rail", Corner.Center, 0, 0, 2, HEIGHT - STEP).Color = Hue.Line;
        // Nine marks, from -128 to 128 pixels; the one at 0 lies on the central line.
        for (int step = -4; step <= 4; step++)
            Terminal.Add<Image>(place, "Step", Corner.Center, 0, step * STEP, 12, 1).Color = Hue.Soft;
        Terminal.Text(place, "Number", $"{index + 1}", Corner.Center, 0, -HEIGHT / 2 - 16, Hue.Soft);
        // The size is divided by the scale set below, so the marker still measures 46 by 14 on the
        // screen: 46 / 0.25 = 184, times 0.25.
        var marker = Terminal.Add<Image>(place, "Marker", Corner.Center, 0, 0, 46 / MARKER, 14 / MARKER);
        (marker.Color, marker.Transform.LocalScale) = (Hue.Signal, new(MARKER));
        column._marker = marker.Object.Add<AntennasAlignementPuzzleMarker>();
        return column;
    }
}
