/*
 * Builds a level's scene when it is opened: first the names noted while reading are checked, then
 * either the room that stands alone is created as a map, or a LevelBuilder is set up. Build then
 * gives ambience and eerie sounds to the object that either way returns.
 */
namespace Drossen.Content;

/// <summary>The scene of a level: one hand-made map, or a builder that puts parts together.</summary>
internal static class LevelScenes
{
    internal static void Build(Level level)
    {
        level.CheckNames();
        var o = Rooms.Of(level.Id).FirstOrDefault(room => room.IsAlone) is { } map ? AddMap(level, map) : AddParts(level);
        if (o.Get<LevelFlow>() is { } flow)
            (flow._baseAmbientAudioClip, flow._baseAmbientVolume) = (level.Ambience, level.AmbienceVolume);
        if (o.Get<AbstractDailyChallengeRoom>() is { } room)
            (room._baseAmbientAudioClip, room._baseAmbientVolume) = (level.Ambience, level.AmbienceVolume);
        if (level.EerieSounds.Count > 0)
            AddEerieSounds(o, level.EerieSounds);
    }

    /// <summary>The class that bears the level's name.</summary>
    private static Type? ScriptOf(Level level) => typeof(LevelFlow).Assembly.GetType("Drossen." + level.Id);

    /// <summary>Without a class of its name, the map itself names its script.</summary>
    private static SceneObject AddMap(Level level, Room map)
    {
        var o = Templates.Create(map.Path)!;
        // A class of the level's name must derive from AbstractWaveLevel here, or the cast throws;
        // AddParts asks for AbstractLevel instead.
        if (ScriptOf(level) is { } script)
            ((AbstractWaveLevel)o.Add(script))._playerSpawnPoint = o.Child("Misc/PlayerSpawnPoint")!;
        return o;
    }

    private static SceneObject AddParts(Level level)
    {
        // Without a class of the level's name, GenericLevel takes its place. The script sits on
        // the builder's own object.
        var builder = AddBuilder(level.Id);
        ((AbstractLevel)builder.Object.Add(ScriptOf(level) ?? typeof(GenericLevel)))._levelBuilder = builder;
        return builder.Object;
    }

    private static void AddEerieSounds(SceneObject o, List<string> names)
    {
        var sounds = o.Add<RandomEerieSounds>();
        (sounds._audioSource, sounds._sounds) = (o.Add<AudioSource>(), [.. names]);
    }

    internal static LevelBuilder AddBuilder(string level)
    {
        var builder = new SceneObject("Level").Add<LevelBuilder>();
        // The level must be registered already. Names given twice stay twice, which keeps their
        // weight.
        builder._closingElements = [.. Levels.Find(level)!.Closings.Select(name => "Objects/Misc/" + name)];
        return builder;
    }
}
