namespace Drossen.Content;

/// The settings as a list under their title.
internal static class OptionsPage
{
    private const float WIDTH = 640, HEIGHT = 300;

    internal static void Fill(Options view, float top)
    {
        Terminal.Heading(view.Object, "optionsTitle", top);
        var reminder = Terminal.Static(view.Object, "optionsReminder", Corner.TopLeft, Terminal.LEFT, top - 6);
        (reminder.Size, reminder.Align) = (new(WIDTH, 0), Corner.TopRight);
        var area = Terminal.Add<ScrollArea>(view.Object, "List", Corner.TopLeft, Terminal.LEFT, top - Terminal.HEAD, WIDTH, HEIGHT);
        view._scrollableList = area;
        (view._scrolltrack, view._ruler) = Terminal.Ruler(view.Object, Corner.TopLeft, Terminal.LEFT + WIDTH + 8, top - Terminal.HEAD, HEIGHT);
        foreach (var setting in SettingsList.BeforeKeys())
            Add(setting);
        view._btnControlsKM = AddPlain("Keyboard");
        view._btnControlsJ = AddPlain("Gamepad");
        foreach (var setting in SettingsList.AfterKeys(view._inGame))
            Add(setting);

        void Add(Setting setting)
        {
            var row = Row(area.Object, -view._rows.Count * Options.HEIGHT);
            row._setting = setting;
            view._rows.Add(row);
        }

        MenuItem AddPlain(string name)
        {
            var row = Rows.Add(area.Object, name, -view._rows.Count * Options.HEIGHT, WIDTH, Options.HEIGHT);
            view._rows.Add(row);
            return row;
        }
    }

    private static OptionsEntry Row(SceneObject list, float y)
    {
        var label = Terminal.Row(list, "Row", "", 0, y, WIDTH, Options.HEIGHT);
        var value = Terminal.Value(label, "", 260);
        var entry = label.Object.Parent!.Add<OptionsEntry>();
        entry._text = label;
        entry._valueLabel = value;
        entry._btnLeft = value.Object.Child("BtnLeft")!.Get<Element>()!;
        entry._btnRight = value.Object.Child("BtnRight")!.Get<Element>()!;
        entry._btnLeft.CatchesPointer = entry._btnRight.CatchesPointer = true;
        return entry;
    }
}
