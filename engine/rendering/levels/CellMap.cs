namespace Engine;

public enum CellKind : byte { Nothing, Floor, Wall, Pillar, Pit }

/// `Finish` picks one of the style's floors, or walls. A bare wall leaves room for a door or a lamp.
public readonly record struct Cell(CellKind Kind, byte Finish = 0, bool IsBare = false);

/// The plan of a level part: cells of 4 units, rows from the bottom of the screen up.
public sealed class CellMap(int width, int height)
{
    public const float SIZE = 4;

    private readonly Cell[] _cells = new Cell[width * height];

    public int Width => width;
    public int Height => height;
    /// The part's own origin lies in the middle of this cell.
    public int OriginX { get; init; } = width / 2;
    public int OriginZ { get; init; } = height / 2;

    /// Nothing outside.
    public Cell this[int x, int z]
    {
        get => x < 0 || z < 0 || x >= width || z >= height ? default : _cells[x + z * width];
        set => _cells[x + z * width] = value;
    }

    public bool IsFloor(int x, int z) => this[x, z].Kind is CellKind.Floor or CellKind.Pillar;
    /// Nothing but air stands there, so that light passes and the walls beside it are seen.
    public bool IsOpen(int x, int z) => this[x, z].Kind is CellKind.Floor or CellKind.Pillar or CellKind.Pit;
    public bool IsWall(int x, int z) => this[x, z].Kind == CellKind.Wall;

    /// In the part's own space.
    public Vector3 Middle(int x, int z) => new((x - OriginX) * SIZE, 0, (z - OriginZ) * SIZE);
}
