using System.Text.RegularExpressions;

namespace Drossen.Content;

/// <summary>Words that are painted on the floor of a part, and the room they take up there: as the map has them, and turned by a quarter.</summary>
internal sealed class FloorWords
{
    private const string WORDS = "Objects/Props/Words", TUTORIAL = "Objects/Props/TutorialText", GUEST = "Objects/Props/GuestName", SECTOR = "Objects/Props/SectorLabel";
    /// <summary>What keys and actions are reckoned with, the longest of all languages: they differ with the player.</summary>
    private const string ANY_KEY = "SPACE", ANY_ACTION = "ИСПОЛЬЗОВАТЬ", ANY_NAME = "KATHARINA LONG";
    private const float GIRTH = 1.5f;
    /// <summary>Half the size of a sector's label, which is a number with a word above it.</summary>
    private static readonly Vector2 _sectorHalf = new(3, 5);

    private const float FARTHEST = 6, STEP = 2;
    private static readonly float[] _scales = [1, 0.85f, 0.7f];

    private readonly Room _room;
    private readonly string _text;
    private readonly bool _fits;

    private FloorWords(Room room, Thing thing)
    {
        (_room, Thing) = (room, thing);
        string text = (thing.Meaning.Text("keyboardButton") ?? thing.Meaning.Text("text") ?? Longest(thing.Meaning.Text("line"))).Replace("\\n", "\n").Replace("[NAME]", ANY_NAME);
        _text = Regex.Replace(Regex.Replace(text, @"\[\w+\]", ANY_KEY), @"\{\w+\}", ANY_ACTION);
        (Place, Half) = (thing.Place, HalfOf(_text));
        _fits = IsOnFreeFloor();
    }

    internal static List<FloorWords> In(Room room) =>
        [.. from thing in room.Things where thing.Meaning.What is WORDS or TUTORIAL or GUEST or SECTOR && thing.Place.Y < 1 select new FloorWords(room, thing)];

    internal Thing Thing { get; }
    internal bool IsAcross { get; private set; }
    /// <summary>Its words stand below each other.</summary>
    internal bool IsBroken { get; private set; }
    internal float Scale { get; private set; } = 1;
    internal Vector3 Place { get; private set; }
    private Vector2 Half { get; set; }

    /// <summary>Beside all others, as the map has them.</summary>
    internal bool Fits(List<FloorWords> all) => _fits && IsBeside(all);

    /// <summary>As large and as near as there is room for it; where there is none they stay as they are.</summary>
    internal bool TurnAcross(List<FloorWords> all)
    {
        IsAcross = true;
        foreach (float scale in _scales)
            foreach (var aside in _asides)
                foreach (bool isBroken in new[] { false, true })
                {
                    (Scale, Place, IsBroken, Half) = (scale, Thing.Place + aside, isBroken, HalfOf(isBroken ? _text.Replace(' ', '\n') : _text) * scale);
                    if (IsOnFreeFloor() && IsBeside(all))
                        return true;
                }
        (IsAcross, Scale, Place, IsBroken, Half) = (false, 1, Thing.Place, false, HalfOf(_text));
        return false;
    }

    private static readonly List<Vector3> _asides = [..
        from x in Steps() from z in Steps()
        let aside = new Vector3(x, 0, z)
        where aside.Length() <= FARTHEST
        orderby aside.Length()
        select aside];

    private static IEnumerable<float> Steps()
    {
        for (float step = -FARTHEST; step <= FARTHEST; step += STEP)
            yield return step;
    }

    private bool IsBeside(List<FloorWords> all) => all.TrueForAll(other => other == this || !Points().Any(other.Covers));

    /// <summary>In the language that needs most room for it.</summary>
    private string Longest(string? id) =>
        Catalogs.ReadLines(_room.Level).Find(line => line.id == id) is { } line ? new[] { line.EN, line.RU, line.DE, line.ES, line.FR, line.IT }.MaxBy(text => Font.Width(text))! : "";

    private Vector2 HalfOf(string text)
    {
        if (Thing.Meaning.What == SECTOR)
            return _sectorHalf;
        var lines = text.Split('\n');
        return new Vector2(lines.Max(line => Font.Width(line)), lines.Length * Font.Height) * (Thing.Meaning.Number("size", 3) / Font.Height / 2);
    }

    private bool IsOnFreeFloor() => Points().All(IsFree);

    private IEnumerable<Vector3> Points()
    {
        var (sin, cos) = Angle.SinCos(Yaw);
        for (int i = -6; i <= 6; i++)
            for (int j = -2; j <= 2; j++)
            {
                float x = Half.X * i / 6, z = Half.Y * j / 2;
                yield return Place + new Vector3(x * cos + z * sin, 0, z * cos - x * sin);
            }
    }

    private float Yaw => Thing.Yaw + (IsAcross ? 90 : 0);

    private bool Covers(Vector3 place)
    {
        var (sin, cos) = Angle.SinCos(Yaw);
        var away = place - Place;
        return MathF.Abs(away.X * cos - away.Z * sin) < Half.X && MathF.Abs(away.X * sin + away.Z * cos) < Half.Y;
    }

    private bool IsFree(Vector3 place)
    {
        var (x, z) = _room.Cells.At(new(place.X, place.Z));
        return _room.Cells.IsFloor(x, z) && !_room.Openings.Exists(opening => IsIn(opening, place)) && !_room.Things.Exists(thing => thing.Blocks(place) || IsUsed(thing) && Vector3.Distance(thing.Place, place) < GIRTH);
    }

    /// <summary>Where its door stands, or what closes it.</summary>
    private static bool IsIn(Opening opening, Vector3 place) =>
        Vector3.Dot(opening.Place - place, Angle.Direction(opening.Angle)) < CellMap.SIZE && Vector3.Distance(opening.Place, place) < CellMap.SIZE * 2;

    /// <summary>Crates, switches, stations, and where the volunteer begins; one walks over the dead.</summary>
    private static bool IsUsed(Thing thing) => thing.Meaning.What == RoomRules.START || thing.Meaning.What.StartsWith("Objects/Misc/") && !thing.Meaning.What.Contains("Corpse") && !thing.Meaning.IsOnWall && thing.Place.Y == 0;
}
