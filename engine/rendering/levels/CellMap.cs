namespace Engine;

/// <summary>A bridge is a floor over a pit.</summary>
public enum CellKind : byte { Nothing, Floor, Wall, Pillar, Pit, Bridge }

/// <summary>`Finish` picks one of the style's floors, walls or pits. A bare wall leaves room for a door or a lamp. `Flow` is the way that what fills a pit goes there, in units a second.</summary>
public readonly record struct Cell(CellKind Kind, byte Finish = 0, bool IsBare = false, Vector2 Flow = default);

/// <summary>The plan of a level part: cells of 4 units, rows from the bottom of the screen up.</summary>
public sealed class CellMap(int width, int height)
{
    public const float SIZE = 4;

    private readonly Cell[] _cells = new Cell[width * height];

    public int Width => width;
    public int Height => height;
    /// <summary>The part's own origin lies in the middle of this cell.</summary>
    public int OriginX { get; init; } = width / 2;
    public int OriginZ { get; init; } = height / 2;

    /// <summary>Nothing outside.</summary>
    public Cell this[int x, int z]
    {
        get => x < 0 || z < 0 || x >= width || z >= height ? default : _cells[x + z * width];
        set => _cells[x + z * width] = value;
    }

    public bool IsFloor(int x, int z) => this[x, z].Kind is CellKind.Floor or CellKind.Pillar or CellKind.Bridge;
    /// <summary>Nothing but air stands there, so that light passes and the walls beside it are seen.</summary>
    public bool IsOpen(int x, int z) => this[x, z].Kind is not (CellKind.Nothing or CellKind.Wall);
    public bool IsWall(int x, int z) => this[x, z].Kind == CellKind.Wall;
    /// <summary>Whether a bridge leads over it or not.</summary>
    public bool IsPit(int x, int z) => this[x, z].Kind is CellKind.Pit or CellKind.Bridge;

    /// <summary>In the part's own space.</summary>
    public Vector3 Middle(int x, int z) => new((x - OriginX) * SIZE, 0, (z - OriginZ) * SIZE);

    /// <summary>The cell at a place of the part's own space.</summary>
    internal (int X, int Z) At(Vector2 place) => ((int)MathF.Floor(place.X / SIZE + 0.5f) + OriginX, (int)MathF.Floor(place.Y / SIZE + 0.5f) + OriginZ);

    /// <summary>Carries the flow from the cells that have one through all pits beside them.</summary>
    public void SettleFlow() => Flows.Settle(this);

    /// <summary>How many of a kind there are among a cell and the eight round it.</summary>
    internal static int CountNear(int x, int z, Func<int, int, bool> isMeant)
    {
        int count = 0;
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
                count += isMeant(x + i, z + j) ? 1 : 0;
        return count;
    }

    internal static bool IsNear(int x, int z, Func<int, int, bool> isMeant) => CountNear(x, z, isMeant) > 0;
}
