/*
 * Lays out the two places where a daily challenge is shown: the view before it starts and the
 * screen that sums it up. FillView fits parts into a view that already exists, while Recap is a
 * scene of its own and builds its screen from nothing. Both fill the component's fields with empty
 * texts for it to write, and both lay the player's own days and the board in the same corner.
 */
namespace Drossen.Content;

internal static class DailyScenes
{
    /// <summary>
    /// The f matters: 16 / 9 in whole numbers would be 1 and make the picture a square.
    /// </summary>
    private const float LEFT = Terminal.LEFT, PICTURE_SHAPE = 16 / 9f;

    /// <summary>The room's picture with what waits there, the equipment beside it, and the board where there is one.</summary>
    internal static void FillView(DailyChallenge view, float top)
    {
        var o = view.Object;
        Terminal.Heading(o, "dailyChallengeTitle", top);
        // Positions go down as they fall, so this moves everything below the heading.
        top -= Terminal.HEAD + 4;
        // A width of 240 gives a height of 135, so the room's name starts 147 below top, the hint
        // 227 and the reward 263.
        float width = 240, height = width / PICTURE_SHAPE;
        view._roomPic = Terminal.Add<Image>(o, "Picture", Corner.TopLeft, LEFT, top, width, height);
        // A child stretched over the whole picture, so the frame follows when the picture's size
        // is changed.
        var edge = Terminal.Add<Box>(view._roomPic.Object, "Edge", Corner.Center, 0, 0);
        (edge.Stretch, edge.Color) = (Vector2.One, Hue.Line);
        view._roomName = Terminal.Text(o, "Room", "", Corner.TopLeft, LEFT, top - height - 12, Hue.Paper);
        (view._roomName.FontSize, view._roomName.Size, view._roomName.Wrap) = (32, new(width, 0), true);
        // The fixed step leaves room for a name that wraps; more lines than fit would run into
        // this hint.
        view._startDailyChallengeLabel = Terminal.Hints(o, "", Corner.TopLeft, LEFT, top - height - 92);
        view._startDailyChallengeLabel.Color = Hue.Amber;
        view._reward = Terminal.Text(o, "Reward", "", Corner.TopLeft, LEFT, top - height - 128, Hue.Soft);
        (view._reward.Size, view._reward.Wrap, view._reward.LineSpacing) = (new(width, 0), true, 1.15f);
        // Starts 24 to the right of the picture. It stretches with the window, and the negative
        // size takes off what lies on both sides: the left margin, picture and gap, then the gap,
        // board and right margin.
        view._info = Terminal.Text(o, "Equipment", "", Corner.TopLeft, LEFT + width + 24, top, Hue.Signal);
        (view._info.Heading, view._info.LineSpacing) = (Hue.Amber, 1.15f);
        (view._info.Wrap, view._info.IsTable, view._info.Stretch, view._info.Size) = (true, true, Vector2.UnitX, new(-(LEFT + width + 24 + Boards.DAILY_WIDTH + 24 + LEFT), 0));
        // Same corner and same top as the board in the next line, so only one of the two should be
        // seen at a time.
        view._ownDays = AddOwnDays(o, top);
        view._board = Boards.AddDaily(o, Corner.TopRight, -LEFT, top);
    }

    /// <summary>Where the board would be.</summary>
    private static Label AddOwnDays(SceneObject o, float top)
    {
        // Hung from the right edge but aligned to the left within the board's width, so its lines
        // begin where the board's would.
        var days = Terminal.Text(o, "Days", "", Corner.TopRight, -LEFT, top, Hue.Signal);
        (days.IsTable, days.Heading, days.Align, days.Size, days.LineSpacing) = (true, Hue.Amber, Corner.TopLeft, new(Boards.DAILY_WIDTH, 0), 1.4f);
        return days;
    }

    [Scene("DailyChallengeRecapScreen")]
    private static void Recap()
    {
        // Terminal.Screen makes the object that everything below is hung on. The title is passed
        // as a function, so it is read from the language when it is needed.
        var o = Terminal.Screen("DailyChallengeRecapScreen", () => GameData.Locale.dailyChallengeTitle, level: Scenery.FAINT);
        var screen = o.Add<DailyChallengeRecapScreen>();
        screen._audioSource = o.Add<AudioSource>();
        screen._roomName = Terminal.Text(o, "Room", "", Corner.TopLeft, LEFT, -80, Hue.Paper);
        screen._roomName.FontSize = 32;
        screen._text = Terminal.Text(o, "Report", "", Corner.TopLeft, LEFT, -136, Hue.Signal);
        (screen._text.IsTable, screen._text.Size, screen._text.LineSpacing) = (true, new(440, 0), 1.4f);
        screen._score = Terminal.Text(o, "Score", "", Corner.TopLeft, LEFT, -250, Hue.Amber);
        screen._score.FontSize = 32;
        // This text is fixed, by its key in the language data, so the component has only to show
        // or hide it.
        screen._newRecordLabel = Terminal.Static(o, "dailyChallengeNewRecord", Corner.TopLeft, LEFT, -294, Hue.Alarm);
        screen._holdToExit = Terminal.Hints(o, "", Corner.BottomLeft, 28, 21);
        screen._board = Boards.AddDaily(o, Corner.TopRight, -LEFT, -80);
        screen._ownDays = AddOwnDays(o, -80);
        // The view is the window of 340 by 220 in which the killer is shown; the component gets
        // the holder inside it to put the model into.
        screen._killerHolder = ListPages.AddHolder(Terminal.Add<ModelView>(o, "Killer", Corner.BottomLeft, LEFT + 230, 52, 340, 220));
        var keys = Terminal.Hints(o, "", Corner.BottomRight, -28, 21);
        keys.Object.Add<KeysHint>()._label = keys;
        // Set on this board alone; the one in FillView keeps what AddDaily gives it.
        screen._board._opensAtUser = true;
        var panel = Terminal.Panel(o, () => Panel.MARK, Corner.Center, 0, 0, 420, 110);
        // The panel's object is kept beside its message, so that question and frame appear and
        // vanish together.
        screen._exitConfirmPanel = panel.Object;
        screen._exitConfirmMessage = Terminal.Text(panel.Object, "Message", "", Corner.Center, 0, -12, Hue.Amber);
    }
}
