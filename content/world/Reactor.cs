namespace Drossen.Content;

/// <summary>What only the reactor and the site above it have.</summary>
internal static class Reactor
{
    /// <summary>Painted on the floor: the number of the sector, and the word, or it looks like a part of some code.</summary>
    [Template("Objects/Props/SectorLabel")]
    private static void SectorLabel(SceneObject o)
    {
        Dressing.Words(o);
        var label = o.Child("Text")!.Get<WorldText>()!;
        (label.Text, label.Size, label.Color) = ("1", 9, Color.Parse("#F0C050"));
        o.Add<Level5SectorLabel>()._label = label;
        var word = o.AddAt("Word", new(0, 0, 4));
        Dressing.Words(word);
        var name = word.Child("Text")!.Get<WorldText>()!;
        (name.Text, name.Size, name.Color) = ("SECTOR", 2, label.Color);
    }

    /// <summary>`powerSwitch=s` names what wakes it.</summary>
    [Template("Objects/Misc/Level5ReactorRoomLaser")]
    private static void Laser(SceneObject o) => RoomLasers.Add<Level5ReactorRoomLaser>(o);

    [Template("Objects/Misc/Level5ReactorRoomLaserReceiver")]
    private static void Receiver(SceneObject o) => RoomLasers.AddReceiver<Level5ReactorRoomLaserReceiver>(o);
}
