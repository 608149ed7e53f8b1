namespace Drossen.Content;

/// <summary>Rows that the menus move over.</summary>
internal static class Rows
{
    internal const float HEIGHT = 22;

    /// <summary>What rows are added to.</summary>
    internal static SceneObject List(SceneObject parent, float x, float y) => Terminal.Place(parent, "Rows", Corner.TopLeft, x, y, 360, 10).Object;

    internal static MenuItem Add(SceneObject parent, string name, float y = 0, float width = 360, float height = HEIGHT)
    {
        var label = Terminal.Row(parent, name, "", 0, y, width, height);
        var item = label.Object.Parent!.Add<MenuItem>();
        item._text = label;
        return item;
    }

    /// <summary>What a row costs, below the last one.</summary>
    internal static Label Note(SceneObject parent, float x, float y)
    {
        var note = Terminal.Page(parent, "Note", Corner.TopLeft, x + 8, y - 4, 352, 40);
        note.Color = Hue.Amber;
        return note;
    }

    /// <summary>A row that lists take from a pool.</summary>
    internal static T Fill<T>(SceneObject row, float width, float height) where T : MenuItem, new()
    {
        var label = Terminal.FillRow(row, width, height);
        var item = row.Add<T>();
        item._text = label;
        return item;
    }
}
