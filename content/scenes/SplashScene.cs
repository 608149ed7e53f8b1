/*
 * Builds the opening screen: a dark cover, three pages of text in different dress, a key line, the
 * logo and the line beneath it. Notice, Machine and Letter each build their own surroundings but
 * return only the label that carries the text, and Build gathers these in _texts. The logo and the
 * last line are kept in fields of their own.
 */
namespace Drossen.Content;

internal static class SplashScene
{
    /// <summary>Large letters, which lie dot by dot on the screen's pixels.</summary>
    private const float LARGE = 24;

    [Scene("SplashScreen")]
    private static void Build()
    {
        var o = new SceneObject("SplashScreen");
        o.Add<Canvas>();
        Terminal.Glass(o);
        Terminal.Cover(o, Color.Parse("#030806"));
        var splash = o.Add<SplashScreen>();
        splash._audioSource = o.Add<AudioSource>();
        // All three labels are named "Text", so their position in this array is what tells them
        // apart. Keep the order.
        splash._texts = [Notice(o), Machine(o), Letter(o)];
        Terminal.KeyLine(o);
        splash._logo = Logo(o);
        splash._presents = Terminal.Text(o, "Presents", "", Corner.Center, 0, -90, Hue.Soft);
    }

    private static Label Notice(SceneObject o)
    {
        const float WIDTH = 720, HEIGHT = 376;
        // The panel is 80 wider and 52 higher than its text, which gives margins of 40 at the
        // sides and 26 above and below.
        var panel = Terminal.Panel(o, null, Corner.Center, 0, 12, WIDTH + 80, HEIGHT + 52);
        var text = Terminal.Page(panel.Object, "Text", Corner.Center, 0, 0, WIDTH, HEIGHT);
        (text.FontSize, text.Color, text.Heading, text.Align) = (LARGE, Hue.Paper, Hue.Amber, Corner.Left);
        return text;
    }

    /// <summary>It fills the screen, from edge to edge.</summary>
    private static Label Machine(SceneObject o)
    {
        var page = Terminal.Cover(o, Color.Clear).Object;
        // Stretched over the full width, -112 takes 56 off each side, to match the 56 at which the
        // text begins.
        var text = Terminal.Page(page, "Text", Corner.TopLeft, 56, -36, -112, 460);
        (text.FontSize, text.Color, text.Stretch) = (LARGE, Hue.Signal, Vector2.UnitX);
        return text;
    }

    /// <summary>On paper, with the date stamped on it.</summary>
    private static Label Letter(SceneObject o)
    {
        const float WIDTH = 656, HEIGHT = 448;
        var paper = Terminal.Add<LetterPaper>(o, "Letter", Corner.Center, 0, 18, WIDTH + 80, HEIGHT + 32);
        paper.Color = Color.Parse("#A8A28A");
        // The text is moved 6 to the right, so the paper's left margin is 46 and its right margin
        // 34.
        var text = Terminal.Page(paper.Object, "Text", Corner.Center, 6, 0, WIDTH, HEIGHT);
        (text.Color, text.Heading) = (LetterPaper.Ink, LetterPaper.RedInk);
        var stamp = Terminal.Add<Box>(paper.Object, "Stamp", Corner.TopRight, -34, -26, 96, 28);
        (stamp.Color, stamp.Border) = (LetterPaper.RedInk with { A = 0.7f }, 2);
        stamp.Transform.LocalAngles = new(0, 0, 7);
        // As a child of the stamp the date is tilted with it. It copies the stamp's colour, so the
        // alpha of 0.7 must have been set before this line.
        Terminal.Text(stamp.Object, "Date", "19.07.76", Corner.Center, 0, 0, stamp.Color);
        return text;
    }

    /// <summary>The game's name, as if burnt into the tube.</summary>
    private static Label Logo(SceneObject o)
    {
        var logo = Terminal.Text(o, "Logo", "DROSSEN", Corner.Center, 0, 20, Color.Parse("#F2F4E6"));
        logo.FontSize = 96;
        return logo;
    }
}
