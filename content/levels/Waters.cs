namespace Drossen.Content;

/// <summary>What stands in, over and at the water.</summary>
internal static class Waters
{
    /// <summary>Enemies swing themselves on board there. It looks inward.</summary>
    [Template("Objects/Level/Boarding")]
    private static void Boarding(SceneObject o) => o.Add<Boarding>()._splash = o.AddAt("Splash", new(0, -4, -3)).AddEffect("water/splash");

    /// <summary>A hole that enemies have broken into the floor.</summary>
    [Template("Objects/Misc/Burrow")]
    private static void Burrow(SceneObject o)
    {
        o.Add<Renderer>().Model = "Burrow";
        o.Add<AudioSource>().Range = 110;
        var way = o.Add<Boarding>();
        (way._splash, way._out, way._in) = (o.AddAt("Dust", new(0, 0.5f, 0)).AddEffect("dust/wallsmoke"), 1, 0);
    }

    /// <summary>It lightens, in the air of its level.</summary>
    [Template("Objects/Outside/Thunderstorm")]
    private static void Thunderstorm(SceneObject o)
    {
        if (Levels.Find(GameData.LevelData.id)?.Style?.Air is { } air)
            o.Add<Thunderstorm>()._air = air;
    }

    /// <summary>Hangs from a crane. Its place is the end of the jib.</summary>
    [Template("Objects/Props/HangingCage")]
    private static void HangingCage(SceneObject o)
    {
        o.Add<Pendulum>();
        o.AddAt("Cage", new(0, -9.5f, 0)).Add<Renderer>().Model = "CageHung";
    }

    /// <summary>Goes round while the siren sounds.</summary>
    [Template("Objects/Props/Beacon")]
    private static void Beacon(SceneObject o)
    {
        o.Add<Renderer>().Model = "Beacon";
        var search = o.Add<Searchlight>();
        (search._head, search._turnsRound, search._period, search._tilt) = (o.AddAt("Head", new(0, 1.2f, 0)), true, 1.6f, 12);
        var beam = search._head.AddLight("#FF3018", 7, 60);
        (beam.Kind, beam.Angle, beam.Dust) = (LightKind.Spot, 40, 0.06f);
    }

    /// <summary>What burns below a great rotor shines out between its blades, to both sides, and goes round with them: `period=-5`</summary>
    [Template("Objects/Props/RotorFire")]
    private static void RotorFire(SceneObject o)
    {
        var search = o.Add<Searchlight>();
        (search._head, search._turnsRound, search._period, search._tilt) = (o.AddAt("Head", new(0, 4, 0)), true, -5, 0);
        foreach (int side in (ReadOnlySpan<int>)[0, 180])
        {
            var beam = search._head.AddLight("#FFA040", 15, 60);
            beam.Transform.LocalAngles = new(14, side, 0);
            (beam.Kind, beam.Angle, beam.Dust) = (LightKind.Spot, 64, 0.03f);
        }
    }

    /// <summary>On a mast, turning to and fro: `reach=60 period=14`</summary>
    [Template("Objects/Props/Searchlight")]
    private static void Searchlight(SceneObject o)
    {
        o.AddChild("Mast").Add<Renderer>().Model = "SearchlightMast";
        var search = o.Add<Searchlight>();
        search._head = o.AddAt("Head", new(0, 11, 0));
        search._head.Add<Renderer>().Model = "SearchlightHead";
        var beam = search._head.AddLight("#DCEBFF", 9, 95);
        (beam.Kind, beam.Angle, beam.Dust) = (LightKind.Spot, 22, 0.035f);
    }

    /// <summary>What little comes down from the street: a shaft of cold light, and rain.</summary>
    [Template("Objects/Props/Manhole")]
    private static void Manhole(SceneObject o)
    {
        o.Add<Renderer>().Model = "Manhole";
        var shaft = o.AddLight(new(0, 12.5f, 0), "#B8D4FF", 7, 24);
        shaft.Transform.LocalAngles = new(90, 0, 0);
        (shaft.Kind, shaft.Angle, shaft.Dust) = (LightKind.Spot, 62, 0.12f);
        o.AddChild("Drops").AddEffect("weather/drip", playsAtOnce: true);
    }

    /// <summary>A pipe in the wall, and what comes out of it.</summary>
    [Template("Objects/Props/PouringPipe")]
    private static void PouringPipe(SceneObject o)
    {
        o.Add<Renderer>().Model = "PipeMouth";
        o.AddAt("Foam", new(0, -2.4f, 3.2f)).AddEffect("water/pour", playsAtOnce: true);
    }
}
