/*
 * Turns the lines of one level.txt into a Level. The constructor hands each line to Read, which
 * chooses by its first word; a word it does not know belongs to the style begun last, so the order
 * of lines matters there. Names of other things are only noted through Level.Expect, and
 * Level.CheckNames looks them up later.
 */
namespace Drossen.Content;

/// <summary>Reads the level.txt of a level; the README of content/rooms tells how it is written. A faulty line is said and skipped.</summary>
internal sealed class LevelReader
{
    /// <summary>The lines of the style that comes last so far.</summary>
    private List<TextLine>? _style;

    internal LevelReader(string id, string file, string[] lines)
    {
        // Must stand before the loop, as the readers write straight into it.
        Level = new(id);
        for (int i = 0; i < lines.Length; i++)
            if (TextLine.Of(file, i + 1, lines[i]) is { } line)
                TextError.Report(() => Read(line));
    }

    internal Level Level { get; }

    private void Read(TextLine line)
    {
        line.Start();
        switch (line.First)
        {
            case "style": BeginStyle(line); break;
            case "closings": ReadNames(line, Level.Closings, "closing", name => Templates.Exists("Objects/Misc/" + name)); break;
            case "eerie": ReadNames(line, Level.EerieSounds, "sound", name => IsSound("Audio/Sfx/Environment/Eerie/" + name)); break;
            case "ambience": ReadAmbience(line); break;
            case "voice": ReadVoice(line); break;
            case "view": ReadView(line); break;
            default: (_style ?? throw line.Wrong($"\"{line.First}\" means nothing before the first style")).Add(line); break;
        }
    }

    /// <summary>
    /// The new list is taken before the name is read or refused. So the lines under a faulty or
    /// doubled style gather in a list that nobody reads, instead of spilling into the style above.
    /// The first style accepted becomes the level's own.
    /// </summary>
    private void BeginStyle(TextLine line)
    {
        _style = [line];
        string name = line.Word("the name of the style");
        LevelStyles.Add(name, line, _style);
        Level.StyleName ??= name;
    }

    private static bool IsSound(string path) => Sounds.Find(path) != null;

    private void ReadNames(TextLine line, List<string> names, string what, Func<string, bool> exists)
    {
        foreach (string name in line.Rest)
        {
            names.Add(name);
            Level.Expect(line, what, name, exists);
        }
    }

    /// <summary>`voice Level9_Item6 214 47`: two who speak in turn.</summary>
    private void ReadVoice(TextLine line)
    {
        // A second line for the same recording replaces the pitches of the first. A line without
        // pitches leaves an empty array.
        string item = line.Word("the recording");
        List<float> voices = [];
        while (!line.IsAtEnd)
            voices.Add(line.Number("the pitch"));
        Level.Voices[item] = [.. voices];
        Level.Expect(line, "item", item, id => GameData.ItemsData.items.Exists(known => known.id == id));
    }

    /// <summary>
    /// Music is stored before the options are read, so a wrong option costs only the volume, which
    /// then stays at what it was.
    /// </summary>
    private void ReadAmbience(TextLine line)
    {
        Level.Ambience = line.Word("the music");
        Level.Expect(line, "music", Level.Ambience, name => IsSound("Audio/Music/" + name));
        while (!line.IsAtEnd)
            Level.AmbienceVolume = line.Option() is ("volume", var value) ? line.Parse(value, "volume") : throw line.Wrong("ambience has a volume, and nothing else");
    }

    /// <summary>`view Level0GeneratorRoom 27,11,-5 -2,-3,15`: where the eye is in the part, and what it looks at.</summary>
    private void ReadView(TextLine line)
    {
        // Arguments are read from left to right, which is the order of the words on the line.
        var view = new Level.View(line.Word("the part"), line.Triple(line.Word("the place of the eye"), "place"), line.Triple(line.Word("what it looks at"), "place"));
        Level.Scenery = view;
        Level.Expect(line, "part", view.Room, name => Rooms.Find($"Levels/{Level.Id}/{name}") != null);
    }
}
