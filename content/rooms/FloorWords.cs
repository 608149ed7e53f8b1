using System.Text.RegularExpressions;

namespace Drossen.Content;

/// Words that are painted on the floor of a part, and the room they take up there: as the map has them, and turned by a quarter.
internal sealed class FloorWords
{
    private const string WORDS = "Objects/Props/Words", TUTORIAL = "Objects/Props/TutorialText", GUEST = "Objects/Props/GuestName";
    /// What keys and actions are reckoned with, the longest of all languages: they differ with the player.
    private const string ANY_KEY = "SPACE", ANY_ACTION = "ИСПОЛЬЗОВАТЬ", ANY_NAME = "KATHARINA LONG";
    private const float GIRTH = 1.5f;

    private readonly Room _room;
    private readonly Vector2 _half, _halfAcross;
    private readonly bool _fits, _fitsAcross;

    private FloorWords(Room room, Thing thing)
    {
        (_room, Thing) = (room, thing);
        string text = (thing.Sign.Text("keyboardButton") ?? thing.Sign.Text("text") ?? Longest(thing.Sign.Text("line"))).Replace("\\n", "\n").Replace("[NAME]", ANY_NAME);
        text = Regex.Replace(Regex.Replace(text, @"\[\w+\]", ANY_KEY), @"\{\w+\}", ANY_ACTION);
        _half = _halfAcross = Half(text);
        _fits = IsOnFreeFloor(_half, isAcross: false);
        _fitsAcross = IsOnFreeFloor(_half, isAcross: true);
        if (_fitsAcross)
            return;
        _halfAcross = Half(text.Replace(' ', '\n'));
        _fitsAcross = IsBroken = IsOnFreeFloor(_halfAcross, isAcross: true);
    }

    internal static List<FloorWords> In(Room room) =>
        [.. from thing in room.Things where thing.Sign.What is WORDS or TUTORIAL or GUEST && thing.Place.Y < 1 select new FloorWords(room, thing)];

    internal Thing Thing { get; }
    /// Turned by a quarter its words stand below each other, or there would be no room.
    internal bool IsBroken { get; }

    /// Beside all others.
    internal bool Fits(bool isAcross, List<FloorWords> all) =>
        (isAcross ? _fitsAcross : _fits) && all.TrueForAll(other => other == this || !Points(isAcross ? _halfAcross : _half, isAcross).Any(place => other.Covers(place, isAcross)));

    /// In the language that needs most room for it.
    private string Longest(string? id) =>
        Catalogs.ReadLines(_room.Level).Find(line => line.id == id) is { } line ? new[] { line.EN, line.RU, line.DE, line.ES, line.FR, line.IT }.MaxBy(text => Font.Width(text))! : "";

    private Vector2 Half(string text)
    {
        var lines = text.Split('\n');
        return new Vector2(lines.Max(line => Font.Width(line)), lines.Length * Font.Height) * (Thing.Sign.Number("size", 3) / Font.Height / 2);
    }

    private bool IsOnFreeFloor(Vector2 half, bool isAcross) => Points(half, isAcross).All(IsFree);

    private IEnumerable<Vector3> Points(Vector2 half, bool isAcross)
    {
        var (sin, cos) = Angle.SinCos(Thing.Yaw + (isAcross ? 90 : 0));
        for (int i = -6; i <= 6; i++)
            for (int j = -2; j <= 2; j++)
            {
                float x = half.X * i / 6, z = half.Y * j / 2;
                yield return Thing.Place + new Vector3(x * cos + z * sin, 0, z * cos - x * sin);
            }
    }

    private bool Covers(Vector3 place, bool isAcross)
    {
        var (sin, cos) = Angle.SinCos(Thing.Yaw + (isAcross ? 90 : 0));
        var (away, half) = (place - Thing.Place, isAcross ? _halfAcross : _half);
        return MathF.Abs(away.X * cos - away.Z * sin) < half.X && MathF.Abs(away.X * sin + away.Z * cos) < half.Y;
    }

    private bool IsFree(Vector3 place)
    {
        var (x, z) = _room.Cells.At(new(place.X, place.Z));
        return _room.Cells.IsFloor(x, z) && !_room.Openings.Exists(opening => IsIn(opening, place)) && !_room.Things.Exists(thing => thing.Blocks(place) || IsUsed(thing) && Vector3.Distance(thing.Place, place) < GIRTH);
    }

    /// Where its door stands, or what closes it.
    private static bool IsIn(Opening opening, Vector3 place) =>
        Vector3.Dot(opening.Place - place, Angle.Direction(opening.Angle)) < CellMap.SIZE && Vector3.Distance(opening.Place, place) < CellMap.SIZE * 2;

    /// Crates, switches, stations, and where the volunteer begins; one walks over the dead.
    private static bool IsUsed(Thing thing) => thing.Sign.What == RoomRules.START || thing.Sign.What.StartsWith("Objects/Misc/") && !thing.Sign.What.Contains("Corpse") && !thing.Sign.IsOnWall && thing.Place.Y == 0;
}
