namespace Drossen.Content;

/// Doors where parts meet, and inside them: `d Objects/Misc/DoorHeavy autoInit=yes switchesListened=s`. Each is as wide as an opening.
internal static class Doors
{
    private const float WIDTH = Closings.WIDTH;

    [Template("Objects/Misc/DoorIndustrial")]
    private static void Industrial(SceneObject o) => Add<Door>(o, "Industrial", "DoorLeafIndustrial", "Environment/door-metal");

    [Template("Objects/Misc/DoorSteel")]
    private static void Steel(SceneObject o) => Add<Door>(o, "Industrial", "DoorLeafSteel", "Environment/door-slide");

    [Template("Objects/Misc/DoorLaboratory")]
    private static void Laboratory(SceneObject o) => Add<Door>(o, "Lab", "DoorLeafLab", "Environment/door-glass");

    [Template("Objects/Misc/DoorWood")]
    private static void Wood(SceneObject o) => Add<Door>(o, "Wood", "DoorLeafWood", "Environment/door-wood");

    [Template("Objects/Misc/DoorBars")]
    private static void Bars(SceneObject o) => Add<Door>(o, "Bars", "GateLeaf", "Environment/door-metal");

    [Template("Objects/Misc/DoorHeavy")]
    private static void Heavy(SceneObject o)
    {
        var door = Add<DoorWithCylinder>(o, "Heavy", "DoorLeafHeavy", "Environment/big-door-open-close");
        (door._openCloseDuration, door._shakeCamera) = (1.4f, true);
        var bolt = o.AddAt("Cylinder", new(0, 7.6f, 0));
        bolt.Add<Renderer>().Model = "DoorCylinder";
        door._cylinder = bolt.Add<DoorCylinder>();
        door._cylinder._audioSource = bolt.Add<AudioSource>();
        door._cylinder._audioSource.Range = 100;
    }

    private static T Add<T>(SceneObject o, string frame, string leaf, string sound) where T : Door, new()
    {
        const float PLAYER_REACH = 18, ENEMY_REACH = 14;
        o.AddChild("Frame").Add<Renderer>().Model = "DoorFrame" + frame;
        var door = o.Add<T>();
        (door._openingRange, door._openCloseDuration) = (WIDTH / 2, 0.7f);
        (door._doorRight, door._doorLeft) = (AddLeaf(o, "DoorRight", 0, leaf, WIDTH / 2), AddLeaf(o, "DoorLeft", 180, leaf, WIDTH / 2));
        (door._sensorPlayer, door._sensorEnemies) = (AddSensor("SensorPlayer", PLAYER_REACH), AddSensor("SensorEnemies", ENEMY_REACH));
        (door._audioSource, door._audioClipName) = (o.Add<AudioSource>(), sound);
        door._audioSource.Range = 100;
        door._obstacle = o.Add<Obstacle>();
        door._obstacle.Enabled = false;
        return door;

        DoorSensor AddSensor(string name, float reach)
        {
            var sensor = o.AddChild(name);
            sensor.Layer = Layers.IgnoreRaycast;
            Closings.AddBox(sensor, WIDTH, reach);
            sensor.Get<BoxCollider>()!.IsTrigger = true;
            return sensor.Add<DoorSensor>();
        }
    }

    private static SceneObject AddLeaf(SceneObject door, string name, float yaw, string model, float width)
    {
        var leaf = door.AddChild(name);
        leaf.Layer = Layers.Number("Environment");
        leaf.Transform.LocalAngles = new(0, yaw, 0);
        leaf.Add<Renderer>().Model = model;
        leaf.Add<Body>().IsKinematic = true;        // so that the crowd finds its way through it
        Closings.AddBox(leaf, width, 1, width / 2);
        return leaf;
    }

    /// Of a boss room, in a passage five cells wide inside its part.
    [Template("Objects/Misc/BossDoor")]
    private static void BossDoor(SceneObject o)
    {
        const float LEAF = 9;
        var door = o.Add<BossRoomTriggeredDoor>();
        (door._doorRight, door._doorLeft) = (AddLeaf(o, "DoorRight", 0, "BossDoorLeaf", LEAF), AddLeaf(o, "DoorLeft", 180, "BossDoorLeaf", LEAF));
    }

    /// Tells why it is shut, with `messageLocaleID=`; a script opens it.
    [Template("Objects/Misc/RemoteDoor")]
    private static void Remote(SceneObject o)
    {
        const float REACH = 4;
        o.Layer = Layers.Number("Interactables");
        Closings.AddBox(o, WIDTH, REACH);
        o.Get<BoxCollider>()!.IsTrigger = true;
        var door = o.Add<RemoteOpenDoor>();
        (door._messageLocaleID, door._openingRange) = ("remoteDoorMessage", WIDTH / 2);
        o.AddChild("Frame").Add<Renderer>().Model = "DoorFrameHeavy";
        (door._doorRight, door._doorLeft) = (AddLook("DoorRight", 0), AddLook("DoorLeft", 180));
        var wall = o.AddChild("Wall");
        wall.Layer = Layers.Number("Environment");
        Closings.AddBox(wall, WIDTH, 1);
        door._collider = wall.Get<BoxCollider>()!;

        SceneObject AddLook(string name, float yaw)
        {
            var leaf = o.AddChild(name);
            leaf.Transform.LocalAngles = new(0, yaw, 0);
            leaf.Add<Renderer>().Model = "DoorLeafHeavy";
            return leaf;
        }
    }

    /// Doorways without a door.
    [Template("Objects/Misc/PassageIndustrial")]
    private static void PassageIndustrial(SceneObject o) => o.Add<Renderer>().Model = "DoorFrameIndustrial";

    [Template("Objects/Misc/PassageLaboratory")]
    private static void PassageLaboratory(SceneObject o) => o.Add<Renderer>().Model = "DoorFrameLab";

    [Template("Objects/Misc/PassageWood")]
    private static void PassageWood(SceneObject o) => o.Add<Renderer>().Model = "DoorFrameWood";

    /// Two stones that somebody painted once.
    [Template("Objects/Misc/PassageWoods")]
    private static void PassageWoods(SceneObject o) => o.Add<Renderer>().Model = "WayStones";

    [Template("Objects/Misc/PassageCaves")]
    private static void PassageCaves(SceneObject o) => o.Add<Renderer>().Model = "PitProps";

    [Template("Objects/Misc/PassageRibs")]
    private static void PassageRibs(SceneObject o) => o.Add<Renderer>().Model = "Ribs";

    [Template("Objects/Misc/PassageHeavy")]
    private static void PassageHeavy(SceneObject o) => o.Add<Renderer>().Model = "DoorFrameHeavy";
}
