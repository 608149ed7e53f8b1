namespace Drossen.Content;

/// Rows that the menus move over.
internal static class Rows
{
    internal const float HEIGHT = 22;

    internal static MenuItem Add(SceneObject parent, string name, float y = 0, float width = 360)
    {
        var label = Terminal.Row(parent, name, "", 0, y, width, HEIGHT);
        var item = label.Object.Parent!.Add<MenuItem>();
        item._text = label;
        return item;
    }
}
