/*
 * Builds the map viewer with its camera, player marker, labels and legend, and the signs, tooltips
 * and words that appear on the map. The viewer's camera draws the layer that Layer looks up,
 * together with FloorRoof. The _signs table ties a kind of sign to its letter, colour and Locale
 * name: AddLabels walks it for the legend and AddSign looks it up for signs in the level, so that
 * both look alike. Flat marks come from AddMark, and Show gives them their coloured quad.
 */
namespace Drossen.Content;

/// <summary>The map view, and all that is seen on it alone.</summary>
internal static class MapTemplates
{
    private const float EYE_HEIGHT = 180, MARKER_HEIGHT = 4;
    private const string YOU = "#B8FF5A";

    /// <summary>In the order of the legend.</summary>
    private static readonly (MapSign.Kind Kind, char Sign, string Color, string Name)[] _signs =
    [
        (MapSign.Kind.TASK, '\uE004', "#FFB84D", nameof(Locale.mapTask)),
        (MapSign.Kind.EXIT, '\uE005', "#35FF9A", nameof(Locale.mapExit)),
        (MapSign.Kind.BODY, '\uE006', "#FF7A66", nameof(Locale.previousDeadPlayer)),
        (MapSign.Kind.LOCK, '\uE008', "#FFE38A", nameof(Locale.mapLock)),
        (MapSign.Kind.KEY, '\uE007', "#FFE38A", nameof(Locale.mapKey)),
        (MapSign.Kind.STATION, '\uE009', "#59E8FF", nameof(Locale.mapStation)),
        (MapSign.Kind.UNSEEN, '?', "#D8FFEC", nameof(Locale.mapUnseen)),
        (MapSign.Kind.DROPPED, '\uE00A', "#E08CFF", nameof(Locale.droppedItems)),
    ];

    /// <summary>
    /// A layer's number, not a mask: objects take it as it is, while the camera needs it shifted
    /// into a bit.
    /// </summary>
    private static int Layer => Layers.Number("InGameOverviews");

    [Template("UI/InGameMapViewer")]
    private static void InGameMapViewer(SceneObject o)
    {
        var viewer = o.Add<InGameMapViewer>();
        viewer._audioSource = o.Add<AudioSource>();
        // The eye hangs at 180, far above the markers at 4, so they lie between it and the floor.
        var eye = o.AddAt("Camera", new(0, EYE_HEIGHT, 0));
        viewer._camera = eye.Add<Camera>();
        (viewer._camera.Order, viewer._camera.Layers) = (10, 1 << Layer | Layers.Mask("FloorRoof"));
        viewer._effects = Terminal.Glass(eye);
        viewer._playerMarker = o.AddAt("PlayerMarker", new(0, MARKER_HEIGHT, 0));
        // Two marks of the same size lie on each other: a dark one, and a bright one raised by 0.5
        // that the viewer holds separately. The yaw of 45 stands the square on its corner, as a
        // diamond like the one in the legend.
        AddMark(viewer._playerMarker, "#5F8A2C", 45, new(3, 3));
        viewer._playerMarkerLight = AddMark(viewer._playerMarker, YOU, 45, new(3, 3));
        viewer._playerMarkerLight.Transform.LocalPosition = new(0, 0.5f, 0);
        AddLabels(viewer, o.AddChild("Canvas"));
    }

