namespace Drossen.Content;

/// The map view, and all that is seen on it alone.
internal static class MapTemplates
{
    private const float EYE_HEIGHT = 180, MARKER_HEIGHT = 12;
    private const string YOU = "#B8FF5A", TASK = "#FFB84D", STATION = "#59E8FF", DROPPED = "#E08CFF";

    private static int Layer => Layers.Number("InGameOverviews");

    [Template("UI/InGameMapViewer")]
    private static void InGameMapViewer(SceneObject o)
    {
        var viewer = o.Add<InGameMapViewer>();
        viewer._audioSource = o.Add<AudioSource>();
        var eye = o.AddAt("Camera", new(0, EYE_HEIGHT, 0));
        viewer._camera = eye.Add<Camera>();
        (viewer._camera.Order, viewer._camera.Layers) = (10, 1 << Layer | Layers.Mask("FloorRoof"));
        viewer._effects = Terminal.Glass(eye);
        viewer._playerMarker = o.AddAt("PlayerMarker", new(0, MARKER_HEIGHT, 0));
        AddMark(viewer._playerMarker, "#5F8A2C", 45, new(3, 3));
        viewer._playerMarkerLight = AddMark(viewer._playerMarker, YOU, 45, new(3, 3));
        viewer._playerMarkerLight.Transform.LocalPosition = new(0, 0.5f, 0);
        AddLabels(viewer, o.AddChild("Canvas"));
    }

    private static void AddLabels(InGameMapViewer viewer, SceneObject canvas)
    {
        canvas.Add<Canvas>().Order = 10;
        CoverEdge(canvas, Corner.Bottom, Desk.MARGIN + Desk.FOOT);
        foreach (var edge in new[] { Corner.Top, Corner.Left, Corner.Right })
            CoverEdge(canvas, edge, Desk.MARGIN);
        Terminal.Desk(canvas);
        viewer._levelInfoLabel = Terminal.Text(canvas, "LevelInfo", "", Corner.TopLeft, Terminal.LEFT, Terminal.TOP, Hue.Signal);
        viewer._levelInfoLabel.FontSize = 32;
        viewer._miscLabel = Terminal.Text(canvas, "Misc", "", Corner.BottomLeft, Terminal.LEFT, 56, Hue.Soft);
        Terminal.KeyLine(canvas);
        var hint = Terminal.Hints(canvas, $"[{Input.Label(Key.MouseRight)}] {GameData.locale.mapTooltipHint}", Corner.BottomRight, -28, 21);
        viewer._tooltipHint = hint.Object;
        Explain(canvas, 0, YOU, nameof(Locale.mapYou));
        Explain(canvas, 1, TASK, nameof(Locale.mapTask));
        Explain(canvas, 2, STATION, nameof(Locale.mapStation));
        Explain(canvas, 3, DROPPED, nameof(Locale.droppedItems));
        InPlay.Shade(canvas);
    }

    /// No room reaches over the frame.
    private static void CoverEdge(SceneObject canvas, Vector2 edge, float depth)
    {
        var cover = Terminal.Add<Image>(canvas, "Edge", edge, 0, 0, depth, depth);
        (cover.Stretch, cover.Color) = (edge.X == Corner.Center.X ? Vector2.UnitX : Vector2.UnitY, Color.Black);
    }

    private static void Explain(SceneObject canvas, int line, string color, string field)
    {
        float y = Terminal.TOP - line * 20;
        Terminal.Text(canvas, "Mark", "◆", Corner.TopRight, -28, y, Color.Parse(color));
        Terminal.Static(canvas, field, Corner.TopRight, -44, y);
    }

    [Template("UI/InGameMapViewer/InGameMapViewerTooltip")]
    private static void InGameMapViewerTooltip(SceneObject o)
    {
        const float LINE = 8;
        o.Layer = Layer;
        var tooltip = o.Add<InGameMapViewerTooltip>();
        tooltip._text = o.AddChild("Text").Add<WorldText>();
        (tooltip._text.Size, tooltip._text.Color) = (LINE, Color.Parse("#D8FFEC"));
        tooltip._bg = o.AddChild("Ground");
        tooltip._bg.Transform.LocalScale = new(1, LINE / 2 + 1, 1);
        Show(tooltip._bg, "#04120D");
        tooltip._boxCollider = o.Add<BoxCollider>();
        (tooltip._boxCollider.Size, tooltip._boxCollider.IsTrigger) = (new(1, LINE + 2, 1), true);
    }

    /// A bar across the opening.
    [Template("Objects/Misc/MapPassageSymbol")]
    private static void MapPassageSymbol(SceneObject o)
    {
        o.Layer = Layer;
        var symbol = o.Add<MapPassageSymbol>();
        symbol._symbol = AddMark(o, "#8FF0C4", 0, new(6, 1));
    }

    /// A square on its tip.
    [Template("Objects/Level/POISymbol")]
    private static void POISymbol(SceneObject o)
    {
        o.Layer = Layer;
        var symbol = o.Add<POISymbol>();
        symbol._symbol = AddDiamond(o, TASK, 3);
    }

    /// Written on the map alone: `text="A\n{Level8A}" size=9 color=#FF9484`
    [Template("Objects/Level/MapWords")]
    private static void MapWords(SceneObject o)
    {
        Dressing.Words(o);
        var words = o.Child("Text")!;
        words.Layer = Layer;
        words.Transform.LocalPosition = new(0, MARKER_HEIGHT, 0);
        (words.Get<WorldText>()!.Size, words.Get<WorldText>()!.IsPaint) = (9, false);
        o.Add<LevelNames>()._label = words.Get<WorldText>()!;
        o.Add<POISymbol>()._symbol = words;
    }

    internal static SceneObject AddStation(SceneObject station) => AddDiamond(station, STATION, 3);
    internal static SceneObject AddDropped(SceneObject box) => AddDiamond(box, DROPPED, 2);

    /// Above all that stands there.
    private static SceneObject AddDiamond(SceneObject o, string color, float size)
    {
        var mark = AddMark(o, color, 45, new(size));
        mark.Transform.LocalPosition = new(0, MARKER_HEIGHT, 0);
        return mark;
    }

    /// Lies flat, to be seen from above. Half its size is given.
    private static SceneObject AddMark(SceneObject parent, string color, float yaw, Vector2 size)
    {
        var mark = parent.AddChild("Symbol");
        mark.Layer = Layer;
        mark.Transform.LocalAngles = new(90, yaw, 0);
        mark.Transform.LocalScale = new(size, 1);
        Show(mark, color);
        return mark;
    }

    private static void Show(SceneObject o, string color)
    {
        var renderer = o.Add<Renderer>();
        (renderer.Mesh, renderer.Material, renderer.Cast) = (Marks.Quad, Materials.Flat("Map", color), false);
    }
}
