namespace Engine;

/// <summary>Which way what fills the pits of a level part goes.</summary>
internal static class Flows
{
    /// <summary>Between the middles of the cells round the place.</summary>
    internal static Vector2 At(CellMap cells, Vector3 place)
    {
        float column = place.X / CellMap.SIZE + cells.OriginX, row = place.Z / CellMap.SIZE + cells.OriginZ;
        int x = (int)MathF.Floor(column), z = (int)MathF.Floor(row);
        Vector2 sum = default;
        float weights = 1e-4f;
        for (int j = z; j <= z + 1; j++)
            for (int i = x; i <= x + 1; i++)
                if (cells.IsPit(i, j))
                {
                    float weight = (1 - MathF.Abs(column - i)) * (1 - MathF.Abs(row - j));
                    sum += cells[i, j].Flow * weight;
                    weights += weight;
                }
        return sum / weights;
    }

    /// <summary>Carries the flow from the cells that have one through all others, along the edges.</summary>
    internal static void Settle(CellMap cells)
    {
        const int ROUNDS = 60;
        var given = new bool[cells.Width, cells.Height];
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
                given[x, z] = cells[x, z].Flow != default;
        if (!given.Cast<bool>().Contains(true))
            return;
        for (int round = 0; round < ROUNDS; round++)
            for (int z = 0; z < cells.Height; z++)
                for (int x = 0; x < cells.Width; x++)
                    if (cells.IsPit(x, z) && !given[x, z])
                        cells[x, z] = cells[x, z] with { Flow = (Beside(cells, x, z, 1, 0) + Beside(cells, x, z, -1, 0) + Beside(cells, x, z, 0, 1) + Beside(cells, x, z, 0, -1)) / 4 };
    }

    /// <summary>An edge throws back what flows against it.</summary>
    private static Vector2 Beside(CellMap cells, int x, int z, int i, int j) =>
        cells.IsPit(x + i, z + j) ? cells[x + i, z + j].Flow : cells[x, z].Flow * new Vector2(i == 0 ? 1 : -1, j == 0 ? 1 : -1);
}
