/*
 * Puts together a small model of the whole land, seen from high above. Add builds it for the film
 * and returns the hill and the FailingPlace, whose lists hold the lit models, glows and lamps that
 * can be changed later; what is in no list just stands there. AddBehind builds the same ground
 * with a lake where the hill was, for the view behind a screen. Prepare may run earlier to have
 * the slow meshes ready. Nearly all models are placed through Show.
 */
namespace Drossen.Content;

/// <summary>All places of the run from four kilometres above, one unit for fifteen metres: an island, the way across it, and a hill.</summary>
internal static class FarPlace
{
    private const float GROUND = 1.8f;
    internal static readonly Vector3 Hill = new(150, 0, 34);
    /// <summary>Woods, each with its radius in place of a height.</summary>
    private static readonly Vector3[] _woods = [new(-60, 34, 58), new(10, 30, 80), new(70, 26, 84), new(-110, 26, 38), new(6, 22, 26), new(84, 24, 22), new(64, 20, -78), new(196, 20, -12), new(-176, 22, -80), new(210, 18, 62)];
    private static readonly Vector3[] _way = [new(-94, GROUND, -30), new(-78, GROUND, 10), new(-60, GROUND, 22), new(-26, GROUND, 20), new(0, GROUND, 12), new(34, GROUND, -14), new(52, GROUND, -26), new(74, GROUND, -24), new(96, GROUND, -6), new(106, GROUND, 14)];

    /// <summary>They take longest to make: it begins while the screen before the film is shown.</summary>
    internal static void Prepare()
    {
        // The meshes are read only for the work that this sets off, and the values are dropped.
        // The names must match those that AddGround and AddHill use, or the wait comes back during
        // the film.
        foreach (string model in (ReadOnlySpan<string>)["FarLand", "FarHill", "FarLid"])
            _ = Models.Get(model).Mesh;
    }

    internal static (SinkingHill, FailingPlace) Add()
    {
        AddGround();
        var place = new SceneObject("Place").Add<FailingPlace>();
        Show("FarHalls", new(-128, GROUND, -36));
        // The lit model stands on the same spot as the dark one, and only the lit one is listed,
        // so the dark halls remain whatever is done to the list. Move both together, along with
        // the glow above them. The reactor is made in the same way.
        place._halls.Add(Show("FarHallsLit", new(-128, GROUND, -36)));
        Show("FarDishes", new(-44, GROUND, 40));
        Show("FarReactor", new(70, GROUND, -46));
        place._reactor.Add(Show("FarReactorLit", new(70, GROUND, -46)));
        foreach (float x in (ReadOnlySpan<float>)[59, 76])
            new SceneObject("Steam").AddEffect("endings/cooling", playsAtOnce: true).Transform.Position = new(x, 12, -42);
        Show("FarRails", new(0, GROUND, 0), 90);
        Send("FarTrain", new(-90, GROUND, 0), 90, 5);
        Send("FarBarge", new(-78, -1.4f, -142), 72, 1.2f);
        place._halls.Add(Glow(new(-128, 26, -34), "#FFB060", 2, 70));
        Glow(new(-44, 22, 34), "#88D8FF", 1.6f, 50);
        place._reactor.Add(Glow(new(70, 24, -50), "#C8FF90", 1.4f, 56));
        place._swimmer = AddSwimmer();
        PlantWoods();
        LightWay(place._wayLamps);
        return (AddHill(), place);
    }

    /// <summary>
    /// The place goes to the light, while the object itself is not moved. It is returned so that a
    /// caller can list it beside the lit models.
    /// </summary>
    private static SceneObject Glow(Vector3 place, string color, float strength, float range)
    {
        var o = new SceneObject("Glow");
        o.AddLight(place, color, strength, range);
        return o;
    }

    /// <summary>From the open sea, below the barge, and in where the land is open.</summary>
    private static Swimmer AddSwimmer()
    {
        const int Joints = 20;
        var swimmer = new SceneObject("Swimmer").Add<Swimmer>();
        swimmer._way = [new(-260, 0, -196), new(-130, 0, -158), new(-52, 0, -136), new(-8, 0, -142), new(13, 0, -120), new(15, 0, -70), new(17, 0, -30), new(22, 0, 40)];
        for (int i = 0; i < Joints; i++)
        {
            var joint = swimmer.Object.AddChild("Joint");
            // Thick in the middle and thin at both ends: the first and last joints get sin(2π /
            // 23) = 0.27, the two middle ones nearly 1. The added 2 and 3 keep the ends from
            // shrinking to nothing.
            joint.Transform.LocalScale = new(MathF.Sin(MathF.PI * (i + 2) / (Joints + 3)));
            joint.Add<Renderer>().Model = "FarSwimmer";
            swimmer._joints.Add(joint.Transform);
        }
        return swimmer;
    }

    /// <summary>As it is afterwards. There are no stones left there.</summary>
    internal static void AddBehind(SceneObject screen)
    {
        AddGround();
        // Takes x and z from Hill and sets only the height, so the lake follows if the hill is
        // moved. It lies a little above GROUND, and the rings above it.
        Show("FarLake", Hill with { Y = 2.6f });
        new SceneObject("Rings").AddEffect("endings/lake", playsAtOnce: true).Transform.Position = Hill with { Y = 4.2f };
        Scenery.LookBehind(screen, Hill + new Vector3(0, 120, -86), Hill + new Vector3(0, 0, -8), 0.24f);
    }

