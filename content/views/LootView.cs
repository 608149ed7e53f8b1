/*
 * Builds the loot viewer and its rows. The thin line named Separation is the viewer's panel, and
 * the name, list and empty label all descend from it, so moving that line moves them together.
 */
namespace Drossen.Content;

internal static class LootView
{
    private const float WIDTH = 230, ROW = 18;

    [Template("UI/LootViewer")]
    private static void LootViewer(SceneObject o)
    {
        var viewer = o.Add<LootViewer>();
        viewer._canvas = InPlay.Canvas(o);
        viewer._line = Terminal.Add<Stroke>(o, "Line", Corner.Center, 0, 0);
        viewer._line.Color = Hue.Signal;
        var line = Terminal.Add<Image>(o, "Separation", Corner.Center, 0, 0, WIDTH, 1);
        (line.Pivot, line.Color) = (Corner.Left, Hue.Signal);
        viewer._panel = line;
        var contents = Terminal.Sized(line.Object, "Contents", Corner.TopLeft);
        viewer._lootableNameLabel = Terminal.Text(contents, "Name", "", Corner.TopLeft, 0, 20, Hue.Amber);
        // Begins one row high, the place of the empty label; alpha 0.7 lets the world show
        // through.
        var list = Terminal.Add<Image>(contents, "List", Corner.TopLeft, 0, -3, WIDTH, ROW);
        list.Color = Hue.Ground with { A = 0.7f };
        viewer._list = list;
        viewer._emptyLabel = Terminal.Static(list.Object, "lootViewerEmptyLabel", Corner.TopLeft, 8, -1);
        InPlay.Shade(o);
    }

    [Template("UI/LootViewerItem")]
    private static void Item(SceneObject o) => Rows.Fill<LootViewerItem>(o, WIDTH, ROW);
}
