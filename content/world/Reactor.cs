namespace Drossen.Content;

/// What only the reactor and the site above it have.
internal static class Reactor
{
    /// Painted on the floor: the number of the sector.
    [Template("Objects/Props/SectorLabel")]
    private static void SectorLabel(SceneObject o)
    {
        Dressing.Words(o);
        var label = o.Child("Text")!.Get<WorldText>()!;
        (label.Text, label.Size, label.Color) = ("1", 9, Color.Parse("#C8922C"));
        o.Add<Level5SectorLabel>()._label = label;
    }
}
