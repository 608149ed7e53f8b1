namespace Drossen.Content;

/// Levels that only the workbench knows: a run ends before them. One that can be played from start to exit moves to `LevelScenes`.
internal static class ComingLevels
{
    private static readonly Dictionary<string, Action> _scenes = new()
    {
        ["Level2"] = () => LevelScenes.Add<Level2>("Level2", "Ambient/industrial-complex"),
        ["Level3"] = () => LevelScenes.Add<Level3>("Level3", "Ambient/woods"),
        ["Level4"] = Barge,
        ["Level5"] = () => LevelScenes.Add<Level5>("Level5", "Ambient/industrial-complex"),
        ["Level5Special"] = () => LevelScenes.Add<Level5Special>("Level5Special", "Ambient/industrial-complex"),
        ["Level6"] = () => LevelScenes.Add<GenericLevel>("Level6", "Ambient/industrial-complex"),
        ["Level7"] = () => LevelScenes.Add<GenericLevel>("Level7", "Ambient/industrial-complex"),
        ["Level8A"] = () => LevelScenes.Add<Level8A>("Level8A", "Ambient/industrial-complex"),
        ["Level8B"] = () => LevelScenes.Add<GenericLevel>("Level8B", "Ambient/laboratories"),
        ["Level9"] = () => LevelScenes.Add<GenericLevel>("Level9", "Ambient/laboratories"),
    };

    /// Makes a scene of it, where it is one of them.
    internal static void Open(string level)
    {
        if (_scenes.TryGetValue(level, out var build))
            Scenes.Register(level, build);
    }

    /// One hand-made deck instead of many parts.
    private static void Barge()
    {
        var deck = Templates.Create("Levels/Level4/BargeDeck")!;
        var level = deck.Add<Level4>();
        (level._playerSpawnPoint, level._baseAmbientAudioClip) = (deck.Child("Misc/PlayerSpawnPoint")!, "Ambient/industrial-complex");
        deck.Add<Thunderstorm>()._air = LevelStyles.Barge.Air!;
    }
}
