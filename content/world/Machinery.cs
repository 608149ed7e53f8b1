namespace Drossen.Content;

/// <summary>Machines and things that move by themselves, and hurt nobody.</summary>
internal static class Machinery
{
    /// <summary>Turns once its switch is used: `listenedSwitch=s`</summary>
    [Template("Objects/Misc/HydraulicTurbine")]
    private static void HydraulicTurbine(SceneObject o)
    {
        o.Add<Renderer>().Model = "TurbineGreat";
        o.Layer = Layers.Number("Environment");
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 3, 0), new(6.8f, 6, 10));
        o.Add<HydraulicTurbine>()._wheel = AddWheel(o, new(0, 3, 0), 1);
    }

    /// <summary>Always turns: `speed=4 scale=0.6`</summary>
    [Template("Objects/Props/TrainWheel")]
    private static void TrainWheel(SceneObject o) => o.Add<HydraulicTurbineTrain>()._wheel = AddWheel(o, new(0, 3, 0), 1);

    /// <summary>It turns about its own x axis, which lies along the machine.</summary>
    private static SceneObject AddWheel(SceneObject o, Vector3 place, float size)
    {
        var axle = o.AddAt("Axle", place);
        axle.Transform.LocalAngles = new(0, 90, 0);
        var wheel = axle.AddChild("Wheel");
        var look = wheel.AddChild("Look");
        look.Transform.LocalAngles = new(0, 0, 90);
        look.Transform.LocalScale = new(size);
        look.Add<Renderer>().Model = "TurbineWheel";
        return wheel;
    }

    /// <summary>For walls, and twice as large as a fan.</summary>
    [Template("Objects/Props/TunnelVent")]
    private static void TunnelVent(SceneObject o)
    {
        var frame = o.AddAt("Frame", new(0, 4.4f, 0));
        frame.Transform.LocalScale = new(2);
        frame.Add<Renderer>().Model = "FanFrame";
        var vent = o.Add<TunnelVent>();
        vent._fan = frame.AddAt("Blades", new(0, 0, 0.3f));
        vent._fan.Add<Renderer>().Model = "FanBlades";
        vent._dust = o.AddAt("Dust", new(0, 4, 1)).AddEffect("dust/vent", playsAtOnce: true);
        var hum = o.Add<AudioSource>();
        (hum.Clip, hum.Loop, hum.AutoPlay, hum.Volume, hum.Range) = (Resources.Clip("Audio/Sfx/Environment/hum-ventilation"), true, true, 0.7f, 40);
    }

    /// <summary>Spans 14, and carries what has to cool.</summary>
    [Template("Objects/Props/OverheadCrane")]
    private static void OverheadCrane(SceneObject o)
    {
        o.Add<Renderer>().Model = "CraneBridge";
        var crane = o.Add<OverheadCrane>();
        crane._cable = o.AddAt("Cable", new(0, 10.2f, 0));
        crane._cable.Add<Renderer>().Model = "CraneTongs";
    }

    /// <summary>Any model on a lake: `over model=MinerHelmet radiusX=6 radiusZ=3 speed=0.3`</summary>
    [Template("Objects/Props/Buoyant")]
    private static void Buoyant(SceneObject o)
    {
        var buoyant = o.Add<BuoyantObject>();
        buoyant._go = o.AddChild("Body");
        buoyant._go.Add<Renderer>();
    }

    /// <summary>With the pump that fills it.</summary>
    [Template("Objects/Misc/GiantSilo")]
    private static void GiantSilo(SceneObject o)
    {
        o.Add<Renderer>().Model = "GiantSilo";
        o.Layer = Layers.Number("Environment");
        var shape = o.Add<BoxCollider>();
        (shape.Center, shape.Size) = (new(0, 5, 0), new(11, 10, 11));
        var pump = o.AddAt("Pump", new(0, 0, -9));
        pump.Add<Renderer>().Model = "Pump";
        pump.Layer = o.Layer;
        var foot = pump.Add<BoxCollider>();
        (foot.Center, foot.Size) = (new(0, 2, 0), new(3.4f, 4, 3.4f));
        var helper = pump.Add<PumpAnimatorHelper>();
        helper._audioSource = pump.Add<AudioSource>();
        helper._audioSource.Range = 50;
        pump.Add<Animator>().Controller = "Pump";
        var silo = o.Add<GiantSilo>();
        (silo._pumpAnimatorHelper, silo._particles) = (helper, o.AddAt("Steam", new(0, 11, 0)).AddEffect("steam/puff"));
    }

    /// <summary>Over each door between the wagons of a train.</summary>
    [Template("Objects/Level/Gangway")]
    private static void Gangway(SceneObject o)
    {
        var gangway = o.Add<Gangway>();
        gangway._light = o.AddLight(new(0, 6.5f, 0), "#FF3A18", 4, 34);
        gangway._light.Enabled = false;
        gangway._audioSource = o.Add<AudioSource>();
        gangway._audioSource.Range = 110;
    }

    /// <summary>One is enough for a level.</summary>
    [Template("Objects/Level/RandomEarthquake")]
    private static void RandomEarthquake(SceneObject o)
    {
        var quake = o.Add<RandomEarthquake>();
        quake._audioSource = o.Add<AudioSource>();
        (quake._audioSource.Clip, quake._audioSource.Loop) = (Resources.Clip("Audio/Sfx/Environment/earthquake"), true);
        quake._rubble = o.AddChild("Rubble").AddEffect("caves/rubble");
    }

    /// <summary>Over a hut of seven by six cells: dry inside, and seen from above by whoever stands in it.</summary>
    [Template("Objects/Misc/HutRoof")]
    private static void HutRoof(SceneObject o)
    {
        Volumes.Add<IndoorExplorable>(o);
        o.Add<NoRainZone>();
        o.Get<BoxCollider>()!.Size = new(20, 6, 16);
        var roof = o.AddChild("Roof").Add<Renderer>();
        roof.Model = "HutRoof";
        o.Get<IndoorExplorable>()!._roofMeshRenderer = roof;
    }
}
