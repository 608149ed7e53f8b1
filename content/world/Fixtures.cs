namespace Drossen.Content;

/// <summary>Things in rooms that the player uses or has to get past: stations, valves, covers, seats, barrels.</summary>
internal static class Fixtures
{
    [Template("Objects/Misc/UpgradeStation")]
    private static void UpgradeStation(SceneObject o)
    {
        var station = Interactables.Add<UpgradeStation>(o, "UpgradeStation", 3.4f);
        Interactables.StopShots(o);
        o.Add<Animator>().Controller = "Rotor";
        station._lightRenderer = Interactables.AddLamp(o, new(0, 4.85f, -1.9f), 2);
        station._mapSymbol = MapTemplates.AddSign(o, MapSign.Kind.STATION);
        o.AddLight(new(0, 5, 1), "#FFB84D", 1, 18);
        var hum = o.Add<AudioSource>();
        (hum.Clip, hum.Loop, hum.AutoPlay, hum.Volume, hum.Range) = (Resources.Clip("Audio/Sfx/Environment/hum-transformer"), true, true, 0.6f, 35);
    }

    /// <summary>They report 0, 1 and 2 to the script of their room.</summary>
    [Template("Objects/Misc/ValveRed")]
    private static void ValveRed(SceneObject o) => AddValve(o, "ValveWheelRed", 0);

    [Template("Objects/Misc/ValveYellow")]
    private static void ValveYellow(SceneObject o) => AddValve(o, "ValveWheelYellow", 1);

    [Template("Objects/Misc/ValveBlue")]
    private static void ValveBlue(SceneObject o) => AddValve(o, "ValveWheelBlue", 2);

    private static void AddValve(SceneObject o, string wheel, int value)
    {
        var valve = Interactables.Add<ValvesPuzzleValve>(o, "ValveColumn", 3);
        Interactables.StopShots(o);
        valve._value = value;
        valve._valveContainer = o.AddAt("Wheel", new(0, 3, 0));
        valve._valveContainer.Transform.LocalAngles = new(-90, 0, 0);
        valve._valveContainer.Add<Renderer>().Model = wheel;
        o.AddLight(new(0, 6, 1), "#FFD9A0", 0.7f, 10);
    }

    /// <summary>The glass of a `StepLampFoot`: a script shows the steps of an order that were right.</summary>
    [Template("Objects/Misc/StepLampRight")]
    private static void StepLampRight(SceneObject o) => AddStepLamp(o, "StepLampRight", "#6AFFA0");

    /// <summary>What it shows for a moment when one was wrong.</summary>
    [Template("Objects/Misc/StepLampWrong")]
    private static void StepLampWrong(SceneObject o) => AddStepLamp(o, "StepLampWrong", "#FF4A30");

    private static void AddStepLamp(SceneObject o, string glass, string color)
    {
        o.Add<Renderer>().Model = glass;
        o.AddLight(new(0, 3, 0), color, 1.4f, 9);
    }

    [Template("Objects/Misc/Cover")]
    private static void Cover(SceneObject o)
    {
        Interactables.Add<Cover>(o, "Barricade", 3.6f)._meshRenderer = o.Child("Body")!.Get<Renderer>()!;
        o.Layer = Layers.Number("Turrets");         // stops shots, but not those of who stands at it
    }

    /// <summary>`scale=12,1,1 messageLocaleID=woodsWrongWay destroyAfterObjective=`</summary>
    [Template("Objects/Level/InvisibleWall")]
    private static void InvisibleWall(SceneObject o)
    {
        o.Layer = Layers.Number("Interactables");
        o.Add<InvisibleWall>();
        var reach = o.Add<BoxCollider>();
        (reach.Size, reach.IsTrigger) = (new(1, 6, 1), true);
        AddBlock(o, "IgnoreRaycast", new(1, 6, 1)).Add<Obstacle>();         // shots and looks go through
    }

    /// <summary>Belongs to a chair, and looks where it does: `also W Objects/Misc/Seat`.</summary>
    [Template("Objects/Misc/Seat")]
    private static void Seat(SceneObject o) => AddReach<Seat>(o);

    /// <summary>Belongs to whatever can ring: `also T Objects/Misc/Telephone x=6`.</summary>
    [Template("Objects/Misc/Telephone")]
    private static void Telephone(SceneObject o)
    {
        var telephone = AddReach<Telephone>(o);
        telephone._audioSource = o.Add<AudioSource>();
        telephone._audioSource.Range = 70;
    }

    /// <summary>Where hands find something that stands there already.</summary>
    private static T AddReach<T>(SceneObject o) where T : AbstractInteractable, new()
    {
        o.Layer = Layers.Number("Interactables");
        var reach = o.Add<BoxCollider>();
        (reach.Center, reach.Size, reach.IsTrigger) = (new(0, 2, 0), new(3, 4, 3), true);
        return o.Add<T>();
    }

    /// <summary>`text="Run with [Run]"`, on the floor.</summary>
    [Template("Objects/Props/TutorialText")]
    private static void TutorialText(SceneObject o)
    {
        Dressing.Words(o);
        o.Add<TutorialText>()._label = o.Child("Text")!.Get<WorldText>()!;
    }

    [Template("Objects/Misc/ExplosiveBarrel")]
    private static void ExplosiveBarrel(SceneObject o)
    {
        o.Layer = Layers.Number("Destructible");
        var barrel = o.Add<ExplosiveBarrel>();
        barrel._life = 50;
        barrel._body = o.Add<Body>();
        (barrel._body.Mass, barrel._body.Drag, barrel._body.UseGravity) = (25, 4, false);
        (barrel._body.FreezePosition, barrel._body.FreezeRotation) = (Axes.Y, Axes.X | Axes.Z);
        var shape = o.Add<CapsuleCollider>();
        (shape.Center, shape.Radius, shape.Height) = (new(0, 2.3f, 0), 1.2f, 4.6f);
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Shade) = ("ExplosiveBarrel", 1.8f);
        barrel._visibleInvisibleTrigger = o.Add<VisibleInvisibleTrigger>();
        o.Add<Obstacle>().Radius = 1.2f;
    }

    private static SceneObject AddBlock(SceneObject o, string layer, Vector3 size)
    {
        var block = o.AddChild("Block");
        block.Layer = Layers.Number(layer);
        var box = block.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, size.Y / 2, 0), size);
        return block;
    }
}