    private static void AddLabels(InGameMapViewer viewer, SceneObject canvas)
    {
        canvas.Add<Canvas>().Order = 10;
        // The foot takes a deeper cover than the other three edges, as it also has to hold the
        // strip of height Desk.FOOT.
        CoverEdge(canvas, Corner.Bottom, Desk.MARGIN + Desk.FOOT);
        foreach (var edge in new[] { Corner.Top, Corner.Left, Corner.Right })
            CoverEdge(canvas, edge, Desk.MARGIN);
        Terminal.Desk(canvas);
        viewer._levelInfoLabel = Terminal.Text(canvas, "LevelInfo", "", Corner.TopLeft, Terminal.LEFT, Terminal.TOP, Hue.Signal);
        viewer._levelInfoLabel.FontSize = 32;
        viewer._taskLabel = Terminal.Text(canvas, "Task", "", Corner.TopLeft, Terminal.LEFT, Terminal.TOP - 40, Hue.Soft);
        viewer._miscLabel = Terminal.Text(canvas, "Misc", "", Corner.BottomLeft, Terminal.LEFT, 56, Hue.Soft);
        viewer._texts = [viewer._levelInfoLabel, viewer._taskLabel, viewer._miscLabel];
        foreach (var text in viewer._texts)
            text.Ground = Hue.Ground;
        Terminal.KeyLine(canvas);
        var hint = Terminal.Hints(canvas, $"[{Input.Label(Key.MouseRight)}] {GameData.Locale.mapTooltipHint}", Corner.BottomRight, -28, 21);
        viewer._tooltipHint = hint.Object;
        const float RIM = Desk.MARGIN + 6;
        // Stretched over the canvas, so the negative sizes are what it loses. Height shrinks by
        // both rims, the head and the foot; the shift by half of foot minus head then leaves one
        // rim plus the foot below, and one rim plus the head above.
        viewer._picture = Terminal.Place(canvas, "Picture", Corner.Center, 0, (Desk.FOOT - Desk.HEAD) / 2, -2 * RIM, -2 * RIM - Desk.FOOT - Desk.HEAD);
        viewer._picture.Stretch = Vector2.One;
        viewer._legendPanel = Terminal.Panel(canvas, null, Corner.TopRight, -20, Terminal.TOP + 8, 0, 0);
        var legend = Terminal.Place(viewer._legendPanel.Object, "Legend", Corner.TopRight, -8, -8);
        // The player's own row is not added to viewer._legend, which holds only rows that have a
        // kind.
        Explain(legend.Object, '◆', YOU, nameof(Locale.mapYou));
        viewer._legendStep = 22;
        // Rows are added in the order of the table, each with its kind, so that the viewer can
        // tell them apart.
        foreach (var (kind, sign, color, name) in _signs)
            viewer._legend.Add((kind, Explain(legend.Object, sign, color, name)));
        InPlay.Shade(canvas);
    }

    /// <summary>No room reaches over the frame.</summary>
    private static void CoverEdge(SceneObject canvas, Vector2 edge, float depth)
    {
        // An edge centred in X is the top or bottom: it stretches across, and depth is its height.
        // Left and right stretch upward, and depth is their width.
        var cover = Terminal.Add<Image>(canvas, "Edge", edge, 0, 0, depth, depth);
        (cover.Stretch, cover.Color) = (edge.X == Corner.Center.X ? Vector2.UnitX : Vector2.UnitY, Color.Black);
    }

    /// <summary>
    /// The name hangs below the mark as its child, so moving the returned mark moves the whole row.
    /// What is passed as name is the Locale member's name, not the words shown.
    /// </summary>
    private static Element Explain(SceneObject legend, char sign, string color, string name)
    {
        var mark = Terminal.Text(legend, "Mark", sign.ToString(), Corner.TopRight, 0, 0, Color.Parse(color));
        Terminal.Static(mark.Object, name, Corner.TopRight, -22, 0);
        return mark;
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
        // A quad's scale is half its size, so 8 / 2 + 1 = 5 gives a ground 10 high. That matches
        // the collider's LINE + 2 and leaves 1 above and below the line.
        tooltip._bg.Transform.LocalScale = new(1, LINE / 2 + 1, 1);
        Show(tooltip._bg, "#04120D");
        tooltip._boxCollider = o.Add<BoxCollider>();
        (tooltip._boxCollider.Size, tooltip._boxCollider.IsTrigger) = (new(1, LINE + 2, 1), true);
    }

