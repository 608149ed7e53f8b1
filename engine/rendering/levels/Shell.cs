/*
 * Builds thin outer walls for a wall cell that has nothing near it on some side, and says whether
 * it took the cell on. Add first turns down cells between rooms, then puts a piece along each open
 * side, with columns at some, and last fills the corners.
 */
namespace Engine;

/// <summary>The outer walls of rooms that stand free: thin, with columns below them.</summary>
internal static class Shell
{
    private const float SIZE = CellMap.SIZE;

    /// <summary>Not where rooms lie on both sides of a wall, or all round it.</summary>
    internal static bool Add(MeshBuilder builder, CellMap cells, LevelStyle style, Outside outside, int x, int z)
    {
        const float BEHIND = 0.02f;         // the wall's own face
        if (cells.IsOpen(x - 1, z) && cells.IsOpen(x + 1, z) || cells.IsOpen(x, z - 1) && cells.IsOpen(x, z + 1) || !CellMap.IsNear(x, z, (i, j) => cells[i, j].Kind == CellKind.Nothing))
            return false;
        float edge = SIZE / 2 - BEHIND, back = SIZE / 2 - outside.WallDepth;
        foreach (var (i, j) in LevelMesh.Sides)
            if (cells.IsOpen(x + i, z + j))
            {
                AddPiece(i == 0 ? (-SIZE / 2, SIZE / 2) : (i * back, i * edge), j == 0 ? (-SIZE / 2, SIZE / 2) : (j * back, j * edge));
                // Every fourth cell along a straight wall. Height is the y of the column's foot,
                // and -Keel that of its top.
                if (outside.HasColumns && (x + z) % 4 == 0)
                    AddColumn(cells.Middle(x, z) + new Vector3(i, 0, j) * SIZE / 2);
            }
        // Where only the diagonal cell is open, the pieces of the two neighbours would leave a gap
        // at the corner.
        for (int i = -1; i <= 1; i += 2)
            for (int j = -1; j <= 1; j += 2)
                if (cells.IsOpen(x + i, z + j) && !cells.IsOpen(x + i, z) && !cells.IsOpen(x, z + j))
                    AddPiece((i * back, i * SIZE / 2), (j * back, j * SIZE / 2));
        // Also when no side was open and nothing was added.
        return true;

        void AddColumn(Vector3 at) => builder.Box(at + new Vector3(-1, outside.Height, -1), at + new Vector3(1, -outside.Keel, 1), outside.Shell);

        void AddPiece((float From, float To) across, (float From, float To) along)
        {
            Vector3 a = cells.Middle(x, z) + new Vector3(across.From, -outside.Keel, along.From), b = cells.Middle(x, z) + new Vector3(across.To, style.WallHeight, along.To);
            builder.Box(a, b, outside.Shell);
            builder.Box(a with { Y = style.WallHeight }, b + new Vector3(0, 0.1f, 0), style.Roof);
        }
    }
}
