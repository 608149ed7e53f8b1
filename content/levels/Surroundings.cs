namespace Drossen.Content;

/// <summary>What passes by outside. The start part of a level holds one, so that it lies along the level's way.</summary>
internal static class Surroundings
{
    /// <summary>Along its forward direction, for a floor that lies 5 above the rails.</summary>
    [Template("Objects/Outside/Tunnel")]
    private static void Tunnel(SceneObject o)
    {
        const int PIECE = 24, PIECES = 6;
        var passage = o.AddChild("Tunnel").Add<Passage>();
        (passage.Length, passage.MovesGround) = (PIECE * PIECES, true);
        for (int i = 0; i < PIECES; i++)
        {
            Add("TunnelTrack", i * PIECE, 0);
            Add("TunnelWall", i * PIECE, 0);
            Add("TunnelWall", i * PIECE, 180);
        }

        var wheels = o.AddChild("Wheels").Add<AudioSource>();
        (wheels.Clip, wheels.Loop, wheels.AutoPlay) = (Resources.Clip("Audio/Sfx/Environment/train-wheels"), true, true);
        AddRunners(o);
        AddWind(o);

        void Add(string model, float along, float yaw)
        {
            var piece = passage.Object.AddAt(model, new(0, 0, along));
            piece.Transform.LocalAngles = new(0, yaw, 0);
            var look = piece.Add<Renderer>();
            (look.Model, look.Cast) = (model, false);
        }
    }

    /// <summary>On the floor of what crosses something.</summary>
    [Template("Objects/Props/CrossingLine")]
    private static void CrossingLine(SceneObject o)
    {
        const int STOPS = 6, APART = 6;
        o.Add<Renderer>().Model = "CrossingLine";
        var line = o.Add<CrossingLine>();
        for (int i = 0; i < STOPS; i++)
        {
            var stop = o.AddAt("Stop", new((i - (STOPS - 1) / 2f) * APART, 0, 0));
            stop.Add<Renderer>().Model = "CrossingStop";
            line._stops.Add(stop);
        }
    }

    /// <summary>One lamp on each side.</summary>
    [Template("Objects/Outside/TunnelLights")]
    private static void TunnelLights(SceneObject o)
    {
        var lights = o.AddChild("Lights");
        foreach (int yaw in (ReadOnlySpan<int>)[0, 180])
        {
            var lamp = lights.AddChild("Lamp");
            lamp.Transform.LocalAngles = new(0, yaw, 0);
            var look = lamp.Add<Renderer>();
            (look.Model, look.Cast) = ("TunnelLamp", false);
            lamp.AddLight(new(15, 6, 0), "#9FE4FF", 2.6f, 30);
        }
        o.Add<FakeTunnelLights>()._lights = lights;
    }

    /// <summary>Trains on the lines that run below the halls: 13 from one to the next, from left to right. It stands 24 off the middle of a start that lies across.</summary>
    [Template("Objects/Outside/Yard")]
    private static void Yard(SceneObject o)
    {
        o.AddChild("Air").Add<BelowView>().Object.AddEffect("weather/damp", playsAtOnce: true);
        foreach (var (lane, speed, start) in (ReadOnlySpan<(float, float, float)>)[(-56.5f, 50, 0), (-30.5f, -38, 150), (-4.5f, 60, 90), (8.5f, -44, 240), (34.5f, 56, 30), (73.5f, -50, 120)])
        {
            var line = o.AddAt("Line", new(0, 0, lane)).Add<Passage>();
            (line.Speed, line.Length) = (speed, 330);
            line.Transform.LocalAngles = new(0, 90, 0);
            var train = line.Object.AddAt("Train", new(0, 0, start));
            train.Transform.LocalAngles = new(0, speed > 0 ? 180 : 0, 0);
            var look = train.Add<Renderer>();
            (look.Model, look.Cast) = ("TrainPassing", false);
            train.AddLight(new(0, -4, 0), "#FFC070", 2, 34);
        }
    }

    /// <summary>A crane turns over the site: its shadow wanders over everything.</summary>
    [Template("Objects/Outside/Crane")]
    private static void Crane(SceneObject o)
    {
        o.AddChild("Fog").Add<BelowView>().Object.AddEffect("weather/fog", playsAtOnce: true);
        var jib = o.AddAt("Jib", new(0, 24, 0));
        jib.Add<Animator>().Controller = "Crane";
        var shadow = jib.Add<Renderer>();
        (shadow.Model, shadow.IsUnseen) = ("CraneShadow", true);
    }

    /// <summary>Both stay beside the view.</summary>
    private static void AddWind(SceneObject o)
    {
        var wind = o.AddChild("Wind").Add<Passage>();
        (wind.Speed, wind.Length) = (0, 1);
        foreach (float side in (ReadOnlySpan<float>)[-14, 14])
        {
            var stream = wind.Object.AddAt("Stream", new(side, 0, 0));
            stream.Transform.LocalAngles = new(0, 180, 0);
            stream.AddEffect("weather/slipstream", playsAtOnce: true);
        }
    }

    /// <summary>Enemies that run beside the train. They are only seen.</summary>
    private static void AddRunners(SceneObject o)
    {
        var runners = o.AddChild("Runners").Add<Passage>();
        (runners.Speed, runners.Length) = (-1.5f, 110);
        foreach (var (side, along, speed) in (ReadOnlySpan<(float, float, float)>)[(13.6f, 4, 1.9f), (14.4f, 10, 2.1f), (-13.8f, 26, 2), (13.4f, 41, 1.8f), (-14.2f, 48, 2.1f), (-13.4f, 53, 1.9f), (14, 77, 2), (-13.8f, 90, 2)])
        {
            var runner = runners.Object.AddAt("Runner", new(side, -4.8f, along));
            var look = runner.Add<Renderer>();
            (look.Model, look.Cast) = ("TrainRunner", false);
            var animator = runner.Add<Animator>();
            (animator.Controller, animator.Speed) = ("Runner", speed);
        }
    }
}
