namespace Engine;

/// Cells of floor that lie amid their like, in rectangles as large as can be: one piece does for each. Small ones cost much where no graphics card is, which lights squares of points even if a triangle covers a part of them.
internal sealed class Fields
{
    /// So far a field lies over what is round it: else points of the picture would fall between pieces whose corners don't meet.
    private const float OVERLAP = 0.03f;

    private readonly CellMap _cells;
    private readonly int _reach;
    private readonly bool[,] _isTaken;

    /// Up to `reach` cells away all must be alike.
    internal Fields(CellMap cells, int reach = 1) => (_cells, _reach, _isTaken) = (cells, reach, new bool[cells.Width, cells.Height]);

    /// Whether a cell belongs to a field; `corners`, round it, are given with its first cell alone. To be asked row by row.
    internal bool Has(int x, int z, List<Vector2> corners)
    {
        corners.Clear();
        if (_isTaken[x, z])
            return true;
        if (!IsAmid(x, z))
            return false;
        int right = x + 1, top = z + 1;
        while (IsFree(right, z))
            right++;
        while (Enumerable.Range(x, right - x).All(i => IsFree(i, top)))
            top++;
        for (int j = z; j < top; j++)
            for (int i = x; i < right; i++)
                _isTaken[i, j] = true;
        Vector3 first = _cells.Middle(x, z), last = _cells.Middle(right - 1, top - 1);
        const float EDGE = CellMap.SIZE / 2 + OVERLAP;
        corners.AddRange([new(first.X - EDGE, first.Z - EDGE), new(last.X + EDGE, first.Z - EDGE), new(last.X + EDGE, last.Z + EDGE), new(first.X - EDGE, last.Z + EDGE)]);
        return true;

        bool IsFree(int i, int j) => i < _cells.Width && j < _cells.Height && !_isTaken[i, j] && _cells[i, j].Finish == _cells[x, z].Finish && IsAmid(i, j);
    }

    private bool IsAmid(int x, int z)
    {
        byte finish = _cells[x, z].Finish;
        for (int j = -_reach; j <= _reach; j++)
            for (int i = -_reach; i <= _reach; i++)
                if (_cells[x + i, z + j] is not { Kind: CellKind.Floor or CellKind.Pillar } cell || cell.Finish != finish)
                    return false;
        return true;
    }
}
