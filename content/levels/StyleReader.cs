/*
 * Turns the lines of one style text into a LevelStyle. The constructor reads the head, which may
 * fetch a known style to begin from, then the other lines in order; each picks its reader by its
 * first word and puts a changed copy into Style. Order matters, as later lines build on what
 * earlier ones left there: `fill` and `stripe` go to the pit named last, and `shell` needs an
 * outside. Readers take the fixed words of a line first and leave its key=value options to Change.
 */
namespace Drossen.Content;

/// <summary>Reads one style. It begins as the one it is like, and each line changes only what it names.</summary>
internal sealed class StyleReader
{
    /// <summary>
    /// The place of a sign in its string is the index in the style's array: `.` is floor 0 and `;`
    /// floor 3, `%` is wall 1, `_` is pit 1. Moving a sign makes it mean another entry, also for
    /// the `on` of a growth.
    /// </summary>
    private const string FLOORS = ".:,;", WALLS = "#%", PITS = "~_";

    /// <summary>What fills a pit, and the stripe round it, stand below it.</summary>
    private int _pit;
    /// <summary>
    /// False until the first growth line, so a style without any keeps the growths of the one it is
    /// like.
    /// </summary>
    private bool _hasOwnGrowths;

    /// <summary>The first line is its head. A faulty line is said and skipped.</summary>
    internal StyleReader(List<TextLine> lines)
    {
        TextError.Report(() => ReadHead(lines[0]));
        foreach (var line in lines.Skip(1))
            TextError.Report(() => Read(line));
    }

    /// <summary>
    /// Replaced as a whole, not changed in place, since it may begin as a known style that others
    /// use too.
    /// </summary>
    internal LevelStyle Style { get; private set; } = new();

    /// <summary>`style Hut like Woods height=5 bare`</summary>
    private void ReadHead(TextLine head)
    {
        head.Start();
        head.Word("the name of the style");
        if (head.Take("like"))
            Style = Known(head, head.Word("the other style"));
        // Style is set only once all options are read: if one is wrong, the others on the head are
        // lost too, but what `like` brought stays. `bare` is the reverse of HasFittings, so only
        // `bare=no` gives fittings.
        Style = Change(head, Style, (style, key, value) => key switch
        {
            "height" => style with { WallHeight = head.Parse(value, key) },
            "rough" => style with { Roughness = head.Parse(value, key) },
            "straight" => style with { Roughness = null },
            "lean" => style with { Lean = head.Parse(value, key) },
            "built" => style with { Built = Known(head, value) },
            "bare" => style with { HasFittings = value == "no" },
            _ => null,
        });
    }

    private static LevelStyle Known(TextLine line, string name) => LevelStyles.Find(name) ?? throw line.Wrong($"there is no style {name}");

    private void Read(TextLine line)
    {
        line.Start();
        // A blank is in none of the sign strings, so longer words fall through to the comparisons
        // below. `=` is a single sign as well, but ReadPart knows it.
        char sign = line.First.Length == 1 ? line.First[0] : ' ';
        if (FLOORS.Contains(sign))
            Style = Style with { Floors = With(line, Style.Floors, FLOORS.IndexOf(sign), floor => ReadFloor(line, floor)) };
        else if (WALLS.Contains(sign))
            Style = Style with { Walls = With(line, Style.Walls, WALLS.IndexOf(sign), wall => ReadFinish(line, wall)) };
        else if (PITS.Contains(sign))
            ChangePit(line, _pit = PITS.IndexOf(sign), ReadPit);
        else if (line.First == "fill")
            ChangePit(line, _pit, ReadFill);
        else if (line.First == "stripe")
            ChangePit(line, _pit, (stripe, pit) => pit with { Line = ReadFinish(stripe, pit.Line ?? default) });
        else if (line.First == "growth")
            AddGrowth(ReadGrowth(line));
        else
            Style = ReadPart(line);
        // This can only be asked after the reader has run, as the reader decides how many words it
        // takes.
        if (!line.IsAtEnd)
            throw line.Wrong($"\"{line.Next}\" means nothing here");
    }

