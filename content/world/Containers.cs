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
