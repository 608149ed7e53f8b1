/*
 * Fills bare scene objects with what makes them loot crates, an objective switch or a wall exit:
 * script, models and a box collider, all on the Interactables layer. The crates share AddCrate and
 * differ in path, model name and, for the key item crate, a flag set on the crate it returns.
 */
namespace Drossen.Content;

/// What loot lies in, and the way out.
internal static class Containers
{
    [Template("Objects/Misc/LootCrate")]
    private static void LootCrate(SceneObject o) => AddCrate(o, "LootCrate");

    [Template("Objects/Misc/LootCrateMilitary")]
    private static void LootCrateMilitary(SceneObject o) => AddCrate(o, "LootCrateMilitary");

    /// Stands only where a key item is asked for.
    [Template("Objects/Misc/KeyItemCrate")]
    private static void KeyItemCrate(SceneObject o) => AddCrate(o, "LootCrate")._persistent = true;

    /// <summary>
    /// Returns the crate's script so that a caller can set more on it, as KeyItemCrate does. The
    /// box is 2 high with its centre at 1, so it spans 0 to 2 and stands on the object's origin.
    /// </summary>
    private static Crate AddCrate(SceneObject o, string model)
    {
        o.Layer = Layers.Number("Interactables");
        var crate = o.Add<Crate>();
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Shade) = (model, ClassMark.Pickup, 2);
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 1, 0), new(3, 2, 2));
        return crate;
    }

    [Template("Objects/Misc/ObjectiveSwitch")]
    private static void ObjectiveSwitch(SceneObject o)
    {
        o.Layer = Layers.Number("Interactables");
        o.Add<CustomObjectiveSwitch>();
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Shade) = ("ConsoleStanding", 1.5f);
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 1.6f, 0), new(1.5f, 3.2f, 1.2f));
    }

    /// Hangs on a wall: a lift that goes down.
    [Template("Objects/Misc/Exit")]
    private static void Exit(SceneObject o)
    {
        o.Layer = Layers.Number("Interactables");
        var exit = o.Add<Exit>();
        o.AddChild("Frame").Add<Renderer>().Model = "DoorFrameIndustrial";
        o.AddChild("Right").Add<Renderer>().Model = "DoorLeafIndustrial";
        var left = o.AddChild("Left");
        // Half a turn about the upright axis lets the same leaf model serve for the other side.
        left.Transform.LocalAngles = new(0, 180, 0);
        left.Add<Renderer>().Model = "DoorLeafIndustrial";
        var sign = o.AddChild("Sign");
        sign.Transform.LocalPosition = new(0, 8, 0.8f);
        sign.Add<Renderer>().Model = "SignExit";
        exit._arrow = o.AddChild("Arrow");
        exit._arrow.Transform.LocalPosition = new(0, 0.2f, 7);
        exit._arrow.Transform.LocalAngles = new(90, 0, 0);
        var arrow = exit._arrow.Add<WorldText>();
        (arrow.Text, arrow.Size, arrow.Color) = ("▲", 6, Color.Parse("#35FF9A"));
        // Centre and size make it reach from 0 to 6 in height and from 0 to 1 ahead of the wall.
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 3, 0.5f), new(10, 6, 1));
    }
}
