namespace Drossen.Content;

/// <summary>Decoration for rooms: sounds, effects, painted words, failing lamps and machines. The maps set their fields.</summary>
internal static class Dressing
{
    /// <summary>An empty object for a light that the map gives: `light=#FF8A40,3,34`</summary>
    [Template("Objects/Props/Light")]
    private static void Light(SceneObject o) { }

    /// <summary>`clip=Environment/hum-machine volume=0.5 range=40`</summary>
    [Template("Objects/Props/Sound")]
    private static void Sound(SceneObject o)
    {
        var source = o.Add<AudioSource>();
        (source.Loop, source.AutoPlay, source.Range) = (true, true, 45);
    }

    /// <summary>`effect=steam/leak`</summary>
    [Template("Objects/Props/Effect")]
    private static void Effect(SceneObject o) => o.Add<ParticleSystem>().PlaysAtOnce = true;

    /// <summary>Painted on the floor: `text="HALL 3" size=3 color=#D9CBAA`</summary>
    [Template("Objects/Props/Words")]
    internal static void Words(SceneObject o)
    {
        var upright = o.Add<UprightText>();
        var text = upright._words = o.AddChild("Text").Add<WorldText>();
        text.Transform.LocalPosition = new(0, 0.05f, 0);
        text.Transform.LocalAngles = new(90, 0, 0);
        (text.Size, text.Color, text.IsPaint) = (3, Color.Parse("#B9B08F"), true);
    }

    /// <summary>It beats: `way=0,0,0,8,0,2,16,1,3 radius=1.2 lumps=0.2`, three numbers for each point: right, up, ahead.</summary>
    [Template("Objects/Props/Artery")]
    private static void Artery(SceneObject o)
    {
        var tube = o.Add<Tube>();
        tube.Finish = new(Pattern.Flesh, Color.Parse("#9A3236"), 0.85f, 1);
    }

    /// <summary>Beats with the arteries: `intensity=2 range=24`</summary>
    [Template("Objects/Props/HeartLight")]
    private static void HeartLight(SceneObject o) => o.AddLight(new(0, 3, 0), "#FF2A3C", 2, 24).Object.Add<Heartbeat>();

    /// <summary>Runs over floors and walls: `way=` as for an artery, `radius=0.8` for a pipe.</summary>
    [Template("Objects/Props/Cable")]
    private static void Cable(SceneObject o) => o.Add<Tube>().Radius = 0.16f;

    [Template("Objects/Props/Duct")]
    private static void Duct(SceneObject o) => o.Add<Tube>().Finish = new(Pattern.Trim, Color.Parse("#8C8F88"), 0.6f);

    /// <summary>On the floor: `size=6,6`</summary>
    [Template("Objects/Props/Blood")]
    private static void Blood(SceneObject o) => Blood(o, 5);

    internal static void Blood(SceneObject o, float size)
    {
        var mark = o.AddAt("Mark", new(0, 0.03f, 0));
        mark.Transform.LocalAngles = new(90, 0, 0);
        var blood = mark.Add<Decal>();
        (blood.Material, blood.Size) = (SharedMaterials.StaticBloodsplatMaterials[0], new(size));
    }

    [Template("Objects/Props/FailingLamp")]
    private static void FailingLamp(SceneObject o) => AddFailingLamp(o, "LampWall", "#FFBD75");

    [Template("Objects/Props/FailingLampCold")]
    private static void FailingLampCold(SceneObject o) => AddFailingLamp(o, "LampWallCold", "#88E7F9");

    private static void AddFailingLamp(SceneObject o, string model, string color)
    {
        var lamp = o.Add<Renderer>();
        lamp.Model = model;
        var failing = o.Add<MalfunctioningLight>();
        (failing._lamp, failing._visibleInvisibleTrigger) = (lamp, o.Add<VisibleInvisibleTrigger>());
        failing._light = o.AddLight(new(0, 0, 2.2f), color, 1.3f, 17);
    }

    /// <summary>Broken cables over a puddle: half of them are dead.</summary>
    [Template("Objects/Props/Sparks")]
    private static void Sparks(SceneObject o)
    {
        var body = o.AddChild("Body");
        body.Add<Renderer>().Model = "CablesFloor";
        var sparks = o.Add<ElectricitySparks>();
        sparks._visibleInvisibleTrigger = body.Add<VisibleInvisibleTrigger>();
        sparks._particles = o.AddChild("Sparks").AddEffect("electric/sparks");
        sparks._light = o.AddLight(new(0, 2, 0), "#BFE8FF", 2, 18);
        sparks._audioSource = o.Add<AudioSource>();
        sparks._audioSource.Range = 50;
    }

    /// <summary>Dark until its hall has power.</summary>
    [Template("Objects/Props/Glow")]
    private static void Glow(SceneObject o)
    {
        var glow = o.Add<Renderer>();
        (glow.Model, glow.Material) = ("GlowStrip", SharedMaterials.EnvironmentMaterial);
    }

    /// <summary>A lamp that throws a beam: `angle=40 range=60`</summary>
    [Template("Objects/Props/Beam")]
    private static void Beam(SceneObject o)
    {
        var beam = o.AddLight(default, "#FFE2B0", 4, 60);
        beam.Transform.LocalAngles = new(9, 0, 0);      // to the floor
        (beam.Kind, beam.Angle, beam.Dust) = (LightKind.Spot, 34, 0.02f);
    }

    /// <summary>Lights a whole hall as soon as it is made active.</summary>
    [Template("Objects/Props/HallLight")]
    private static void HallLight(SceneObject o)
    {
        o.AddLight("#59E8FF", 1.6f, 34).Baked = true;
        o.Active = false;
    }

    /// <summary>Hangs high on a wall.</summary>
    [Template("Objects/Props/RotatingFan")]
    private static void RotatingFan(SceneObject o)
    {
        o.Add<Renderer>().Model = "FanFrame";
        var fan = o.Add<RotatingFan>();
        fan._fan = o.AddAt("Blades", new(0, 0, 0.3f));
        fan._fan.Add<Renderer>().Model = "FanBlades";
    }

    /// <summary>Two of the great array, which go together.</summary>
    [Template("Objects/Props/Antennas")]
    private static void Antennas(SceneObject o)
    {
        foreach (float side in (ReadOnlySpan<float>)[-3.15f, 3.15f])
        {
            var dish = o.AddChild("Antenna");
            dish.Transform.LocalPosition = new(side, 0, 0);
            dish.Add<Renderer>().Model = "AntennaGreat";
            var antenna = dish.Add<Antenna>();
            (antenna._lightOn, antenna._lightOff) = (AddLamp("AntennaLampOn"), AddLamp("AntennaLampOff"));

            SceneObject AddLamp(string model)
            {
                var lamp = dish.AddChild(model);
                lamp.Add<Renderer>().Model = model;
                return lamp;
            }
        }
    }

    /// <summary>Light of things that may lose their power: `color=#3A8AFF intensity=1 range=30`</summary>
    [Template("Objects/Props/PowerLight")]
    private static void PowerLight(SceneObject o) => o.AddLight("#3A8AFF", 1.4f, 30).Baked = true;

    [Template("Objects/Props/GeneratorCylinder")]
    private static void GeneratorCylinder(SceneObject o)
    {
        o.Add<Renderer>().Model = "GeneratorPiston";
        o.Add<GeneratorCylinder>()._stroke = 0.7f;
    }
}
