/*
 * Builds what can be searched: crates, lockers, bodies and dropped boxes. Templates pass a model
 * and the name of a text field to a shared builder: AddCrate for solid things with a lid, AddBody
 * for what can be walked through, and AddTurning, which builds on AddBody. These builders start
 * with Interactables.Add, as it brings the collider and the "Body" child that they use afterwards.
 * Register must be called for the lootable bodies, since they have no template attribute.
 */
namespace Drossen.Content;

/// <summary>What loot lies in.</summary>
internal static class Containers
{
    /// <summary>
    /// The name passed on is that of the text field, not the text, and nameof lets the compiler
    /// notice if the field is renamed.
    /// </summary>
    [Template("Objects/Misc/LootCrate")]
    private static void LootCrate(SceneObject o) => AddCrate<Crate>(o, "LootCrateInPlay", "LootCrateMarks", "Lid", nameof(Locale.crateType0));

    [Template("Objects/Misc/LootCrateMilitary")]
    private static void LootCrateMilitary(SceneObject o) => AddCrate<Crate>(o, "LootCrateMilitaryInPlay", "LootCrateMarks", "Lid", nameof(Locale.crateType1));

    [Template("Objects/Misc/CrewLocker")]
    private static void CrewLocker(SceneObject o) => AddCrate<Crate>(o, "Locker", "LockerMarks", "Door", nameof(Locale.crewLocker));

    /// <summary>Stands only where a key item is asked for.</summary>
    [Template("Objects/Misc/KeyItemCrate")]
    private static void KeyItemCrate(SceneObject o)
    {
        LootCrate(o);
        // Works on the crate that LootCrate has just added, so the order matters.
        o.Get<Crate>()!._persistent = true;
    }

    /// <summary>Makes a searchable body of each fitting model: "Objects/Misc/Lootable" and the name of the model.</summary>
    internal static void Register()
    {
        // Each pass of the loop has its own corpse variable, so every registered builder keeps its
        // own model: "CorpseGuard" becomes "Objects/Misc/LootableCorpseGuard".
        foreach (string corpse in new[] { "CorpseWorker", "CorpseScientist", "CorpseSoldier", "CorpseSitting", "CorpseGuard", "CorpseTechnician", "CorpseVolunteer" })
            Templates.Register("Objects/Misc/Lootable" + corpse, o => AddGlow(AddBody<LootableBody>(o, corpse, nameof(Locale.lootableBody)), ""));
    }

    [Template("Objects/Misc/previousDeadPlayer")]
    private static void PreviousDeadPlayer(SceneObject o)
    {
        var body = AddBody<PreviousDeadPlayer>(o, "CorpseVolunteer", nameof(Locale.previousDeadPlayer));
        body._mapSign = MapTemplates.AddSign(o, MapSign.Kind.BODY);
        body._marks = o.AddChild("Marks").Add<PowerLine>();
        (body._marks._model, body._marks._color, body._marks._aside) = ("DragMarks", Color.Parse("#FF4A38"), 2);       // beside the lines to the tasks
        // Must run before the next line, which clears the x and z read here. With a centre of (1,
        // 2, 3) the body moves to (-1, 0, -3) and the centre becomes (0, 2, 0), so both now lie
        // around the object's origin.
        o.Child("Body")!.Transform.LocalPosition = -(o.Get<BoxCollider>()!.Center with { Y = 0 });       // it lies in a corner
        o.Get<BoxCollider>()!.Center *= Vector3.UnitY;
        // The flickering component sits on the body, but its light hangs from the root and so
        // doesn't follow the body's shift.
        var visor = o.Child("Body")!.Add<MalfunctioningLight>();
        (visor._light, visor._visibleInvisibleTrigger) = (o.AddLight(new(0, 3, 0), "#59E8FF", 1.2f, 16), visor.Object.Add<VisibleInvisibleTrigger>());
        Dressing.Blood(o.AddChild("Pool"), 11);
        var flashlight = o.AddAt("Flashlight", new(-3, 0, -1));     // it has outlived him
        flashlight.Transform.LocalAngles = new(0, 200, 0);
        flashlight.Transform.LocalScale = new(1.8f);
        flashlight.Add<Renderer>().Model = "FlashlightItem";
        var beam = flashlight.AddLight(new(0, 1.4f, 0.8f), "#FFE2B0", 14, 50);
        beam.Transform.LocalAngles = new(16, 0, 0);
        (beam.Kind, beam.Angle, beam.Dust) = (LightKind.Spot, 46, 0.06f);
    }

    /// <summary>What the volunteer has laid down.</summary>
    [Template("Objects/Misc/DroppedBox")]
    private static void DroppedBox(SceneObject o)
    {
        var box = AddTurning<DroppedBox>(o, "FieldCase", nameof(Locale.droppedItems));
        box._mapSymbol = MapTemplates.AddSign(o, MapSign.Kind.DROPPED);
    }

    [Template("Objects/Misc/StrayCatItemBox")]
    private static void StrayCatItemBox(SceneObject o) => AddTurning<StrayCatItemBox>(o, "OldTin", nameof(Locale.strayCatItemBox));

    /// <summary>
    /// The parameter lid names the animator's controller, so it has to match one that moves that
    /// part of the model.
    /// </summary>
    internal static T AddCrate<T>(SceneObject o, string model, string marks, string lid, string name) where T : Crate, new()
    {
        var crate = Interactables.Add<T>(o, model);
        Interactables.StopShots(o);
        crate._lootableName = name;
        crate._animator = o.Add<Animator>();
        crate._animator.Controller = lid;
        AddGlow(crate, marks);
        return crate;
    }

    /// <summary>Blinks while there is something in it.</summary>
    private static void AddGlow(AbstractLootable lootable, string marks)
    {
        // Marks and light share one object, so blinking needs to switch just this one part.
        var glow = lootable.Object.AddChild("Glow");
        glow.Add<Renderer>().Model = marks;
        glow.AddLight(new(0, 3, 0), "#9EFF75", 0.8f, 9);
        lootable._blinkingParts = [glow];
    }

    /// <summary>One walks over the dead.</summary>
    private static T AddBody<T>(SceneObject o, string model, string name, float ringSize = 4) where T : AbstractLootable, new()
    {
        var body = Interactables.Add<T>(o, model, ringSize);
        body._lootableName = name;
        // As a trigger the collider still marks the reach but doesn't stop anyone; crates keep
        // theirs as Interactables.Add made it.
        o.Get<BoxCollider>()!.IsTrigger = true;
        return body;
    }

    /// <summary>Turns on the spot: about its own z axis, which points up.</summary>
    internal static T AddTurning<T>(SceneObject o, string model, string name) where T : VanishingBox, new()
    {
        // Uses a ring of 2 instead of the usual 4, as these boxes are small.
        var box = AddBody<T>(o, model, name, ringSize: 2);
        // A pivot is put between root and body, so the turning leaves the root with its collider
        // and light at rest.
        box._mesh = o.AddChild("Turning");
        box._mesh.Transform.LocalAngles = new(-90, 0, 0);
        o.Child("Body")!.SetParent(box._mesh);
        // This light hangs from the root and isn't among the blinking parts, unlike the one from
        // AddGlow.
        o.AddLight(new(0, 3, 0), "#9EFF75", 0.6f, 8);
        return box;
    }
}
