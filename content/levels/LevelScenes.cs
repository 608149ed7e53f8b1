namespace Drossen.Content;

/// The scene of a level: one hand-made map, or a builder that puts parts together. Its script is the class that bears its name.
internal static class LevelScenes
{
    internal static void Build(Level level)
    {
        if (Rooms.Of(level.Id).FirstOrDefault(room => room.IsAlone) is { } map)
            AddMap(level, map);
        else
            AddParts(level);
    }

    private static void AddMap(Level level, Room map)
    {
        var o = Templates.Create(map.Path)!;
        AddScript<AbstractWaveLevel>(level, o, null)._playerSpawnPoint = o.Child("Misc/PlayerSpawnPoint")!;
    }

    private static void AddParts(Level level)
    {
        var builder = AddBuilder(level.Id);
        AddScript<AbstractLevel>(level, builder.Object, typeof(GenericLevel))._levelBuilder = builder;
    }

    private static T AddScript<T>(Level level, SceneObject o, Type? usual) where T : LevelFlow
    {
        var type = typeof(LevelFlow).Assembly.GetType("Drossen." + level.Id) ?? usual ?? throw new InvalidOperationException($"{level.Id} is one map, and needs a script of its name.");
        var script = (T)o.Add(type);
        (script._baseAmbientAudioClip, script._baseAmbientVolume) = (level.Ambience, level.AmbienceVolume);
        if (level.Unfinished.Count > 0)
            o.Add<UnfinishedObjectives>()._ids = level.Unfinished;
        if (level.EerieSounds.Count == 0)
            return script;
        var sounds = o.Add<RandomEerieSounds>();
        (sounds._audioSource, sounds._sounds) = (o.Add<AudioSource>(), [.. level.EerieSounds]);
        return script;
    }

    internal static LevelBuilder AddBuilder(string level)
    {
        var builder = new SceneObject("Level").Add<LevelBuilder>();
        builder._closingElements = [.. Levels.Find(level)!.Closings.Select(name => "Objects/Misc/" + name)];
        return builder;
    }
}
