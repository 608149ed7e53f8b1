/*
 * Tests a finished Room against the rules of level building and adds a message to the caller's
 * list for each breach, so that one pass can show several faults. Check is the way in: it makes an
 * instance for one room, which holds the cell map, the list and a grid of reached cells, and runs
 * the tests in turn. CheckWays fills that grid from the origin cell, and the tests of corners,
 * marks and enemies read it afterwards. CellOf turns places in the world into cells for all of
 * them.
 */
namespace Drossen.Content;

/// <summary>Checks a part, so that any two can be joined and each can be played.</summary>
internal sealed class RoomRules
{
    internal const string
        START = "Objects/Level/PlayerSpawnPoint", BODY = "Objects/Level/PreviousDeadPlayerTransform",
        KEY = "Objects/Level/KeyItemSpawner", ENEMIES = "Objects/Level/EnemiesSpawner";

    /// <summary>
    /// The steps to the cells that share an edge; diagonal ones are left out, so neither walls nor
    /// ways are looked for across a corner.
    /// </summary>
    private static readonly (int X, int Z)[] _sides = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    private readonly Room _room;
    private readonly CellMap _cells;
    private readonly List<string> _errors;
    private readonly bool[,] _isReached;

    private RoomRules(Room room, List<string> errors) =>
        (_room, _cells, _errors, _isReached) = (room, room.Cells, errors, new bool[room.Cells.Width, room.Cells.Height]);

    internal static void Check(Room room, List<string> errors)
    {
        var rules = new RoomRules(room, errors);
        rules.CheckKind();
        rules.CheckWalls();
        rules.CheckOpenings();
        // Must run before the corners, the marks and the enemies below. Until then _isReached is
        // all false, so no touching corners would be found, and each mark would be reported as out
        // of reach.
        rules.CheckWays();
        rules.CheckCorners();
        rules.CheckMarks();
        foreach (var spawner in room.AllOf(ENEMIES))
            if (!rules.IsReached(spawner.Place))
                rules.Add(spawner.Place, "there is no way to these enemies");
        rules.CheckWords();
        rules.CheckThings();
    }

    /// <summary>
    /// Wrong is not thrown here: only its text is kept, and the checks go on.
    /// </summary>
    private void Add(string why) => _errors.Add(_room.Wrong(why).Message);
    private void Add(int x, int z, string why) => _errors.Add(_room.Wrong(x, z, why).Message);
    private void Add(Vector3 place, string why) => Add(CellOf(place).X, CellOf(place).Z, why);

    private void CheckKind()
    {
        if (_room.IsShared && !_room.IsSecret)
            Add($"only parts with \"Secret\" in their name lie in {LevelPart.SECRET_LEVEL}");
        if (_room.IsSecret && _room.IsMandatory)
            Add("a secret part can't be mandatory");
        if (_room.MinIndex > _room.MaxIndex)
            Add("the index ends before it begins");
        if (_room.Openings.Count == 0 && !_room.IsAlone)
            Add("there is no opening (+++), and it is not alone");
    }

    /// <summary>
    /// Floor may border on a wall, a pit or more floor, but not on nothing. At the edge this asks
    /// for x = -1 or z = Height, so the indexer has to answer outside the map too. A cell is
    /// reported once for each bare side.
    /// </summary>
    private void CheckWalls()
    {
        for (int z = 0; z < _cells.Height; z++)
            for (int x = 0; x < _cells.Width; x++)
                if (_cells.IsFloor(x, z) && !IsInOpening(_cells.Middle(x, z)))
                    foreach (var (i, j) in _sides)
                        if (_cells[x + i, z + j].Kind == CellKind.Nothing)
                            Add(x, z, "there is no wall round this floor");
    }

    /// <summary>Openings need walls on both sides, or there would be a gap beside the door.</summary>
    private void CheckOpenings()
    {
        foreach (var opening in _room.Openings)
            for (int side = -1; side <= 1; side += 2)
            {
                // Half a cell back from the opening, then two cells to the left or right: an
                // opening takes the middle cell and one on each side, so the second is the first
                // that must be closed.
                var place = opening.Place - Angle.Direction(opening.Angle) * CellMap.SIZE / 2 + Angle.Direction(opening.Angle + 90) * CellMap.SIZE * 2 * side;
                if (_cells[CellOf(place).X, CellOf(place).Z].Kind == CellKind.Nothing)
                    Add(place, "there is no wall beside this opening");
            }
    }

    /// <summary>
    /// Measured from half a cell inside the opening. If that is the middle of a cell, neighbours
    /// count at a distance of 1 or, diagonally, 1.41 cells, but those 2 cells away don't.
    /// </summary>
    private bool IsInOpening(Vector3 cell) =>
        _room.Openings.Exists(opening => Vector3.Distance(opening.Place - Angle.Direction(opening.Angle) * CellMap.SIZE / 2, cell) < CellMap.SIZE * 1.5f);