    /// <summary>A bar across the opening.</summary>
    [Template("Objects/Misc/MapPassageSymbol")]
    private static void MapPassageSymbol(SceneObject o)
    {
        o.Layer = Layer;
        var symbol = o.Add<MapPassageSymbol>();
        // Half sizes of 6 and 1 make a bar 12 long and 2 wide.
        symbol._symbol = AddMark(o, "#8FF0C4", 0, new(6, 1));
    }

    [Template("Objects/Level/POISymbol")]
    private static void POISymbol(SceneObject o) => o.Add<POISymbol>()._symbol = AddSign(o, MapSign.Kind.TASK);

    [Template("Objects/Level/ExitSymbol")]
    private static void ExitSymbol(SceneObject o)
    {
        // Uses the same script as POISymbol; the other sign and _showsWhenOpen are what set it
        // apart.
        var symbol = o.Add<POISymbol>();
        (symbol._symbol, symbol._showsWhenOpen) = (AddSign(o, MapSign.Kind.EXIT), true);
    }

    /// <summary>Where what one carries is needed.</summary>
    [Template("Objects/Level/PlaceSign")]
    private static void PlaceSign(SceneObject o) => AddSign(o, MapSign.Kind.TASK);

    /// <summary>A way on to where nobody has been.</summary>
    [Template("Objects/Level/UnseenSign")]
    private static void UnseenSign(SceneObject o) => AddSign(o, MapSign.Kind.UNSEEN);

    /// <summary>Where a key lies.</summary>
    [Template("Objects/Level/KeySign")]
    private static void KeySign(SceneObject o) => AddSign(o, MapSign.Kind.KEY);

    /// <summary>Written on the map alone: `text="A\n{Level8A}" size=9 color=#FF9484`</summary>
    [Template("Objects/Level/MapWords")]
    private static void MapWords(SceneObject o)
    {
        // Has to run first, as it makes the "Text" child that is fetched next. What it set for
        // words on a floor is then overridden: the height, the size of 3 and the paint.
        Dressing.Words(o);
        var words = o.Child("Text")!;
        words.Layer = Layer;
        words.Transform.LocalPosition = new(0, MARKER_HEIGHT, 0);
        (words.Get<WorldText>()!.Size, words.Get<WorldText>()!.IsPaint) = (9, false);
        o.Add<LevelNames>()._label = words.Get<WorldText>()!;
        o.Add<POISymbol>()._symbol = words;
    }

    /// <summary>
    /// The kind must have a row in _signs, or First throws. A new kind therefore needs its row
    /// before anything asks for its sign.
    /// </summary>
    internal static SceneObject AddSign(SceneObject o, MapSign.Kind kind)
    {
        const float SIZE = 9.6f;
        var look = _signs.First(sign => sign.Kind == kind);
        var sign = o.AddChild("Sign");
        sign.Layer = Layer;
        // Starts inactive and is handed to MapSign as _arrow, apart from the letter, which shows
        // at once.
        var arrow = sign.AddChild("Arrow");
        (arrow.Layer, arrow.Active) = (Layer, false);
        arrow.Transform.LocalScale = new(1.4f, 2, 1);        // with three equal sides it would point three ways
        var mark = sign.Add<MapSign>();
        (mark._kind, mark._arrow) = (kind, arrow);
        Write(sign, look.Sign);
        Write(arrow, '▲');
        return sign;

        // Letter and arrow share the colour of the kind's row and one size.
        void Write(SceneObject o, char letter)
        {
            var text = o.Add<WorldText>();
            (text.Text, text.Color, text.Size) = (letter.ToString(), Color.Parse(look.Color), SIZE);
        }
    }

    /// <summary>Lies flat, to be seen from above. Half its size is given.</summary>
    private static SceneObject AddMark(SceneObject parent, string color, float yaw, Vector2 size)
    {
        var mark = parent.AddChild("Symbol");
        mark.Layer = Layer;
        // The turn of 90 about X lays the quad down; yaw then turns it on the map.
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
