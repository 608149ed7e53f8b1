namespace Drossen.Content;

/// <summary>What only the woods have.</summary>
internal static class Woods
{
    /// <summary>`boss=` tells whom the flares wake.</summary>
    [Template("Objects/Misc/FlareLauncher")]
    private static void FlareLauncher(SceneObject o)
    {
        const float FIRST = -1.5f, STEP = 1.5f, FAN = 32;
        Switches.Add<WoodsFlaresLauncher>(o, "FlareMortar", new(2.3f, 0.9f, 0.7f));
        var launcher = o.Get<WoodsFlaresLauncher>()!;
        launcher._particles = o.AddAt("Flare", default).AddEffect("woods/launch");
        for (int i = 0; i < 4; i++)
        {
            var point = o.AddAt("LaunchPoint", new(FIRST + i * STEP, 2.6f, 0));
            point.Transform.LocalAngles = new(-38, (i - 1.5f) * FAN, 0);
            launcher._launchPoints.Add(point);
        }
    }

    /// <summary>Hangs raised at `y=10`; a script lets it down. It reaches 12 ahead.</summary>
    [Template("Objects/Misc/Drawbridge")]
    private static void DrawbridgeUp(SceneObject o)
    {
        var leaf = o.AddChild("Leaf");
        leaf.Add<Renderer>().Model = "BridgeLeaf";
        o.Add<Drawbridge>()._leaf = leaf;
    }

    /// <summary>Twelve wide; a script slides it.</summary>
    [Template("Objects/Misc/GateLeaf")]
    private static void GateLeaf(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        Closings.AddBox(o, 12, 1.2f);
        o.Add<Obstacle>();
        o.Add<Renderer>().Model = "GateLeafWoods";
    }

    /// <summary>A pole beside a way: its lamp waits for the switch in the hut.</summary>
    [Template("Objects/Props/WoodsLamp")]
    private static void WoodsLamp(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        Closings.AddBox(o, 1, 1);
        var lamp = o.Add<WoodsLamp>();
        lamp._pole = o.Add<Renderer>();
        lamp._pole.Model = "PowerPoleDark";
        lamp._light = o.AddLight(new(0, 6, 2.5f), "#FFB050", 1.9f, 30);
        (lamp._light.Baked, lamp._light.Enabled) = (true, false);
        lamp._audioSource = o.Add<AudioSource>();
        lamp._audioSource.Range = 60;
    }

    /// <summary>Looks for somebody from high up: `y=9.6 reach=70 period=12`</summary>
    [Template("Objects/Props/Lookout")]
    private static void Lookout(SceneObject o)
    {
        var search = o.Add<Searchlight>();
        search._head = o.AddChild("Head");
        search._head.Add<Renderer>().Model = "LookoutLamp";
        search._tilt = 34;
        var beam = search._head.AddLight("#FFF0CC", 18, 60);
        (beam.Kind, beam.Angle, beam.Dust) = (LightKind.Spot, 34, 0.05f);
    }
}
