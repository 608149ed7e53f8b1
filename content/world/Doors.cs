/*
 * Assembles doors and door frames out of child objects, colliders, sensors and sounds, and offers
 * them as templates. Register derives templates from model names at run time, while attributes
 * name the special ones. Ordinary, heavy and exit doors go through Add, which fills in the usual
 * values from the tables; callers overwrite some of them, so their changes must come after it.
 * Gates and remote doors are put together separately, without sensors. No leaf is moved here: the
 * builders hand parts and numbers to the door component.
 */
namespace Drossen.Content;

/// <summary>Doors where parts meet, and inside them: `d Objects/Misc/DoorHeavy autoInit=yes switchesListened=s`. Each is as wide as an opening.</summary>
internal static class Doors
{
    private const float WIDTH = Closings.WIDTH;

    /// <summary>
    /// Names the frame for a leaf whose frame model is called otherwise. A name not listed falls
    /// back to itself, so Steel stands in DoorFrameIndustrial and Caves in DoorFrameCaves.
    /// </summary>
    private static readonly Dictionary<string, string> _frames = new() { ["Steel"] = "Industrial" };

    /// <summary>All others slide, in 0.7 seconds.</summary>
    private static readonly Dictionary<string, (Door.Way Way, float Range, float Duration)> _ways = new()
    {
        ["Sewers"] = (Door.Way.SINK, 7, 1.1f),
        ["Caves"] = (Door.Way.SWING, WIDTH / 2, 0.8f),
        ["Woods"] = (Door.Way.SWING, WIDTH / 2, 0.7f),
        ["Offices"] = (Door.Way.SWING, WIDTH / 2, 0.9f),
        ["Reactor"] = (Door.Way.SLIDE, WIDTH / 2, 1.2f),
        ["Flesh"] = (Door.Way.SLIDE, WIDTH / 2 - 0.6f, 0.5f),
    };

    /// <summary>A model "DoorLeaf…" makes a door of that name, "DoorFrame…" a passage.</summary>
    internal static void Register()
    {
        // The prefixes are 8 and 9 letters long, so DoorLeafCaves becomes Objects/Misc/DoorCaves.
        // Heavy is left out because its path belongs to the template below, which needs another
        // door type and a bolt.
        foreach (string model in Models.Names)
            if (model.StartsWith("DoorLeaf") && model[8..] is var leaf && leaf != "Heavy")
                Templates.Register("Objects/Misc/Door" + leaf, o => Add<Door>(o, leaf));
            else if (model.StartsWith("DoorFrame") && model[9..] is var frame)
                Templates.Register("Objects/Misc/Passage" + frame, o => AddFrame(o, frame));
    }

    private static Renderer AddFrame(SceneObject o, string name)
    {
        var frame = o.AddChild("Frame").Add<Renderer>();
        frame.Model = "DoorFrame" + name;
        frame.Materials = [null, SharedMaterials.LampFreeMaterial];
        return frame;
    }

    [Template("Objects/Misc/DoorHeavy")]
    private static void Heavy(SceneObject o)
    {
        // Heavy is not in _ways, so Add gives it a slide of 0.7 seconds; the longer time has to be
        // set afterwards or it would be overwritten.
        var door = Add<DoorWithCylinder>(o, "Heavy");
        (door._openCloseDuration, door._shakeCamera) = (1.4f, true);
        var bolt = o.AddAt("Cylinder", new(0, 7.6f, 0));
        var look = bolt.Add<Renderer>();
        (look.Model, look.Materials) = ("DoorCylinder", [null, SharedMaterials.LampFreeMaterial]);
        // Add has already put the frame into _lamps, so the list now holds two renderers.
        door._lamps.Add(look);
        door._cylinder = bolt.Add<DoorCylinder>();
        door._cylinder._audioSource = bolt.Add<AudioSource>();
        door._cylinder._audioSource.Range = 100;
    }

    private static T Add<T>(SceneObject o, string name) where T : Door, new()
    {
        const float PLAYER_REACH = 18, ENEMY_REACH = 14;
        // Heavy asks for Environment/door-heavy. A kind without such a clip gets door-metal, so a
        // new leaf model works before it has a sound of its own.
        string leaf = "DoorLeaf" + name, sound = "Environment/door-" + name.ToLowerInvariant();
        var door = o.Add<T>();
        door._lamps.Add(AddFrame(o, _frames.GetValueOrDefault(name, name)));
        (door._way, door._openingRange, door._openCloseDuration) = _ways.GetValueOrDefault(name, (Door.Way.SLIDE, WIDTH / 2, 0.7f));
        (door._doorRight, door._doorLeft) = (AddLeaf(o, "DoorRight", 0, leaf, WIDTH / 2), AddLeaf(o, "DoorLeft", 180, leaf, WIDTH / 2));
        (door._sensorPlayer, door._sensorEnemies) = (AddSensor("SensorPlayer", PLAYER_REACH), AddSensor("SensorEnemies", ENEMY_REACH));
        (door._audioSource, door._audioClipName) = (o.Add<AudioSource>(), Resources.Clip("Audio/Sfx/" + sound) != null ? sound : "Environment/door-metal");
        door._audioSource.Range = 100;
        door._obstacle = o.Add<Obstacle>();
        door._obstacle.Enabled = false;
        return door;

        DoorSensor AddSensor(string name, float reach)
        {
            var sensor = o.AddChild(name);
            sensor.Layer = Layers.IgnoreRaycast;
            // The player's sensor gets the larger reach, 18 against 14 for enemies. AddBox has to
            // come before Get, which fetches the collider it made.
            Closings.AddBox(sensor, WIDTH, reach);
            sensor.Get<BoxCollider>()!.IsTrigger = true;
            return sensor.Add<DoorSensor>();
        }
    }

