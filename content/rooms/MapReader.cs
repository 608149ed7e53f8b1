namespace Drossen.Content;

/// <summary>Makes the cells, openings and things of a part from the rows of its map.</summary>
internal sealed class MapReader(Room room, Letters letters, string[] rows)
{
    /// <summary>The letters of the style's floors, in their order.</summary>
    private const string Finishes = ".:,;";
    /// <summary>The speed of water at cells that give its direction, in units a second.</summary>
    private const float FLOW = 6;

    private readonly int _width = rows.Max(row => row.TrimEnd().Length);
    private Outline? _outline;

    /// <summary>The letter of a cell. The first row of the text is the top one, which has the largest z.</summary>
    private char At(int x, int z)
    {
        if (z < 0 || z >= rows.Length || x < 0)
            return ' ';
        string row = rows[rows.Length - 1 - z];
        return x < row.Length ? row[x] : ' ';
    }

    internal void Read()
    {
        var (originX, originZ) = FindOrigin();
        room.Cells = new(_width, rows.Length) { OriginX = originX, OriginZ = originZ };
        for (int z = 0; z < rows.Length; z++)
            for (int x = 0; x < _width; x++)
                room.Cells[x, z] = Cell(x, z);
        for (int z = 0; z < rows.Length; z++)
            for (int x = 0; x < _width; x++)
                if (At(x, z) == '+')
                    AddOpening(x, z);
                else
                    foreach (var meaning in letters[At(x, z)])
                        AddThing(meaning, x, z);
        room.Cells.SettleFlow();
    }

    private (int X, int Z) FindOrigin()
    {
        for (int z = 0; z < rows.Length; z++)
            if (rows[rows.Length - 1 - z].IndexOf('@') is >= 0 and var x)
                return (x, z);
        throw room.Wrong("mark a cell near the middle with @");
    }

    private Cell Cell(int x, int z) => At(x, z) switch
    {
        ' ' => default,
        '#' => new(CellKind.Wall),
        '%' => new(CellKind.Wall, 1),
        '*' => new(CellKind.Pillar),
        '~' => new(CellKind.Pit),
        '_' => new(CellKind.Pit, 1),
        '<' => new(CellKind.Pit, Flow: new(-FLOW, 0)),
        '>' => new(CellKind.Pit, Flow: new(FLOW, 0)),
        '^' => new(CellKind.Pit, Flow: new(0, FLOW)),
        '!' => new(CellKind.Pit, Flow: new(0, -FLOW)),
        '=' => new(CellKind.Bridge),
        var floor when Finishes.IndexOf(floor) is >= 0 and var finish => finish < room.Style.Floors.Length || room.IsShared ? Floor(finish) : throw room.Wrong(x, z, $"the style has no floor {floor}"),
        '+' => Floor(1),
        '@' => Floor(FinishUnder(x, z)),
        var letter when letters[letter] is [var meaning, ..] =>
            meaning.IsOnWall ? new(CellKind.Wall, WallUnder(x, z))
            : meaning.IsOverPit ? new(CellKind.Pit, PitUnder(x, z))
            : IsOnBridge(x, z) ? new(CellKind.Bridge)
            : Floor(FinishUnder(x, z)),
        var letter when letters.Knows(letter) => Floor(FinishUnder(x, z)),
        var letter => throw room.Wrong(x, z, $"nobody says what {letter} is"),
    };

    /// <summary>Styles may have fewer floors than there are letters: then the last one is used.</summary>
    private Cell Floor(int finish) => new(CellKind.Floor, (byte)Math.Min(finish, room.Style.Floors.Length - 1));

    private bool IsBetween(int x, int z, char what) => At(x - 1, z) == what && At(x + 1, z) == what || At(x, z - 1) == what && At(x, z + 1) == what;

    private bool IsOnBridge(int x, int z) => IsBetween(x, z, '=');
    private byte PitUnder(int x, int z) => (byte)(IsBetween(x, z, '_') ? 1 : 0);
    /// <summary>An object on a wall between two `%` belongs to a wall of the second kind.</summary>
    private byte WallUnder(int x, int z) => (byte)(room.Style.Built != null && IsBetween(x, z, '%') ? 1 : 0);

