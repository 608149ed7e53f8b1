/*
 * Builds three console views that share one layout. Each template makes its own kind of view with
 * an empty title and passes it to Fill, which adds the sound source, the scrolling text with its
 * ruler, and a panel for pictures. The third then narrows the text to make room for a list of
 * ports, and so has to call Fill first.
 */
namespace Drossen.Content;

/// <summary>The screen of a terminal that is typed at, and the panel in which it shows pictures.</summary>
internal static class ConsolePage
{
    /// <summary>
    /// The views are made WIDTH + 2 * LEFT = 1360 wide, which leaves 40 pixels on either side of
    /// the text area.
    /// </summary>
    private const float WIDTH = 1280, HEIGHT = 640, LEFT = 40;

    [Template("UI/BotanicalLabConsoleView")]
    private static void BotanicalLab(SceneObject o) => Fill(Terminal.Overview<BotanicalLabConsoleView>(o, () => "", WIDTH + 2 * LEFT));

    [Template("UI/TransportCenterConsoleView")]
    private static void TransportCenter(SceneObject o) => Fill(Terminal.Overview<TransportCenterConsoleView>(o, () => "", WIDTH + 2 * LEFT));

    /// <summary>The known ports stand beside the text.</summary>
    [Template("UI/SSLWCenterAngledConsoleView")]
    private static void SSLWCenter(SceneObject o)
    {
        const float PORTS = 240;
        var view = Terminal.Overview<SSLWCenterAngledConsoleView>(o, () => "", WIDTH + 2 * LEFT);
        Fill(view);
        // Fill has made the text 1240 wide, so 1000 remain. Of the 240 gained the ports take 200,
        // and 40 keep the two apart. Only the width changes.
        view._text.Size -= new Vector2(PORTS, 0);
        view._portNumbers = Terminal.Page(o, "Ports", Corner.TopRight, -2 * LEFT, Terminal.TOP, PORTS - LEFT, 0);
        view._portNumbers.Color = Hue.Amber;
    }

    private static void Fill(ConsoleView view)
    {
        var o = view.Object;
        view._audioSource = o.Add<AudioSource>();
        view._scrollable = Terminal.Add<ScrollArea>(o, "Scrollable", Corner.TopLeft, LEFT, Terminal.TOP, WIDTH, HEIGHT);
        // The text is a child of the scroll area and moves with it. It is 40 pixels narrower than
        // the area.
        view._text = Terminal.Page(view._scrollable.Object, "Text", Corner.TopLeft, 0, 0, WIDTH - 40, 0);
        view._text.Color = Hue.Signal;
        (view._scrolltrack, view._ruler) = Terminal.Ruler(o, Corner.TopRight, -LEFT, Terminal.TOP, HEIGHT);
        // The panel hangs from the view and not from the scroll area, so a picture stays in place
        // while the text scrolls. It is 20 pixels larger than the image each way, a rim of 10.
        var panel = Terminal.Panel(o, null, Corner.Center, 0, 0, 660, 440);
        view._imageContainer = panel.Object;
        view._image = Terminal.Add<Image>(panel.Object, "Image", Corner.Center, 0, 0, 640, 420);
        view._imageDateTime = Terminal.Text(panel.Object, "DateTime", "", Corner.BottomRight, -20, 18, Hue.Amber);
        // The date lies over the picture, whose colours are not known here; the shadow keeps it
        // readable.
        view._imageDateTime.Shadow = Color.Black;
    }
}
