/*
 * Builds the inventory and upgrade screens and their row templates. Build makes what the two
 * share, namely the overview, rule, list, scroll track and description, and returns the typed
 * view; Inventory and Upgrades then hang their own labels, models and sounds on it. The row
 * templates use the list's WIDTH, so list and rows change together.
 */
namespace Drossen.Content;

/// <summary>The inventory and the shop: a list, what it is about, and the words for it. Their numbers were made for a canvas 1280 wide.</summary>
internal static class ListViews
{
    /// <summary>
    /// A HEIGHT of 320 shows eleven whole rows of 28 and part of a twelfth.
    /// </summary>
    private const float CANVAS = 1280, LEFT = 53, TOP = -66, WIDTH = 700, HEIGHT = 320, ROW = 28;

    [Template("UI/Inventory")]
    private static void Inventory(SceneObject o)
    {
        o.Add<Inventory>();
        var view = Build<InventoryView, InventoryItem, InventoryLootItemVO>(o, () => GameData.Locale.inventory);
        view._slots = Terminal.Text(o, "Slots", "", Corner.TopRight, -LEFT, TOP, Hue.Amber);
        view._life = Terminal.Text(o, "Life", "", Corner.TopRight, -LEFT - 250, TOP);
        view._armor = Terminal.Text(o, "Armor", "", Corner.TopRight, -LEFT - 110, TOP, Hue.Soft);
        var models = Terminal.Add<ModelView>(o, "Models", Corner.Top, 0, -28, CANVAS, 720);
        models.Blocks = 448;
        view._itemModelHolder = models.Object.AddChild("Holder");
        models.Object.AddLight(new(14, 26, 20), "#FFE6C4", 120, 90);
        models.Object.AddLight(new(52, 18, 60), "#59E8FF", 40, 80);
        // Starts fully clear, so nothing is seen until it is given a colour; added last to lie
        // over the models and texts.
        view._feedbackImage = Terminal.Cover(o, Color.Clear);
    }

    [Template("UI/UpgradesView")]
    private static void Upgrades(SceneObject o)
    {
        // Station is passed as a function, so the title can be asked for again in another
        // language. It keeps what follows the last ']': "[E] Workbench" would give "Workbench",
        // and a text without ']' stays whole but for trimming.
        var view = Build<UpgradesView, UpgradesItem, UpgradeVO>(o, Station);
        view._cash = Terminal.Text(o, "Cash", "", Corner.TopRight, -LEFT, TOP, Hue.Amber);
        view._cash.FontSize = 32;
        view._outOfStock = Terminal.Static(o, "upgradesViewOutOfStock", Corner.TopLeft, LEFT + 8, TOP - 6, Hue.Soft);
        view._transactionErrorMessageLabel = Terminal.Text(o, "Error", "", Corner.TopRight, -LEFT, TOP - 50, Hue.Alarm);
        Terminal.Static(o, "upgradesViewHint", Corner.BottomLeft, LEFT - 1, 74, Hue.Soft);
        Portrait.Add(view._rule.Object, Corner.BottomRight, 0, 14, 150, 150);
        view._audioSource = o.Add<AudioSource>();
        // A source of its own, so that a loop can run while _audioSource plays something else.
        view._loopAudioSource = o.AddChild("Loop").Add<AudioSource>();
    }

    /// <summary>The hint at a station names it after the key.</summary>
    private static string Station() => GameData.Locale.accessUpgradeStation.Split(']')[^1].Trim();

    private static TView Build<TView, TRow, TThing>(SceneObject o, Func<string> title) where TView : ListOverview<TRow, TThing>, new() where TRow : MenuItem where TThing : class
    {
        var view = Terminal.Overview<TView>(o, title, CANVAS);
        // Relies on Terminal.Overview having put a Canvas on o; otherwise the view would hold null
        // here.
        view._canvas = o.Get<Canvas>()!;
        view._rule = Terminal.Rule(o, Corner.Top, 0, TOP, CANVAS - 2 * LEFT);
        view._scrollableList = Terminal.Add<ScrollArea>(o, "List", Corner.TopLeft, LEFT, TOP, WIDTH, HEIGHT);
        (view._scrolltrack, view._ruler) = Terminal.Ruler(o, Corner.TopLeft, LEFT + WIDTH + 8, TOP, HEIGHT);
        const float Text = 30, Raised = 72;         // the description's own place was made for a frame that ended lower
        // Foot starts at 53 - 30 = 23 and the description 30 further in, which brings it back to
        // LEFT, in line with the list.
        var foot = Terminal.Place(o, "Foot", Corner.TopLeft, LEFT - Text, Raised);
        view._description = Terminal.Page(foot.Object, "Description", Corner.TopLeft, Text, 0, CANVAS - 2 * LEFT, 180);
        (view._description.Heading, view._description.Color, view._description.LineSpacing) = (Hue.Amber, Hue.Paper, 1.2f);
        return view;
    }

    [Template("UI/InventoryItem")]
    private static void InventoryRow(SceneObject o) => Rows.Fill<InventoryItem>(o, WIDTH, ROW);

    [Template("UI/UpgradesItem")]
    private static void UpgradesRow(SceneObject o)
    {
        var row = Rows.Fill<UpgradesItem>(o, WIDTH, ROW);
        row._valueLabel = Terminal.Text(o, "Price", "", Corner.Right, -10, 0);
    }
}