    /// <summary>
    /// Parts that may be missing start from an empty one, but a shell needs an outside from an
    /// earlier line or from the style this one is like. The numbers of an echo are read from left
    /// to right, so their order here is their order in the text.
    /// </summary>
    private LevelStyle ReadPart(TextLine line) => line.First switch
    {
        "=" => Style with { Bridge = ReadFinish(line, Style.Bridge) },
        "railing" => Style with { Railing = ReadFinish(line, Style.Railing) },
        "trim" => Style with { Trim = ReadFinish(line, Style.Trim) },
        "ledge" => Style with { Ledge = ReadFinish(line, Style.Ledge) },
        "pipe" => Style with { Pipe = ReadFinish(line, Style.Pipe) },
        "cap" => Style with { Cap = ReadFinish(line, Style.Cap) },
        "roof" => Style with { Roof = ReadFinish(line, Style.Roof) },
        "outside" => Style with { Outside = ReadOutside(line, Style.Outside ?? new(default, 0)) },
        "shell" => Style with { Outside = ReadShell(line, Style.Outside ?? throw line.Wrong("a shell is seen from outside: tell of that first")) },
        "echo" => Style with { Echo = new(line.Number("seconds"), line.Number("share"), line.Number("brightness"), line.Number(1)) },
        "air" => Style with { Air = ReadAir(line, Style.Air ?? new()) },
        _ => throw line.Wrong($"a style has no \"{line.First}\""),
    };

    /// <summary>The first one takes the place of those taken over.</summary>
    private void AddGrowth(Growth growth)
    {
        Style = Style with { Growths = _hasOwnGrowths ? [.. Style.Growths, growth] : [growth] };
        _hasOwnGrowths = true;
    }

    /// <summary>
    /// Gives a copy of the array with one entry changed, or with one more at its end. The copy
    /// keeps the array of the style it came from as it was.
    /// </summary>
    private static T[] With<T>(TextLine line, T[] all, int index, Func<T?, T> change)
    {
        // An index equal to the length adds an entry, a greater one would leave a gap: with one
        // floor, `:` (1) makes a second, while `,` (2) is refused.
        if (index > all.Length)
            throw line.Wrong("the one before it is missing");
        var changed = new T[Math.Max(all.Length, index + 1)];
        all.CopyTo(changed, 0);
        // A new entry reaches the change as the default of its type, which for a pit is null;
        // ChangePit puts a new Pit there.
        changed[index] = change(changed[index]);
        return changed;
    }

    private void ChangePit(TextLine line, int index, Func<TextLine, Pit, Pit> read) =>
        Style = Style with { Pits = With(line, Style.Pits, index, pit => read(line, pit ?? new())) };