    /// <summary>All openings must be reachable from the middle over free floor.</summary>
    private void CheckWays()
    {
        var open = new Queue<(int X, int Z)>();
        // The origin cell is the one that holds the place (0, 0). If it is no floor, or blocked,
        // nothing is reached and each opening is reported.
        Reach(_cells.OriginX, _cells.OriginZ);
        while (open.TryDequeue(out var at))
            foreach (var (i, j) in _sides)
                Reach(at.X + i, at.Z + j);
        foreach (var opening in _room.Openings)
            if (!IsReached(opening.Place - Angle.Direction(opening.Angle)))
                Add(opening.Place - Angle.Direction(opening.Angle), "there is no way to this opening");

        void Reach(int x, int z)
        {
            // IsFloor is asked before the array, which throws on an index outside it. A cell is
            // marked when it is queued, so it is queued only once and the search ends. Only things
            // over the cell's middle block it.
            if (!_cells.IsFloor(x, z) || _isReached[x, z] || _room.Things.Exists(thing => thing.Blocks(_cells.Middle(x, z))))
                return;
            _isReached[x, z] = true;
            open.Enqueue((x, z));
        }
    }

    /// <summary>Corners are drawn round, so there would seem to be a way through between two that touch diagonally.</summary>
    private void CheckCorners()
    {
        // Looks at blocks of two by two cells, with (x, z - 1) as the lowest, hence the limits of
        // both loops. With (4, 3) and (5, 2) reached and (5, 3) and (4, 2) shut, cell (4, 3) is
        // reported.
        for (int z = 1; z < _cells.Height; z++)
            for (int x = 0; x < _cells.Width - 1; x++)
                if (_isReached[x, z] && _isReached[x + 1, z - 1] && IsShut(x + 1, z) && IsShut(x, z - 1)
                    || _isReached[x + 1, z] && _isReached[x, z - 1] && IsShut(x, z) && IsShut(x + 1, z - 1))
                    Add(x, z, "two corners touch here, and it looks as if one could pass between them");

        bool IsShut(int i, int j) => _cells.IsWall(i, j) || _cells[i, j].Kind == CellKind.Pit;
    }

    /// <summary>
    /// Rounds to the nearest cell middle. With Floor, -0.6 cells gives -1 and 1.4 gives 1; a bare
    /// cast would cut toward zero and shift negative places.
    /// </summary>
    private (int X, int Z) CellOf(Vector3 place) =>
        ((int)MathF.Floor(place.X / CellMap.SIZE + 0.5f) + _cells.OriginX, (int)MathF.Floor(place.Z / CellMap.SIZE + 0.5f) + _cells.OriginZ);

    private bool IsReached(Vector3 place)
    {
        var (x, z) = CellOf(place);
        return _cells.IsFloor(x, z) && _isReached[x, z];
    }

    private void CheckMarks()
    {
        Need(BODY, "place for the last volunteer's body", 1);
        Need(KEY, "place for a key item", 1);
        Need(START, "place where the player starts", _room.IsStart || _room.IsAlone ? 1 : 0);
    }

    /// <summary>
    /// Count is 0 or 1, as the message knows no other. Marks are tested for a way even if their
    /// number is wrong, so a surplus one can be reported twice.
    /// </summary>
    private void Need(string what, string name, int count)
    {
        var marks = _room.AllOf(what).ToList();
        if (marks.Count != count)
            Add($"there must be {(count == 0 ? "no" : "one")} {name}, not {marks.Count}");
        foreach (var mark in marks)
            if (!IsReached(mark.Place))
                Add(mark.Place, $"there is no way to the {name}");
    }

    /// <summary>Objects must not lie inside walls, except for solid or very large ones, which are built into them.</summary>
    private void CheckThings()
    {
        // Corners are drawn in by DEEPEST, so a thing may reach 1.6 into a wall: one 4 wide is
        // tested 0.4 from its middle, and one under 3.2 only at the middle.
        const float DEEPEST = 1.6f, HIGHEST = 2.5f, LARGEST = 11;
        foreach (var thing in _room.Things)
            if (!thing.Meaning.IsOnWall && thing.Meaning.Text("solid") == null && thing.Place.Y is > -1 and < HIGHEST && thing.Look is { } look && MathF.Max(look.Bounds.Size.X, look.Bounds.Size.Z) < LARGEST
                && thing.Corners(DEEPEST).Any(corner => _cells.At(new(corner.X, corner.Z)) is var (x, z) && !_cells.IsOpen(x, z)))
                Add(thing.Place, $"{thing.Meaning.What} lies in a wall");
    }

    /// <summary>Words on the floor must not be covered by objects.</summary>
    private void CheckWords()
    {
        var all = FloorWords.In(_room);
        foreach (var words in all.Where(words => !words.Fits(all)))
            Add(words.Thing.Place, $"something lies on the words {words.Thing.Meaning.Text("text") ?? words.Thing.Meaning.What}");
    }
}
