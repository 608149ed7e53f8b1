namespace Drossen.Content;

/// What loot lies in.
internal static class Containers
{
    [Template("Objects/Misc/LootCrate")]
    private static void LootCrate(SceneObject o) => AddCrate(o, "LootCrate");

    [Template("Objects/Misc/LootCrateMilitary")]
    private static void LootCrateMilitary(SceneObject o) => AddCrate(o, "LootCrateMilitary");

    /// Stands only where a key item is asked for.
    [Template("Objects/Misc/KeyItemCrate")]
    private static void KeyItemCrate(SceneObject o) => AddCrate(o, "LootCrate")._persistent = true;

    /// What the volunteer has laid down.
    [Template("Objects/Misc/DroppedBox")]
    private static void DroppedBox(SceneObject o)
    {
        var box = Interactables.Add<DroppedBox>(o, "AmmoBox");
        box._lootableName = "droppedItems";
        var body = o.Child("Body")!;
        body.Get<Renderer>()!.Mark = ClassMark.Pickup;
        o.Get<BoxCollider>()!.IsTrigger = true;
        box._mesh = o.AddChild("Turning");          // about its own z, which points up
        box._mesh.Transform.LocalAngles = new(-90, 0, 0);
        body.SetParent(box._mesh);
    }

    [Template("Objects/Misc/previousDeadPlayer")]
    private static void PreviousDeadPlayer(SceneObject o)
    {
        var body = Interactables.Add<PreviousDeadPlayer>(o, "CorpseVolunteer", 4);
        body._lootableName = "previousDeadPlayer";
        o.Child("Body")!.Get<Renderer>()!.Mark = ClassMark.Pickup;
        o.Get<BoxCollider>()!.IsTrigger = true;         // one walks over the dead
    }

    /// Its light blinks while there is something in it.
    private static Crate AddCrate(SceneObject o, string model)
    {
        var crate = Interactables.Add<Crate>(o, model);
        crate._lootableName = "crateType0";
        crate._animator = o.Add<Animator>();
        crate._animator.Controller = "Lid";
        o.Child("Body")!.Get<Renderer>()!.Mark = ClassMark.Pickup;
        var glow = o.AddChild("Glow");
        glow.Transform.LocalPosition = new(0, 3, 0);
        var light = glow.Add<Light>();
        (light.Color, light.Intensity, light.Range) = (Color.Parse("#9EFF75"), 0.8f, 9);
        crate._blinkingParts = [glow];
        return crate;
    }
}
