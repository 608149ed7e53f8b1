namespace Drossen.Content;

/// <summary>What holds for a whole level, as its level.txt tells it.</summary>
internal sealed class Level(string id)
{
    internal readonly record struct View(string Room, Vector3 From, Vector3 At);

    internal string Id => id;
    /// <summary>Of parts that name no other style.</summary>
    internal string? StyleName;
    /// <summary>What closes openings that lead nowhere. One that stands there twice comes twice as often.</summary>
    internal readonly List<string> Closings = [];
    internal string Ambience = "";
    internal float AmbienceVolume = 0.5f;
    /// <summary>One of them is heard now and then.</summary>
    internal readonly List<string> EerieSounds = [];
    /// <summary>What lies faint behind the words of the screens before it.</summary>
    internal View? Scenery;
    /// <summary>In Hz, by the story items that are recordings.</summary>
    internal readonly Dictionary<string, float[]> Voices = [];
    private readonly List<(TextLine Line, string What, string Name, Func<string, bool> Exists)> _names = [];

    internal LevelStyle? Style => StyleName == null ? null : LevelStyles.Find(StyleName);

    /// <summary>That a name leads to something is looked at when the level is first needed: only then all is there.</summary>
    internal void Expect(TextLine line, string what, string name, Func<string, bool> exists) => _names.Add((line, what, name, exists));

    internal void CheckNames()
    {
        foreach (var (line, what, name, exists) in _names)
            if (!exists(name))
                Log.Error(line.Wrong($"there is no {what} {name}").Message);
        _names.Clear();
    }
}