    /// <summary>The floor under an object: that of both neighbours in a row or column, if they agree.</summary>
    private byte FinishUnder(int x, int z)
    {
        if (At(x, z + 1) == At(x, z - 1) && Finishes.IndexOf(At(x, z + 1)) is > 0 and var upright)
            return (byte)upright;
        return At(x - 1, z) == At(x + 1, z) && Finishes.IndexOf(At(x + 1, z)) is > 0 and var level ? (byte)level : FinishRound(x, z);
    }

    /// <summary>The floor of all cells around, if there is only one kind; otherwise the first one.</summary>
    private byte FinishRound(int x, int z)
    {
        int found = -1;
        for (int i = x - 1; i <= x + 1; i++)
            for (int j = z - 1; j <= z + 1; j++)
                if (Finishes.IndexOf(At(i, j)) is >= 0 and var finish)
                    found = found < 0 || found == finish ? finish : 0;
        return (byte)Math.Max(0, found);
    }

    /// <summary>Adds an opening when called for its first cell, the lowest or leftmost one.</summary>
    private void AddOpening(int x, int z)
    {
        if (At(x - 1, z) == '+' || At(x, z - 1) == '+')
            return;
        bool isUpright = At(x, z + 1) == '+';
        int length = 1;
        while (At(isUpright ? x : x + length, isUpright ? z + length : z) == '+')
            length++;
        if (length != Room.OPENING)
            throw room.Wrong(x, z, $"an opening is {Room.OPENING} cells wide, not {length}");
        int middleX = isUpright ? x : x + length / 2, middleZ = isUpright ? z + length / 2 : z;
        foreach (int angle in (ReadOnlySpan<int>)(isUpright ? [90, 270] : [0, 180]))
        {
            var outward = Angle.Direction(angle);
            int stepX = (int)outward.X, stepZ = (int)outward.Z;
            if (At(middleX + stepX, middleZ + stepZ) != ' ' || !room.Cells.IsFloor(middleX - stepX, middleZ - stepZ))
                continue;
            room.Openings.Add(new(room.Cells.Middle(middleX, middleZ) + outward * CellMap.SIZE / 2, angle));
            return;
        }
        throw room.Wrong(x, z, "an opening leads from a floor out of the map");
    }

    private void AddThing(Meaning meaning, int x, int z)
    {
        var place = room.Cells.Middle(x, z);
        float yaw = meaning.Text("yaw") == "any" ? room.Dice.Next(360) : meaning.Number("yaw");
        if (meaning.IsOnWall)
        {
            var outward = Outward(x, z);
            place += outward * (CellMap.SIZE / 2 - BackOf(place + outward * CellMap.SIZE / 2, outward, meaning.Number("y")));
            yaw = Angle.Of(outward);
        }
        if (meaning.IsAfloat)
            place.Y = -room.Style.PitOf(room.Cells[x, z]).Level;
        var (sin, cos) = Angle.SinCos(yaw);
        float right = meaning.Number("x"), ahead = meaning.Number("z");
        place += new Vector3(right * cos + ahead * sin, meaning.Number("y"), ahead * cos - right * sin);
        room.Things.Add(new(meaning, place, yaw));
    }

    /// <summary>How far an object on a soft wall is moved back, since these walls lean. Objects at the foot of a wall are not moved.</summary>
    private float BackOf(Vector3 place, Vector3 outward, float height)
    {
        const float MOST = 2;       // or the light of lamps would not come out
        if (!room.Style.IsSoft || height <= 0)
            return 0;
        _outline ??= Outline.OfRooms(room.Cells, room.Style);
        return MathF.Min(_outline.Behind(new(place.X, place.Z), new(-outward.X, -outward.Z)) + room.Style.Lean * 0.7f * height / room.Style.WallHeight, MOST);
    }

    /// <summary>The direction from a wall into the room, or into an opening, or over a pit.</summary>
    private Vector3 Outward(int x, int z)
    {
        ReadOnlySpan<Func<int, int, bool>> ways = [(i, j) => room.Cells.IsFloor(i, j) && At(i, j) != '+', room.Cells.IsFloor, room.Cells.IsPit];
        foreach (var isWay in ways)
            foreach (var (i, j) in (ReadOnlySpan<(int, int)>)[(0, -1), (-1, 0), (1, 0), (0, 1)])
                if (isWay(x + i, z + j))
                    return new(i, 0, j);
        throw room.Wrong(x, z, $"{At(x, z)} hangs on a wall, and needs a floor beside it");
    }
}
