namespace Drossen.Content;

/// Reads the level.txt of a level; the README of content/rooms tells how it is written. A faulty line is said and skipped.
internal sealed class LevelReader
{
    private StyleReader? _style;

    internal LevelReader(string id, string file, string[] lines)
    {
        Level = new(id);
        for (int i = 0; i < lines.Length; i++)
            if (TextLine.Of(file, i + 1, lines[i]) is { } line)
                TextError.Report(() => Read(line));
        Finish();
    }

    internal Level Level { get; }

    private void Read(TextLine line)
    {
        line.Start();
        switch (line.First)
        {
            case "style": Finish(); _style = new(line); break;
            case "closings": Level.Closings.AddRange(line.Rest); break;
            case "eerie": Level.EerieSounds.AddRange(line.Rest); break;
            case "unfinished": Level.Unfinished.AddRange(line.Rest); break;
            case "voice": Level.Voices[line.Word("the recording")] = [.. line.Rest.Skip(1).Select(pitch => line.Parse(pitch, "pitch"))]; break;
            case "ambience": ReadAmbience(line); break;
            case "view": ReadView(line); break;
            default: (_style ?? throw line.Wrong($"\"{line.First}\" means nothing before the first style")).Read(line); break;
        }
    }

    private void Finish()
    {
        if (_style == null)
            return;
        var style = _style.Finish();
        Level.Style ??= style;
    }

    private void ReadAmbience(TextLine line)
    {
        Level.Ambience = line.Word("the music");
        while (!line.IsAtEnd)
            Level.AmbienceVolume = line.Option() is ("volume", var value) ? line.Parse(value, "volume") : throw line.Wrong("ambience has a volume, and nothing else");
    }

    /// `view Level0GeneratorRoom 27,11,-5 -2,-3,15`: where the eye is in the part, and what it looks at.
    private void ReadView(TextLine line) =>
        Level.Scenery = new(line.Word("the part"), line.Triple(line.Word("the place of the eye"), "place"), line.Triple(line.Word("what it looks at"), "place"));
}
