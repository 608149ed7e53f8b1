/*
 * Lays out the list of the player's keys, with its reset row and the panel for a question, in a
 * view made elsewhere. Fill stores the container and the distance between columns in the view,
 * which needs both to place its entries; each entry comes from the template below and has the same
 * width.
 */
namespace Drossen.Content;

/// <summary>The player's keys in two columns.</summary>
internal static class ControlsPage
{
    private const float WIDTH = 376, GAP = 16;

    internal static void Fill(ControlsMapping view, string heading, float top)
    {
        // The view's _inGame must be set before Fill is called. The ground is 2 * 376 + 16 = 768
        // wide and holds a heading and eleven rows; longer columns would run out below it.
        if (!view._inGame)
            Terminal.Ground(view.Object, top, 2 * WIDTH + GAP, Terminal.HEAD + 11 * Rows.HEIGHT);
        Terminal.Heading(view.Object, heading, top);
        view._entriesContainer = Rows.List(view.Object, Terminal.LEFT, top - Terminal.HEAD);
        // Measured from the left edge of one column to that of the next: 376 + 16 = 392.
        view._columnDistance = WIDTH + GAP;
        view._btnReset = Rows.Add(view._entriesContainer, "Reset", width: WIDTH);
        var message = Terminal.Panel(view.Object, null, Corner.BottomLeft, Terminal.LEFT, 58, WIDTH, 60);
        view._message = Terminal.Text(message.Object, "Question", "", Corner.Center, 0, 0, Hue.Amber);
        view._messageObject = message.Object;
    }

    [Template("UI/ControlsMappingEntry")]
    private static void Entry(SceneObject o)
    {
        var entry = Rows.Fill<ControlsMappingEntry>(o, WIDTH, Rows.HEIGHT);
        entry._valueLabel = Terminal.Text(o, "Value", "", Corner.Right, -10, 0);
    }
}
