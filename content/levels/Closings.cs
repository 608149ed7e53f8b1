namespace Drossen.Content;

/// What stands in the openings of parts that lead nowhere, or to a secret. All face out of the opening and stand behind its edge.
internal static class Closings
{
    internal const float WIDTH = CellMap.SIZE * Room.OPENING;
    private const float DEPTH = CellMap.SIZE, HEIGHT = 10;

    /// What may stand before a wall, and the model of it.
    private static readonly (string Name, string Model)[] _heaps = [("Shutter", "ClosingShutter"), ("Barricade", "ClosingBarricade"), ("Fallen", "ClosingFallen")];

    /// For each style of level: "Objects/Misc/Wall" and its name, and the same with what stands before it.
    internal static void Register()
    {
        foreach (var (look, style) in LevelStyles.All)
        {
            var mesh = new Lazy<Mesh>(() => WallMesh(style));
            Templates.Register("Objects/Misc/Wall" + look, o => AddWall<SimpleClosingElement>(o, mesh.Value));
            foreach (var (name, model) in _heaps)
                Templates.Register($"Objects/Misc/{name}{look}", o =>
                {
                    AddWall<SimpleClosingElement>(o, mesh.Value);
                    var heap = o.AddAt(model, new(0, 0, -DEPTH));
                    heap.Layer = Layers.Number("Environment");
                    heap.Add<Renderer>().Model = model;
                    var box = heap.Add<BoxCollider>();
                    (box.Center, box.Size) = (new(0, 1.5f, -1.2f), new(WIDTH - 1, 3, 2.4f));
                });
            Templates.Register("Objects/Misc/TurretTrap" + look, o => Turrets.AddTrap(o, AddWall<MountedTurretTrapWall>(o, mesh.Value)));
        }
    }

    private static T AddWall<T>(SceneObject o, Mesh mesh) where T : AbstractClosingElement, new()
    {
        var element = o.Add<T>();
        var wall = o.AddChild("Wall");
        wall.Layer = Layers.Number("Environment");
        wall.Transform.LocalPosition = new(0, 0.15f, -DEPTH / 2);        // over the ledges of the opening
        wall.Add<Renderer>().Mesh = mesh;
        AddBox(wall, WIDTH, DEPTH);
        return element;
    }

    /// One row of wall, seen from the row of floor before it.
    private static Mesh WallMesh(LevelStyle style)
    {
        // Walls that lean back leave more room between them at their top.
        int width = style.IsSoft ? Room.OPENING + 2 : Room.OPENING;
        var cells = new CellMap(width, 2) { OriginZ = 1 };
        for (int x = 0; x < width; x++)
            (cells[x, 0], cells[x, 1]) = (new(CellKind.Floor), new(CellKind.Wall));
        return LevelMesh.Walls(cells, style);
    }

    internal static void AddBox(SceneObject o, float width, float depth, float x = 0)
    {
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(x, HEIGHT / 2, 0), new(width, HEIGHT, depth));
    }

    /// A way that has grown over.
    [Template("Objects/Misc/ThicketWoods")]
    private static void ThicketWoods(SceneObject o)
    {
        o.Add<SimpleClosingElement>();
        o.Layer = Layers.Number("Environment");
        o.Add<Renderer>().Model = "Thicket";
        AddBox(o, WIDTH, DEPTH);
    }

    /// Broken open from behind: enemies come through when the player passes.
    [Template("Objects/Misc/WallWave")]
    private static void WallWave(SceneObject o)
    {
        const float REACH = 12;
        var element = o.Add<WallWaveElement>();
        element._showMapPassageSymbol = true;
        var sight = o.Add<BoxCollider>();
        (sight.Center, sight.Size, sight.IsTrigger) = (new(0, 3, -DEPTH - REACH / 2), new(WIDTH + 4, 6, REACH), true);
        element._spawnPoint = o.AddAt("SpawnPoint", new(0, 0, -3));
        var wall = o.AddChild("Wall");
        wall.Layer = Layers.Number("Environment");
        wall.Transform.LocalPosition = new(0, 0, -0.75f);
        wall.Add<Renderer>().Model = "Cracked";
        AddBox(wall, WIDTH, 1.5f);
    }

    /// Hides a secret part.
    [Template("Objects/Misc/DestructibleWall")]
    private static void DestructibleWall(SceneObject o)
    {
        o.Layer = Layers.Number("Destructible");
        o.Add<DestructibleWall>()._life = 100;
        o.Add<Renderer>().Model = "Cracked";
        AddBox(o, WIDTH, 2);
    }
}
