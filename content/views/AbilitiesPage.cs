/*
 * Lays out the abilities view and the rows of its list. Fill puts the heading, the scrolling list
 * with its ruler, the cash and the description into an existing view and stores them in its
 * fields, but adds no rows. A row comes from the template below, which shares the list's width and
 * the row height of Abilities, so the two must change together.
 */
namespace Drossen.Content;

/// The abilities at the left, the cash and what the one in focus does at the right.
internal static class AbilitiesPage
{
    /// <summary>
    /// ROWS is how many rows the list shows at once, not how many there may be; the rest is reached
    /// by scrolling.
    /// </summary>
    private const float WIDTH = 376, ROWS = 13;

    internal static void Fill(Abilities view, float top, AudioSource voice, Action leave)
    {
        (view._audioSource, view._leave) = (voice, leave);
        Terminal.Heading(view.Object, "abilitiesTitle", top);
        // From here on top is the upper edge of the list; the cash adds the same amount again to
        // stand level with the heading.
        top -= Terminal.HEAD;
        float height = ROWS * Abilities.HEIGHT;
        view._scrollableList = Terminal.Add<ScrollArea>(view.Object, "List", Corner.TopLeft, Terminal.LEFT, top, WIDTH, height);
        (view._scrolltrack, view._ruler) = Terminal.Ruler(view.Object, Corner.TopLeft, Terminal.LEFT + WIDTH + 4, top, height);
        view._cash = Terminal.Text(view.Object, "Cash", "", Corner.TopRight, -Terminal.LEFT, top + Terminal.HEAD, Hue.Amber);
        view._cash.FontSize = 32;
        // The width is negative because the stretch set below adds half of the parent's width to
        // it: the text takes half the view, less the margin.
        view._description = Terminal.Page(view.Object, "Description", Corner.TopRight, -Terminal.LEFT, top - 14, -Terminal.LEFT, 200);
        (view._description.Stretch, view._description.Heading, view._description.Color, view._description.LineSpacing) = (new(0.5f, 0), Hue.Amber, Hue.Paper, 1.2f);
    }

    [Template("UI/AbilitiesItem")]
    private static void Row(SceneObject o)
    {
        var row = Rows.Fill<AbilitiesItem>(o, WIDTH, Abilities.HEIGHT);
        row._valueLabel = Terminal.Text(o, "Price", "", Corner.Right, -10, 0);
        // Padlock and censor bar are children of the row's text, so they move with it. Rows.Fill
        // must have run before, since _text is used here.
        var padlock = Terminal.Add<Image>(row._text.Object, "Padlock", Corner.Left, 0, 0);
        padlock.Picture = Resources.Picture("UI/Padlock");
        padlock.Fit();
        row._padlock = padlock;
        // The bar starts with no width, so nothing of it shows until it is given one.
        row._censorRect = Terminal.Add<Image>(row._text.Object, "Censor", Corner.Left, 0, 0, 0, 10);
        row._censorRect.Color = Hue.Line;
    }
}