    /// <summary>All the options of the line, one after the other.</summary>
    private static T Change<T>(TextLine line, T thing, Func<T, string, string, T?> change) where T : class
    {
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            // Null from the change means that it does not know the key. Callers build the thing
            // before this loop starts, so its finish or other fixed words must stand before the
            // options.
            thing = change(thing, key, value) ?? throw line.Wrong($"{line.First} has no \"{key}\"");
        }
        return thing;
    }

    /// <summary>`Tiles #566062 .8 .3`: pattern, colour, gloss, wear. Where no pattern stands, it stays as it was.</summary>
    private static Finish ReadFinish(TextLine line, Finish old)
    {
        if (line.Take("none"))
            return default;
        // A capital tells a pattern from an option: in `~ depth=6` the finish stays and `depth` is
        // left for the options.
        if (line.IsAtEnd || !char.IsUpper(line.Next![0]))
            return old;
        string name = line.Word("the pattern");
        if (!Enum.TryParse<Pattern>(name, out var pattern))
            throw line.Wrong($"there is no pattern {name}");
        // Built anew, not from the old finish: gloss, wear and spread that are not given fall back
        // to their defaults. The numbers count by position, so wear can't be given without gloss.
        var finish = new Finish(pattern, ReadColor(line, line.Word("the colour")));
        if (line.IsAtNumber)
            finish = finish with { Gloss = line.Number("gloss") };
        if (line.IsAtNumber)
            finish = finish with { Wear = line.Number("wear") };
        return finish;
    }

    /// <summary>
    /// Looks only at the shape, a # and six characters, before Color.Parse gets it; `#FFF` is
    /// refused here.
    /// </summary>
    private static Color ReadColor(TextLine line, string text) => text is ['#', _, _, _, _, _, _] ? Color.Parse(text) : throw line.Wrong($"a colour looks like #566062, not \"{text}\"");

    private static Finish ReadFloor(TextLine line, Finish old)
    {
        var finish = ReadFinish(line, old);
        // The spread also works without a pattern: `: spread=.5` keeps the old finish and changes
        // just that. One option is read; anything after it is refused by the check at the end of
        // Read.
        return line.IsAtEnd ? finish : line.Option() is ("spread", var value) ? finish with { Spread = line.Parse(value, "spread") } : throw line.Wrong("a floor may only spread");
    }

    private static Pit ReadPit(TextLine line, Pit old) => Change(line, old with { Ground = ReadFinish(line, old.Ground) }, (pit, key, value) => key switch
    {
        "depth" => pit with { Depth = line.Parse(value, key) },
        "bank" => pit with { Bank = line.Parse(value, key) },
        "railing" => pit with { HasRailing = value != "no" },
        "tracks" => pit with { HasTracks = value != "no" },
        _ => null,
    });

    /// <summary>
    /// Works on the pit that `~` or `_` named last, or on the first if none was named. Of the
    /// triple for `drift`, only X and Y are used.
    /// </summary>
    private static Pit ReadFill(TextLine line, Pit old) => Change(line, old with { Surface = ReadFinish(line, old.Surface ?? default) }, (pit, key, value) => key switch
    {
        "level" => pit with { Level = line.Parse(value, key) },
        "drift" => pit with { Drift = line.Triple(value, key) is var drift ? new(drift.X, drift.Y) : default },
        "dries" => pit with { CanRunDry = value != "no" },
        _ => null,
    });

    private static Outside ReadOutside(TextLine line, Outside old) => Change(line, old with { Ground = ReadFinish(line, old.Ground) }, (outside, key, value) => key switch
    {
        "height" => outside with { Height = line.Parse(value, key) },
        "keel" => outside with { Keel = line.Parse(value, key) },
        "columns" => outside with { HasColumns = value != "no" },
        _ => null,
    });

    private static Outside ReadShell(TextLine line, Outside old) => Change(line, old with { Shell = ReadFinish(line, old.Shell) }, (outside, key, value) =>
        key == "depth" ? outside with { WallDepth = line.Parse(value, key) } : null);

    /// <summary>`growth Fir 5 share=.85 away=3.4`: a model, and how far they stand apart.</summary>
    private static Growth ReadGrowth(TextLine line) => Change(line, new Growth(line.Word("the model"), line.Number("spacing")), (growth, key, value) => key switch
    {
        "share" => growth with { Share = line.Parse(value, key) },
        "size" => growth with { Size = line.Parse(value, key) },
        "away" => growth with { Away = line.Parse(value, key) },
        "reach" => growth with { Reach = line.Parse(value, key) },
        "sway" => growth with { Sway = line.Parse(value, key) },
        "casts" => growth with { Casts = value != "no" },
        "on" when value.Length == 1 && FLOORS.Contains(value[0]) => growth with { Floor = FLOORS.IndexOf(value[0]) },
        _ => null,
    });

    private static Atmosphere ReadAir(TextLine line, Atmosphere old)
    {
        // An Atmosphere is changed in place below, so this copy protects the one that the other
        // style still holds. A property that is not copied here would be lost by any `air` line.
        var air = new Atmosphere { AmbientBelow = old.AmbientBelow, AmbientAbove = old.AmbientAbove, KeyColor = old.KeyColor, KeyDirection = old.KeyDirection, Fog = old.Fog, FogColor = old.FogColor };
        // The first argument is `air` itself and can be ignored; null still stands for an unknown
        // key.
        return Change(line, air, (_, key, value) =>
        {
            switch (key)
            {
                case "below": air.AmbientBelow = ReadColor(line, value); break;
                case "above": air.AmbientAbove = ReadColor(line, value); break;
                case "key": air.KeyColor = ReadColor(line, value); break;
                case "from": air.KeyDirection = line.Triple(value, key); break;
                case "fog": air.Fog = line.Parse(value, key); break;
                case "far": air.FogColor = ReadColor(line, value); break;
                default: return null;
            }
            return air;
        });
    }
}