    /// <summary>By moonlight.</summary>
    private static void AddGround()
    {
        var air = new SceneObject("Air").Add<Atmosphere>();
        (air.AmbientBelow, air.AmbientAbove) = (Color.Parse("#2C3A44"), Color.Parse("#4A6070"));
        (air.KeyColor, air.KeyDirection) = (Color.Parse("#8EB0CC"), new(0.8f, -0.7f, 0.4f));
        (air.Fog, air.FogColor) = (0.75f, Color.Parse("#050C12"));
        Show("FarSea", default, casts: false);
        Show("FarLand", default, casts: false);
    }

    /// <summary>Goes its way, as fast as it looks from so far.</summary>
    private static void Send(string model, Vector3 place, float yaw, float speed)
    {
        // Callers give a positive speed, and it is stored negated: the train's 5 becomes -5. The
        // model is a child, so it is carried along and turned by the yaw.
        var way = new SceneObject("Way").Add<Passage>();
        (way.Speed, way.Length) = (-speed, 1500);
        (way.Transform.Position, way.Transform.Angles) = (place, new(0, yaw, 0));
        way.Object.AddChild(model).Add<Renderer>().Model = model;
    }

    private static void PlantWoods()
    {
        // The fixed seed gives the same woods each time. All woods share one row of numbers, so a
        // new radius or another order of calls also changes those that come after.
        var dice = new Random(7);
        // The number grows with the area: a radius of 30 gives 900 / 15 = 60 trees. The square
        // root spreads them evenly over the circle; without it they would crowd round the middle.
        foreach (var wood in _woods)
            for (int i = 0; i < wood.Y * wood.Y / 15; i++)
                Show("FarWood", new Vector3(wood.X, GROUND, wood.Z) + Angle.Direction(dice.Next(360)) * (wood.Y * MathF.Sqrt(dice.NextSingle())), dice.Next(360), casts: false);
    }

    /// <summary>Lamps from the first hall to the hill: the way that the run has taken.</summary>
    private static void LightWay(List<SceneObject> lamps)
    {
        const float Apart = 6.5f;
        for (int i = 1; i < _way.Length; i++)
        {
            var step = _way[i] - _way[i - 1];
            // Rounded down, so lamps stand at least 6.5 apart: the first step is 43.1 long and
            // gets 6 lamps, 7.2 apart. A step shorter than 6.5 would get none.
            int count = (int)(step.Length() / Apart);
            // Stops before the end of a step, because the next one begins with a lamp there. The
            // very last point of the way therefore has none.
            for (int n = 0; n < count; n++)
                lamps.Add(Show("FarLamp", _way[i - 1] + step * n / count));
        }
    }

    private static SinkingHill AddHill()
    {
        var o = new SceneObject("Hill");
        o.Transform.Position = Hill;
        var hill = o.Add<SinkingHill>();
        // Hill, iris, pupil, lids and lamps hang on this and move with it, while glare and shine
        // hang on the outer object and stay where they are.
        hill._top = o.AddChild("Top");
        hill._top.Add<Renderer>().Model = "FarHill";
        hill._top.AddAt("Iris", new(0, 10.6f, 0)).Add<Renderer>().Model = "FarIris";
        hill._pupil = hill._top.AddAt("Pupil", new(0, 10.8f, 0));
        hill._pupil.Add<Renderer>().Model = "FarPupil";
        hill._glare = o.AddAt("Glare", new(0, 20, 0));
        hill._glare.Add<Renderer>().Model = "FarGlare";
        // One model serves for both lids, the second turned by half a circle.
        foreach (int side in (ReadOnlySpan<int>)[0, 180])
        {
            var lid = hill._top.AddAt("Lid", new(0, -5, 0));
            lid.Transform.LocalAngles = new(0, side, 0);
            lid.Add<Renderer>().Model = "FarLid";
            hill._lids.Add(lid);
        }
        // Starts with a strength of 0, so it gives no light until that is raised.
        hill._shine = o.AddLight(new(0, 34, 0), "#D8FFF0", 0, 160);
        for (int i = 0; i < 24; i++)
        {
            // An oval, 49 by 28.6, with a lamp every 15 degrees: number 0 stands at x = 49, number
            // 6 at z = 28.6.
            var lamp = hill._top.AddAt("Lamp", new Vector3(MathF.Cos(i * MathF.Tau / 24) * 49, 14.6f, MathF.Sin(i * MathF.Tau / 24) * 28.6f));
            hill._lamps.Add(lamp.Add<Renderer>());
            hill._lamps[^1].Model = "FarLamp";
        }
        return hill;
    }

    private static SceneObject Show(string model, Vector3 place, float yaw = 0, bool casts = true)
    {
        var o = new SceneObject(model);
        (o.Transform.Position, o.Transform.Angles) = (place, new(0, yaw, 0));
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Cast) = (model, casts);
        return o;
    }
}
