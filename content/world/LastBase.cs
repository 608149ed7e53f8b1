namespace Drossen.Content;

/// <summary>What only the last base has.</summary>
internal static class LastBase
{
    /// <summary>The plate of a generator; the map sets the machine behind it.</summary>
    [Template("Objects/Misc/SSLWGenerator")]
    private static void Generator(SceneObject o)
    {
        Switches.Add<SSLWGenerator>(o, "GeneratorPlate", new(0, 3.5f, -0.3f));
        var plate = o.AddAt("Port", new(0, 0.06f, 4.6f));
        plate.Transform.LocalAngles = new(0, 180, 0);
        Dressing.Words(plate);
        var words = o.Get<SSLWGenerator>()!._plate = plate.Child("Text")!.Get<WorldText>()!;
        (words.Text, words.Size, words.Color) = ("", 2.6f, Color.Parse("#59E8FF"));
    }

    /// <summary>Feels like a finger.</summary>
    [Template("Objects/Misc/NerveSwitch")]
    private static void NerveSwitch(SceneObject o) => Switches.Add<BaseSwitch>(o, "NerveKnot", new(0, 2.5f, 0));

    [Template("Objects/Misc/Level9TestRoomLaser")]
    private static void Laser(SceneObject o) => RoomLasers.Add<Level9TestRoomLaser>(o);

    [Template("Objects/Misc/Level9TestRoomLaserReceiver")]
    private static void Receiver(SceneObject o) => RoomLasers.AddReceiver<Level9TestRoomLaserReceiver>(o, "BeamEye");

    /// <summary>`power=100 color=#59E8FF`: shines as soon as the system has that much.</summary>
    [Template("Objects/Props/PowerMark")]
    private static void PowerMark(SceneObject o)
    {
        var mark = o.Add<SSLWPowerMark>();
        (mark._ring, mark._light) = (o.AddChild("Ring").Add<Renderer>(), o.AddLight(new(0, 4, 0), "#59E8FF", 1.8f, 22));
        mark._ring.Model = "PowerRing";
    }
}
