/*
 * Builds props on the scene object it is given, one method per template path. Most methods add
 * renderers, lights and colliders to the object or to children, then put those parts into the
 * fields of a behaviour component, which is left to run the prop. Parts come before the lines that
 * hand them over or look them up. The two grass templates share one helper, and the two materials
 * are shared by the props that use them.
 */
namespace Drossen.Content;

/// <summary>Decoration that moves only while it is visible.</summary>
internal static class Props
{
    /// <summary>
    /// One instance goes to each scrolling sign made here. A sign that should look different needs
    /// a material of its own.
    /// </summary>
    private static readonly Material _arrows = new() { Name = "Arrows", Picture = Resources.Picture("Signs/Arrows"), Glow = Color.Parse("#FFB84D") };
    private static readonly Material _ooze = new() { Name = "Ooze", Picture = Resources.Picture("Signs/Ooze"), Gloss = 0.95f };

    /// <summary>Leans out from a wall, to be read from above.</summary>
    [Template("Objects/Props/ScrollingSign")]
    private static void ScrollingSign(SceneObject o)
    {
        var frame = o.AddAt("Frame", new(0, 0, 1.8f));
        frame.Transform.LocalAngles = new(-55, 0, 0);
        frame.Add<Renderer>().Model = "ScrollingSignFrame";
        var sign = o.Add<ScrollingSign>();
        // The panel is a child of the frame and so takes on its lean of 55 degrees. The light
        // below hangs on the object itself, and its offset isn't tilted.
        sign._meshRenderer = frame.AddChild("Panel").Add<Renderer>();
        (sign._meshRenderer.Model, sign._meshRenderer.Material) = ("ScrollingSignPanel", _arrows);
        o.AddLight(new(0, 1, 3), "#FFB84D", 0.7f, 12);
    }

    /// <summary>A board on two posts. Its text is turned so that the player can read it, however its part is rotated. One looks through it while the player is behind it.</summary>
    [Template("Objects/Props/DepartureBoard")]
    private static void DepartureBoard(SceneObject o)
    {
        // Has to come first: the next line looks for the child "Text", and the `!` only quiets the
        // compiler if there is none.
        Dressing.Words(o);
        var words = o.Child("Text")!.Get<WorldText>()!;
        words.Transform.LocalPosition = new(0, 9.1f, 0);
        (words.Text, words.Size, words.Color, words.IsPaint) = ("DELAYED", 2.2f, Color.Parse("#FFB347"), false);
        var board = o.AddChild("Board");
        // Only the board makes the half turn. The words are on a child of their own beside it and
        // keep their direction.
        board.Transform.LocalAngles = new(0, 180, 0);
        board.Add<Renderer>().Model = "DepartureBoard";
        var hidden = o.AddAt("Hidden", new(0, 3, 3));
        // Has to run before the two lookups below, which expect a box and the zone on this same
        // object.
        Volumes.Add<IndoorExplorable>(hidden);
        hidden.Get<BoxCollider>()!.Size = new(16, 6, 14);
        var zone = hidden.Get<IndoorExplorable>()!;
        zone._roofMeshRenderer = board.Get<Renderer>()!;
        // The zone is given the board's renderer only, so the words are switched off and on by
        // hand. Another part that blocks the view would need the same pair of handlers.
        zone.OnEnter.Add(() => words.Enabled = false);
        zone.OnExit.Add(() => words.Enabled = true);
    }

    /// <summary>Runs down from a wall into a pool.</summary>
    [Template("Objects/Props/Ooze")]
    private static void Ooze(SceneObject o)
    {
        o.Add<Renderer>().Model = "OozePool";
        // The sheet is a child so that it can lean while the pool stays level. Only the sheet's
        // renderer goes to the component and gets the ooze material.
        var sheet = o.AddAt("Sheet", new(0, -0.1f, 2));
        sheet.Transform.LocalAngles = new(-22, 0, 0);
        var wall = o.Add<Wall>();
        wall._meshRenderer = sheet.Add<Renderer>();
        (wall._meshRenderer.Model, wall._meshRenderer.Material) = ("OozeSheet", _ooze);
    }

    /// <summary>Hangs on a wall, low enough to meet the player's eyes.</summary>
    [Template("Objects/Props/WallEye")]
    private static void WallEye(SceneObject o)
    {
        var socket = o.AddChild("Socket");
        socket.Add<Renderer>().Model = "WallEyeSocket";
        var eye = o.Add<WallEye>();
        // Sits on the socket, beside a renderer, because the object itself has none here.
        // TrainLight draws on its own object and has the trigger there.
        eye._visibleInvisibleTrigger = socket.Add<VisibleInvisibleTrigger>();
        eye._eyeballContainer = o.AddAt("Eyeball", new(0, 0.2f, 0.9f));
        eye._eyeballContainer.Add<Renderer>().Model = "WallEyeball";
        o.AddLight(new(0, 1, 3), "#FF7A3B", 0.5f, 9);
    }

    [Template("Objects/Props/Grass")]
    private static void Grass(SceneObject o) => AddGrass(o, "Grass");

    [Template("Objects/Props/GrassDry")]
    private static void GrassDry(SceneObject o) => AddGrass(o, "GrassDry");

    /// <summary>
    /// Both kinds of grass differ only in their model. A change to the blade or to `Cast` here
    /// affects both.
    /// </summary>
    private static void AddGrass(SceneObject o, string model)
    {
        var blade = o.Add<GrassBlade>();
        blade._renderer = o.Add<Renderer>();
        (blade._renderer.Model, blade._renderer.Cast) = (model, false);
    }

    [Template("Objects/Props/SciFiSphere")]
    private static void SciFiSphere(SceneObject o)
    {
        var body = o.Add<Renderer>();
        (body.Model, body.Shade) = ("SciFiSphere", 2.4f);
        var sphere = o.Add<SciFiSphere>();
        (sphere._emissiveAntennaOn, sphere._emissiveAntennaOff) = (o.AddChild("On"), o.AddChild("Off"));
        // Both tips are built and given a model, and nothing here hides either of them: that is
        // left to the component that holds them.
        sphere._emissiveAntennaOn.Add<Renderer>().Model = "SciFiSphereTipOn";
        sphere._emissiveAntennaOff.Add<Renderer>().Model = "SciFiSphereTipOff";
        o.Layer = Layers.Number("Environment");
        // Centre 2 and radius 2 make the ball reach from y=0 to y=4, so it rests on the object's
        // origin.
        var ball = o.Add<SphereCollider>();
        (ball.Center, ball.Radius) = (new(0, 2, 0), 2);
    }

    /// <summary>Over seats and platforms: `malfunctioning=yes` or `off=yes`.</summary>
    [Template("Objects/Props/TrainLight")]
    private static void TrainLight(SceneObject o)
    {
        var light = o.Add<TrainLight>();
        light._lamp = o.Add<Renderer>();
        light._lamp.Model = "LampWallCold";
        light._visibleInvisibleTrigger = o.Add<VisibleInvisibleTrigger>();
        light._light = o.AddLight(new(0, 0, 2.2f), "#BFE8FF", 1.1f, 17);
    }
}
