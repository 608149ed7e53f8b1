namespace Drossen.Content;

/// What stands in the openings of parts: walls where they lead nowhere, doors where parts meet. All face out of the opening and stand behind its edge.
internal static class Closings
{
    private const float DEPTH = CellMap.SIZE, WIDTH = CellMap.SIZE * Room.OPENING, HEIGHT = 10;

    /// A wall for each style of level: "Objects/Misc/Wall" and its name.
    internal static void Register()
    {
        foreach (var field in typeof(LevelStyles).GetFields())
            if (field.GetValue(null) is LevelStyle style)
            {
                var mesh = new Lazy<Mesh>(() => WallMesh(style));
                Templates.Register("Objects/Misc/Wall" + field.Name, o =>
                {
                    o.Add<SimpleClosingElement>();
                    var wall = o.AddChild("Wall");
                    wall.Layer = Layers.Number("Environment");
                    wall.Transform.LocalPosition = new(0, 0.15f, -DEPTH / 2);        // over the ledges of the opening
                    wall.Add<Renderer>().Mesh = mesh.Value;
                    AddBox(wall, WIDTH, DEPTH);
                });
            }
    }

    /// One row of wall, seen from the row of floor before it.
    private static Mesh WallMesh(LevelStyle style)
    {
        var cells = new CellMap(Room.OPENING, 2) { OriginZ = 1 };
        for (int x = 0; x < Room.OPENING; x++)
            (cells[x, 0], cells[x, 1]) = (new(CellKind.Floor), new(CellKind.Wall));
        return LevelMesh.Walls(cells, style);
    }

    private static void AddBox(SceneObject o, float width, float depth, float x = 0)
    {
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(x, HEIGHT / 2, 0), new(width, HEIGHT, depth));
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
        element._spawnPoint = o.AddChild("SpawnPoint");
        element._spawnPoint.Transform.LocalPosition = new(0, 0, -3);
        var wall = o.AddChild("Wall");
        wall.Layer = Layers.Number("Environment");
        wall.Transform.LocalPosition = new(0, 0, -0.75f);
        wall.Add<Renderer>().Model = "BrokenWall";
        AddBox(wall, WIDTH, 1.5f);
    }

    [Template("Objects/Misc/DoorIndustrial")]
    private static void DoorIndustrial(SceneObject o) => AddDoor(o, "Industrial", "Environment/door-metal");

    [Template("Objects/Misc/DoorLaboratory")]
    private static void DoorLaboratory(SceneObject o) => AddDoor(o, "Lab", "Environment/door-slide");

    private static void AddDoor(SceneObject o, string look, string sound)
    {
        const float PLAYER_REACH = 18, ENEMY_REACH = 14;
        o.AddChild("Frame").Add<Renderer>().Model = "DoorFrame" + look;
        var door = o.Add<Door>();
        (door._openingRange, door._openCloseDuration) = (WIDTH / 2, 0.7f);
        (door._doorRight, door._doorLeft) = (AddLeaf(o, "DoorRight", 0, "DoorLeaf" + look, WIDTH / 2), AddLeaf(o, "DoorLeft", 180, "DoorLeaf" + look, WIDTH / 2));
        (door._sensorPlayer, door._sensorEnemies) = (AddSensor("SensorPlayer", PLAYER_REACH), AddSensor("SensorEnemies", ENEMY_REACH));
        (door._audioSource, door._audioClipName) = (o.Add<AudioSource>(), sound);
        door._audioSource.Range = 100;

        DoorSensor AddSensor(string name, float reach)
        {
            var sensor = o.AddChild(name);
            sensor.Layer = Layers.IgnoreRaycast;
            AddBox(sensor, WIDTH, reach);
            sensor.Get<BoxCollider>()!.IsTrigger = true;
            return sensor.Add<DoorSensor>();
        }
    }

    /// Of a boss room, in a passage five cells wide inside its part.
    [Template("Objects/Misc/BossDoor")]
    private static void BossDoor(SceneObject o)
    {
        const float LEAF = 9;
        var door = o.Add<BossRoomTriggeredDoor>();
        (door._doorRight, door._doorLeft) = (AddLeaf(o, "DoorRight", 0, "BossDoorLeaf", LEAF), AddLeaf(o, "DoorLeft", 180, "BossDoorLeaf", LEAF));
    }

    private static SceneObject AddLeaf(SceneObject door, string name, float yaw, string model, float width)
    {
        var leaf = door.AddChild(name);
        leaf.Layer = Layers.Number("Environment");
        leaf.Transform.LocalAngles = new(0, yaw, 0);
        leaf.Add<Renderer>().Model = model;
        leaf.Add<Body>().IsKinematic = true;        // so that the crowd finds its way through it
        AddBox(leaf, width, 1, width / 2);
        return leaf;
    }

    /// Doorways without a door.
    [Template("Objects/Misc/PassageIndustrial")]
    private static void PassageIndustrial(SceneObject o) => o.Add<Renderer>().Model = "DoorFrameIndustrial";

    [Template("Objects/Misc/PassageLaboratory")]
    private static void PassageLaboratory(SceneObject o) => o.Add<Renderer>().Model = "DoorFrameLab";

    /// Hides a secret part.
    [Template("Objects/Misc/DestructibleWall")]
    private static void DestructibleWall(SceneObject o)
    {
        o.Layer = Layers.Number("Destructible");
        o.Add<Renderer>().Model = "BrokenWall";
        AddBox(o, WIDTH, 2);
    }
}
