namespace Drossen.Content;

/// <summary>What only the north wing has.</summary>
internal static class Offices
{
    /// <summary>`splinePerc=1` is the end that it calls the shield to.</summary>
    [Template("Objects/Misc/LaserShieldSwitch")]
    private static void LaserShieldSwitch(SceneObject o) => Switches.AddConsole<Level8BLaserShieldSwitch>(o);

    /// <summary>Wide enough to walk behind.</summary>
    [Template("Objects/Misc/LaserShield")]
    private static void LaserShield(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        Closings.AddBox(o, 9, 1);
        o.Add<Body>().IsKinematic = true;
        o.Add<Renderer>().Model = "LaserShield";
        o.Add<AudioSource>().Range = 60;
        o.AddAt("SparksFront", new(0, 0.3f, 1.5f)).AddEffect("electric/sparks");
        o.AddAt("SparksBack", new(0, 0.3f, -1.5f)).AddEffect("electric/sparks");
    }

    /// <summary>Moves as the volunteer does: `isMirrored=yes` behind a mirror, `share=.1 model=TinyVolunteer` on a model of the room.</summary>
    [Template("Objects/Props/Likeness")]
    private static void Likeness(SceneObject o)
    {
        o.Add<Likeness>();
        o.Add<Renderer>().Model = "volunteer";
    }

    /// <summary>Painted on the floor for whoever comes: `text="WELCOME, [NAME]"`</summary>
    [Template("Objects/Props/GuestName")]
    private static void GuestName(SceneObject o)
    {
        var guest = o.Add<GuestName>();         // the first one, or the words are fitted before they are there
        Dressing.Words(o);
        guest._label = o.Child("Text")!.Get<WorldText>()!;
    }

    /// <summary>As long as it is there, only lamps shine.</summary>
    [Template("Objects/Props/Darkness")]
    private static void Darkness(SceneObject o)
    {
        var air = o.Add<Atmosphere>();
        (air.AmbientBelow, air.AmbientAbove, air.KeyColor) = (Color.Parse("#14100E"), Color.Parse("#1C1814"), Color.Parse("#1A1612"));
    }
}
