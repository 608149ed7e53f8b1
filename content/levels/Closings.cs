namespace Drossen.Content;

/// <summary>What stands in the openings of parts that lead nowhere, or to a secret. All face out of the opening and stand behind its edge, and wear what the walls of their part are made of.</summary>
internal static class Closings
{
    internal const float WIDTH = CellMap.SIZE * Room.OPENING;
    private const float DEPTH = CellMap.SIZE, HEIGHT = 10;

    private static readonly Dictionary<LevelStyle, (Mesh Wall, Material Material)> _own = [];

    /// <summary>By the names of the models: "Closing…", "Wave…" with "Wave…Burst", and "Cracked…".</summary>
    internal static void Register()
    {
        foreach (string model in Models.Names)
            if (model.StartsWith("Closing"))
                Templates.Register("Objects/Misc/" + model, o => AddClosing(o, model));
            else if (model.StartsWith("Wave") && Models.Names.Contains(model + "Burst"))
                Templates.Register("Objects/Misc/WallWave" + model[4..], o => AddWallWave(o, model));
            else if (model.StartsWith("Cracked"))
                Templates.Register("Objects/Misc/DestructibleWall" + model[7..], o => AddDestructibleWall(o, model));
    }

    [Template("Objects/Misc/Wall")]
    private static void Wall(SceneObject o) => AddWall<SimpleClosingElement>(o);

    /// <summary>A gun in it wakes when the player comes.</summary>
    [Template("Objects/Misc/TurretTrap")]
    private static void TurretTrap(SceneObject o) => Turrets.AddTrap(o, AddWall<MountedTurretTrapWall>(o));

    private static T AddWall<T>(SceneObject o) where T : AbstractClosingElement, new()
    {
        var element = o.Add<T>();
        var wall = o.AddChild("Wall");
        wall.Layer = Layers.Number("Environment");
        wall.Transform.LocalPosition = new(0, 0.15f, -DEPTH / 2);        // over the ledges of the opening
        wall.Add<Renderer>().Mesh = Own(o).Wall;
        AddBox(wall, WIDTH, DEPTH);
        return element;
    }

    private static (Mesh Wall, Material Material) Own(SceneObject o)
    {
        var style = o.Parent?.GetBelow<LevelShape>(inactive: true)?.Style ?? new();
        if (!_own.TryGetValue(style, out var own))
            _own[style] = own = (WallMesh(style), new() { Name = "OwnWall", Color = style.Walls[0].Color });
        return own;
    }

    /// <summary>One row of wall, seen from the row of floor before it.</summary>
    private static Mesh WallMesh(LevelStyle style)
    {
        // Walls that lean back leave more room between them at their top.
        int width = style.IsSoft ? Room.OPENING + 2 : Room.OPENING;
        var cells = new CellMap(width, 2) { OriginZ = 1 };
        for (int x = 0; x < width; x++)
            (cells[x, 0], cells[x, 1]) = (new(CellKind.Floor), new(CellKind.Wall));
        // Thin outer walls would leave the floor of the opening to be seen behind it.
        return LevelMesh.Walls(cells, style.Outside is { } outside ? style with { Outside = outside with { WallDepth = DEPTH } } : style, standsInOpening: true);
    }

    /// <summary>A wall, and what stands before it.</summary>
    private static void AddClosing(SceneObject o, string model)
    {
        const float HIGH = 3, FAR = 1.4f;       // no farther: what stands a cell away would leave a gap that the player fits through and walkers do not
        AddWall<SimpleClosingElement>(o);
        var heap = AddLook(o, model, new(0, 0, -DEPTH));
        heap.Layer = Layers.Number("Environment");
        float depth = Math.Clamp(-Models.Get(model).Bounds.Min.Z, 0.4f, FAR);
        var box = heap.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, HIGH / 2, -depth / 2), new(WIDTH - 1, HIGH, depth));
    }

    /// <summary>Slot 1 is made of the room's own walls.</summary>
    private static SceneObject AddLook(SceneObject o, string model, Vector3 place)
    {
        var look = o.AddAt(model, place);
        var renderer = look.Add<Renderer>();
        (renderer.Model, renderer.Materials) = (model, [null, Own(o).Material]);
        return look;
    }

    internal static void AddBox(SceneObject o, float width, float depth, float x = 0)
    {
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(x, HEIGHT / 2, 0), new(width, HEIGHT, depth));
    }

    /// <summary>Broken open from behind: enemies come through when the player passes.</summary>
    private static void AddWallWave(SceneObject o, string model)
    {
        const float REACH = 12, THICK = 1.5f;
        var element = o.Add<WallWaveElement>();
        element._showMapPassageSymbol = true;
        var sight = o.Add<BoxCollider>();
        (sight.Center, sight.Size, sight.IsTrigger) = (new(0, 3, -DEPTH - REACH / 2), new(WIDTH + 4, 6, REACH), true);
        element._spawnPoint = o.AddAt("SpawnPoint", new(0, 0, -3));
        var wall = o.AddAt("Wall", new(0, 0, -THICK / 2));
        wall.Layer = Layers.Number("Environment");
        AddBox(wall, WIDTH, THICK);
        (element._whole, element._burst) = (AddLook(o, model, wall.Transform.LocalPosition), AddLook(o, model + "Burst", wall.Transform.LocalPosition));
        element._burst.Active = false;
    }

    /// <summary>Hides a secret part.</summary>
    private static void AddDestructibleWall(SceneObject o, string model)
    {
        o.Layer = Layers.Number("Destructible");
        o.Add<DestructibleWall>()._life = 100;
        AddLook(o, model, default);
        AddBox(o, WIDTH, 2);
    }
}
