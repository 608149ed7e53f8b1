/*
 * Fills the options page with heading, reminder, scroll area and a row per setting, the keyboard
 * and gamepad entries standing between the two groups from SettingsList. Rows are stacked by the
 * count of view._rows, so the order of the calls is the order on the screen. view._inGame has to
 * be set before Fill, which reads it for the background and for the second group.
 */
namespace Drossen.Content;

/// <summary>The settings as a list under their title.</summary>
internal static class OptionsPage
{
    private const float WIDTH = 640;

    internal static void Fill(Options view, float top)
    {
        float height = Terminal.RowsBelow(top - Terminal.HEAD, Options.HEIGHT);
        if (!view._inGame)
            Terminal.Ground(view.Object, top, WIDTH + 14, Terminal.HEAD + height);
        Terminal.Heading(view.Object, "optionsTitle", top);
        // As wide as the list and aligned right, so the text ends at the list's right edge.
        var reminder = Terminal.Static(view.Object, "optionsReminder", Corner.TopLeft, Terminal.LEFT, top - 6);
        (reminder.Size, reminder.Align) = (new(WIDTH, 0), Corner.TopRight);
        var area = Terminal.Add<ScrollArea>(view.Object, "List", Corner.TopLeft, Terminal.LEFT, top - Terminal.HEAD, WIDTH, height);
        view._scrollableList = area;
        (view._scrolltrack, view._ruler) = Terminal.Ruler(view.Object, Corner.TopLeft, Terminal.LEFT + WIDTH + 8, top - Terminal.HEAD, height);
        foreach (var setting in SettingsList.BeforeKeys())
            Add(setting);
        view._btnControlsKM = AddPlain("Keyboard");
        view._btnControlsJ = AddPlain("Gamepad");
        foreach (var setting in SettingsList.AfterKeys(view._inGame))
            Add(setting);

        void Add(Setting setting)
        {
            // The count is read before the row is added: the first row lies at 0, the third at -2
            // * Options.HEIGHT. Adding to _rows earlier would leave a gap at the top.
            var row = Row(area.Object, -view._rows.Count * Options.HEIGHT);
            row._setting = setting;
            if (setting.HasSample)
                row._sample = AddSample(view.Object);
            view._rows.Add(row);
        }

        MenuItem AddPlain(string name)
        {
            var row = Rows.Add(area.Object, name, -view._rows.Count * Options.HEIGHT, WIDTH, Options.HEIGHT);
            view._rows.Add(row);
            return row;
        }
    }

    /// <summary>Two lines as they are shown in play, as large as they will be there.</summary>
    private static SceneObject AddSample(SceneObject view)
    {
        var corner = Terminal.Sized(view, "Sample", Corner.BottomRight);
        Terminal.Text(corner, "Ammo", "6/48", Corner.BottomRight, -30, 74, Hue.Amber).FontSize = 24;
        Terminal.Static(corner, "gameUIWeaponsLabel", Corner.BottomRight, -30, 104, Hue.Paper);
        // Made hidden; the caller keeps it in the row's _sample, from where it can be shown.
        corner.Active = false;
        return corner;
    }

    private static OptionsEntry Row(SceneObject list, float y)
    {
        var label = Terminal.Row(list, "Row", "", 0, y, WIDTH, Options.HEIGHT);
        var value = Terminal.Value(label, "", 260);
        // Terminal.Row returns the label, while the entry belongs on the label's parent.
        // Terminal.Value must have made children named BtnLeft and BtnRight, or the lookups below
        // fail on null.
        var entry = label.Object.Parent!.Add<OptionsEntry>();
        entry._text = label;
        entry._valueLabel = value;
        entry._btnLeft = value.Object.Child("BtnLeft")!.Get<Element>()!;
        entry._btnRight = value.Object.Child("BtnRight")!.Get<Element>()!;
        entry._btnLeft.CatchesPointer = entry._btnRight.CatchesPointer = true;
        return entry;
    }
}
