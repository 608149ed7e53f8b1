namespace Drossen.Content;

/// The inventory and the shop: a list, what it is about, and the words for it. Their numbers were made for a canvas 1280 wide.
internal static class ListViews
{
    private const float LEFT = 40, WIDTH = 700, ROW = 26;

    [Template("UI/Inventory")]
    private static void Inventory(SceneObject o)
    {
        var view = Build<Inventory, InventoryItem>(o);
        ((Panel)view._frame)._titleField = "inventory";
        view._slots = Terminal.Text(o, "Slots", "", Corner.TopRight, -44, -26, Hue.Soft);
        view._life = Terminal.Text(o, "Life", "", Corner.TopRight, -44, -64);
        view._armor = Terminal.Text(o, "Armor", "", Corner.TopRight, -190, -64, Hue.Soft);
        var models = Terminal.Add<ModelView>(o, "Models", Corner.Top, 0, -28, 1280, 720);
        view._itemModelHolder = models.Object.AddChild("Holder");
        Lamp(new(8, 30, 28), Color.Parse("#FFE6C4"), 110);
        Lamp(new(52, 18, 60), Color.Parse("#59E8FF"), 40);
        view._feedbackImage = Terminal.Cover(o, Color.Clear);

        void Lamp(Vector3 place, Color color, float intensity)
        {
            var lamp = models.Object.AddChild("Lamp").Add<Light>();
            lamp.Transform.LocalPosition = place;
            (lamp.Color, lamp.Intensity, lamp.Range) = (color, intensity, 80);
        }
    }

    [Template("UI/UpgradesView")]
    private static void Upgrades(SceneObject o)
    {
        var view = Build<UpgradesView, UpgradesItem>(o);
        view._cash = Terminal.Text(o, "Cash", "", Corner.TopRight, -44, -64, Hue.Amber);
        view._cash.FontSize = 32;
        view._outOfStock = Terminal.Static(o, "upgradesViewOutOfStock", Corner.TopLeft, LEFT + 8, -72, Hue.Soft);
        view._transactionErrorMessageLabel = Terminal.Text(o, "Error", "", Corner.TopRight, -44, -108, Hue.Alarm);
        Portrait.Add(view._frame.Object, Corner.BottomRight, -60, 2, 300, 176);
        view._audioSource = o.Add<AudioSource>();
        view._loopAudioSource = o.AddChild("Loop").Add<AudioSource>();
    }

    private static TView Build<TView, TRow>(SceneObject o) where TView : ListOverview<TRow>, new() where TRow : MenuItem
    {
        var view = Terminal.Overview<TView>(o);
        view._canvas = o.Get<Canvas>()!;
        view._canvas.ReferenceWidth = 1280;
        view._frame = Terminal.Panel(o, "NUVO", Corner.Top, 0, -24, 1232, 382);
        view._scrollableList = Terminal.Add<ScrollArea>(o, "List", Corner.TopLeft, LEFT, -66, WIDTH, 320);
        (view._scrolltrack, view._ruler) = Terminal.Ruler(o, Corner.TopLeft, LEFT + WIDTH + 8, -66, 320);
        view._description = Terminal.Page(o, "Description", Corner.TopLeft, 30, -487, 1220, 180);
        return view;
    }

    [Template("UI/InventoryItem")]
    private static void InventoryRow(SceneObject o) => Rows.Fill<InventoryItem>(o, WIDTH, ROW);

    [Template("UI/UpgradesItem")]
    private static void UpgradesRow(SceneObject o)
    {
        var row = Rows.Fill<UpgradesItem>(o, WIDTH, ROW);
        row._priceLabel = Terminal.Text(o, "Price", "", Corner.Right, -10, 0);
    }
}
