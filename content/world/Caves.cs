/*
 * Builds the drilling machine, its switch, the barricade that it may break, and two trigger
 * volumes for the level. Each template fills an object that it is given and sets the fields that
 * the game components need. The barricade is the most involved: it keeps apart the block that
 * closes the way and the boxes at the sides.
 */
namespace Drossen.Content;

/// <summary>What only the caves have.</summary>
internal static class Caves
{
    private const float WIDTH = 12, HEIGHT = 7;

    [Template("Objects/Misc/DrillingMachineSwitch")]
    private static void DrillingMachineSwitch(SceneObject o)
    {
        Switches.Add<DrillingMachineSwitch>(o, "SwitchKey", new(0.3f, 2.85f, 0.05f));
        // Switches.Add has to come first, since it puts the component there that is fetched here.
        o.Get<DrillingMachineSwitch>()!._keyItemId = "caveEngineerKeycard";
    }

    /// <summary>`range=36` is how far it drives.</summary>
    [Template("Objects/Misc/MovingDrillingMachine")]
    private static void MovingDrillingMachine(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        // With its middle at z 1 and a length of 12, the box reaches from -5 to 7, where the light
        // sits.
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 3, 1), new(6, 6, 12));
        // Kinematic, so the machine is moved by code and not pushed by collisions.
        o.Add<Body>().IsKinematic = true;
        o.Add<Obstacle>();
        o.Add<Renderer>().Model = "DrillingMachine";
        o.Add<MovingDrillingMachine>();
        o.AddLight(new(0, 5, 7), "#FFD080", 1.6f, 26);
    }

    /// <summary>Across a way of three cells. `drillingMachineCollider=` names the machine that may break it.</summary>
    [Template("Objects/Misc/IronBarricade")]
    private static void IronBarricade(SceneObject o)
    {
        // The root only carries the trigger, 2 deep across the whole way; what really blocks are
        // the child boxes, which AddBox puts on the Environment layer.
        o.Layer = Layers.IgnoreRaycast;
        var barricade = o.Add<IronBarricade>();
        var reach = o.Add<BoxCollider>();
        (reach.Center, reach.Size, reach.IsTrigger) = (new(0, HEIGHT / 2, 0), new(WIDTH, HEIGHT, 2), true);
        var body = o.AddChild("Body");
        body.Add<Renderer>().Model = "IronBarricade";
        (barricade._animator = body.Add<Animator>()).Controller = "IronBarricade";
        barricade._block = AddBox("Block", 0, WIDTH);
        // The side boxes cover 4.5 to 5.9 on either side, so with the block gone a gap of 9 stays
        // open between them.
        barricade._staticColliders = o.AddChild("Aside");
        // AddBox places the box under the root; keepWorld holds it there when its parent changes.
        AddBox("Left", -5.2f, 1.4f).SetParent(barricade._staticColliders, keepWorld: true);
        AddBox("Right", 5.2f, 1.4f).SetParent(barricade._staticColliders, keepWorld: true);
        barricade._smokePS = o.AddChild("Smoke").AddEffect("caves/breach");

        SceneObject AddBox(string name, float x, float width)
        {
            var block = o.AddAt(name, new(x, 0, 0));
            block.Layer = Layers.Number("Environment");
            Closings.AddBox(block, width, 1.6f);
            block.Add<Obstacle>();
            return block;
        }
    }

    [Template("Objects/Level/BarricadeEntrance")]
    private static void BarricadeEntrance(SceneObject o) => Volumes.Add<Level8ABarricadeRoomEntrance>(o);

    [Template("Objects/Level/ShaftTrigger")]
    private static void ShaftTrigger(SceneObject o) => Volumes.Add<Level8AEndPartObjectiveCollider>(o);
}
