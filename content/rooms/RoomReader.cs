/*
 * Turns lines of text into rooms, wholly within the constructor, with _next as the shared cursor
 * that only moves forward. Lines before the first part set the style, litter and letters that the
 * parts start from. ReadPart then takes a head, the map under it and the lines below, and has
 * MapReader fill the room; Add keeps it if RoomRules finds no fault. An error is noted and ends
 * its part, and reading goes on at the next one.
 */
namespace Drossen.Content;

/// <summary>Reads the parts of one file; README.md tells how they are written. A faulty part is left out.</summary>
internal sealed class RoomReader
{
    private readonly string _level, _file;
    private readonly string[] _lines;
    private readonly List<string> _errors;
    private LevelStyle _style;
    private IReadOnlyList<string> _litter = ["Rubble", "Rubble", "Rubble", "Paper", "Paper", "Debris"];
    private int _next;

    internal RoomReader(string level, string file, string[] lines, Letters? common, List<string> errors, LevelStyle? style = null)
    {
        (_level, _file, _lines, _errors, Letters) = (level, file, lines, errors, new(common));
        // A style passed in wins over that of the level; a `style` line replaces either for the
        // parts below.
        _style = style ?? Levels.Find(level)?.Style ?? new();
        while (_next < _lines.Length)
            try
            {
                if (Take() is not { } line)
                    continue;
                if (line.First == "part")
                    Add(ReadPart(line));
                else if (line.First == "style")
                    _style = Style(line, line.Word("the style"));
                else if (line.First == "litter")
                    _litter = [.. line.Rest];
                else if (!Letters.Read(line))
                    throw line.Wrong($"\"{line.First}\" means nothing before the first part");
            }
            catch (TextError e)
            {
                _errors.Add(e.Message);
                // The cursor is already past the line that failed, so a faulty head is not read
                // again. After a fault before the first part, the remaining common lines are
                // skipped too.
                while (!IsAtPart)
                    _next++;
            }
    }

    internal List<Room> Rooms { get; } = [];
    /// <summary>Those that stand before the first part.</summary>
    internal Letters Letters { get; }

    /// <summary>
    /// The raw line must begin with the word and a space: an indented `part` does not end the part
    /// above it.
    /// </summary>
    private bool IsAtPart => _next >= _lines.Length || _lines[_next].StartsWith("part ");

    private void Add(Room room)
    {
        // One new error, in the room or in a variant, leaves out the room with all its variants.
        int known = _errors.Count;
        RoomRules.Check(room, _errors);
        foreach (var other in room.Variants)
            RoomRules.Check(other, _errors);
        if (_errors.Count == known)
            Rooms.Add(room);
    }

    private TextLine? Take()
    {
        var line = TextLine.Of(_file, _next + 1, _lines[_next]);
        _next++;
        line?.Start();
        return line;
    }

    private static LevelStyle Style(TextLine line, string name) =>
        LevelStyles.Find(name) ?? throw line.Wrong($"there is no style {name}");

    private Room ReadPart(TextLine head)
    {
        var room = ReadHead(head);
        int firstRow = _next;
        // Rows are taken raw, since spaces in them are cells; the first blank line ends the map.
        while (_next < _lines.Length && _lines[_next].Trim().Length > 0)
            _next++;
        var rows = _lines[firstRow.._next];
        if (rows.Length == 0)
            throw head.Wrong("the map must begin on the next line");
        // A copy, so that letters given below this map end with the part. They must be read before
        // MapReader needs them.
        var letters = new Letters(Letters);
        bool isOver = ReadLines(room, letters, rows);
        new MapReader(room, letters, rows).Read();
        while (!isOver)
        {
            // A variant rereads the same head and map, and starts from the scripts, happenings and
            // letters of the first version, not from those of the variant before it.
            var other = ReadHead(head);
            other.Scripts.AddRange(room.Scripts);
            other.Happenings.AddRange(room.Happenings);
            var own = new Letters(letters);
            isOver = ReadLines(other, own, rows);
            new MapReader(other, own, rows).Read();
            room.Variants.Add(other);
        }
        return room;
    }

    private Room ReadHead(TextLine head)
    {
        head.Start();
        var room = new Room(_level, head.Word("the name of the part"), head) { Style = _style, Litter = _litter };
        while (!head.IsAtEnd)
            ReadOption(room, head);
        return room;
    }

    /// <summary>Reads the lines below the map. Returns false at `or`, where a variant of the part begins.</summary>
    private bool ReadLines(Room room, Letters letters, string[] map)
    {
        while (!IsAtPart)
            if (Take() is { } line)
                if (line.First == "or")
                    return false;
                else if (line.First == "script")
                    room.Scripts.Add(line);
                else if (line.First is "when" or "then")
                    room.Happenings.Add(line);
                else if (!letters.Read(line, map))
                    throw line.Wrong($"\"{line.First}\" is no letter of the map");
        return true;
    }

    private static void ReadOption(Room room, TextLine head)
    {
        var (key, value) = head.Option();
        switch (key)
        {
            case "mandatory": room.IsMandatory = true; break;
            case "alone": room.IsAlone = true; break;
            case "across": room.Turns = 2; break;
            case "upright": room.Turns = 1; break;
            case "style": room.Style = Style(head, value); break;
            case "zoom": room.Zoom = (int)head.Parse(value, key); break;
            case "litter": room.LitterCount = (int)head.Parse(value, key); break;
            case "index":
                // `2..5` gives 2 and 5; a lone `3` is both the first and the last piece, so both
                // ends are 3.
                string[] ends = value.Split("..");
                (room.MinIndex, room.MaxIndex) = ((int)head.Parse(ends[0], key), (int)head.Parse(ends[^1], key));
                break;
            default: throw head.Wrong($"a part has no \"{key}\"");
        }
    }
}