    /// <summary>Such a door as those of the level, or an iron one.</summary>
    internal static Door AddExitDoor(SceneObject o, string like)
    {
        // DoorCaves becomes Caves. A name without a leaf model turns into Industrial, so that Add
        // does not ask for a model that is not there.
        string name = like.Replace("Door", "");
        var door = Add<Door>(o, Models.Names.Contains("DoorLeaf" + name) ? name : "Industrial");
        (door._autoInit, door._freeLamp) = (true, SharedMaterials.LampExitMaterial);
        // Only the way and the range change: Reactor still takes its 1.2 seconds, now to sink by
        // 7. Doors that swing keep what the table gave them.
        if (door._way == Door.Way.SLIDE)        // there is a wall on both sides
            (door._way, door._openingRange) = (Door.Way.SINK, 7);
        return door;
    }

    /// <summary>
    /// Both halves share one model: a yaw of 180 turns it, together with its box, to the other
    /// side.
    /// </summary>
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

    /// <summary>Of a boss room, in a passage five cells wide inside its part.</summary>
    [Template("Objects/Misc/BossDoor")]
    private static void BossDoor(SceneObject o) => AddGate(o.Add<BossRoomTriggeredDoor>());

    /// <summary>Two leaves, each nine units wide.</summary>
    internal static void AddGate(TriggeredDoor door)
    {
        const float LEAF = 9;
        var o = door.Object;
        (door._doorRight, door._doorLeft) = (AddLeaf(o, "DoorRight", 0, "BossDoorLeaf", LEAF), AddLeaf(o, "DoorLeft", 180, "BossDoorLeaf", LEAF));
        door._obstacle = o.Add<Obstacle>();
        door._obstacle.Enabled = false;
        var threshold = o.AddChild("Threshold");
        threshold.Layer = Layers.IgnoreRaycast;         // shots and looks go through
        // It is 18 wide, as much as both leaves together, and the door holds it in a field of its
        // own, apart from the boxes on the leaves.
        Closings.AddBox(threshold, 2 * LEAF, 1);
        door._threshold = threshold.Get<BoxCollider>()!;
    }

    /// <summary>Tells why it is shut, with `messageLocaleID=`; a script opens it.</summary>
    [Template("Objects/Misc/RemoteDoor")]
    private static void Remote(SceneObject o) => AddRemote(o, "Heavy");

    [Template("Objects/Misc/RemoteDoorOffices")]
    private static void RemoteOffices(SceneObject o) => AddRemote(o, "Offices");

    /// <summary>
    /// Unlike those of AddLeaf, these leaves get neither collider nor body. One Wall child closes
    /// the whole opening, and the door holds its box in _collider; the box on the object itself is
    /// a trigger and blocks nobody.
    /// </summary>
    private static void AddRemote(SceneObject o, string kind)
    {
        const float REACH = 4;
        o.Layer = Layers.Number("Interactables");
        Closings.AddBox(o, WIDTH, REACH);
        o.Get<BoxCollider>()!.IsTrigger = true;
        var door = o.Add<RemoteOpenDoor>();
        (door._messageLocaleID, door._openingRange) = (nameof(Locale.remoteDoorMessage), WIDTH / 2);
        o.AddChild("Frame").Add<Renderer>().Model = "DoorFrame" + kind;
        (door._doorRight, door._doorLeft) = (AddLook("DoorRight", 0), AddLook("DoorLeft", 180));
        var wall = o.AddChild("Wall");
        wall.Layer = Layers.Number("Environment");
        Closings.AddBox(wall, WIDTH, 1);
        door._collider = wall.Get<BoxCollider>()!;

        SceneObject AddLook(string name, float yaw)
        {
            var leaf = o.AddChild(name);
            leaf.Transform.LocalAngles = new(0, yaw, 0);
            leaf.Add<Renderer>().Model = "DoorLeaf" + kind;
            return leaf;
        }
    }
}
