namespace Drossen.Content;

/// The scenes of the assembled levels: a controller, and a builder with what closes the openings there.
internal static class LevelScenes
{
    private static readonly string[] EERIE_SOUNDS = ["distant-scream", "metal-groan", "pipe-knocks", "breath", "far-machine", "something-runs", "whisper", "low-moan"];
    private static readonly Dictionary<string, string[]> _closingElements = new()
    {
        ["Level0"] = ["WallIndustrial", "WallIndustrial", "ShutterIndustrial", "ShutterIndustrial", "BarricadeIndustrial", "FallenIndustrial", "WallWave"],
        ["Level1"] = ["WallLaboratories", "ShutterLaboratories", "FallenLaboratories", "WallWave", "WallWave"],
        ["Level2"] = ["WallSewers", "WallSewers", "FallenSewers", "WallWave"],
        ["Level3"] = ["ThicketWoods"],
        ["Level5"] = ["WallReactor"],
        ["Level5Special"] = ["WallSite"],
        ["Level6"] = ["WallStation", "BarricadeStation"],
        ["Level7"] = ["WallTrain"],
        ["Level8A"] = ["WallCaves", "WallCaves", "FallenCaves"],
        ["Level8B"] = ["WallOffices"],
        ["Level9"] = ["WallLastBase"],
    };

    [Scene("Level0")]
    private static void Level0() => Add<GenericLevel>("Level0", "Ambient/industrial-complex");

    [Scene("Level1")]
    private static void Level1() => Add<Level1>("Level1", "Ambient/laboratories");

    internal static void Add<T>(string name, string ambient) where T : AbstractLevel, new()
    {
        var builder = AddBuilder(name);
        var level = builder.Object.Add<T>();
        (level._levelBuilder, level._baseAmbientAudioClip) = (builder, ambient);
        var sounds = builder.Object.Add<RandomEerieSounds>();
        (sounds._audioSource, sounds._sounds) = (builder.Object.Add<AudioSource>(), [.. EERIE_SOUNDS]);
    }

    internal static LevelBuilder AddBuilder(string level)
    {
        var builder = new SceneObject("Level").Add<LevelBuilder>();
        builder._closingElements = [.. _closingElements[level].Select(name => "Objects/Misc/" + name)];
        return builder;
    }
}
