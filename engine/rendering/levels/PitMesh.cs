/*
 * Turns the cells of pits and bridges into geometry. Add works on one cell: an upright shaft
 * unless the style has the pit soft, then tracks, then a bridge's deck. Surface goes over the
 * whole map by itself and returns a mesh of its own for what fills the pits. Nothing is kept
 * between calls.
 */
namespace Engine;

/// <summary>Builds what lies below the floors: the sides of pits, what fills them, and the bridges over them.</summary>
internal static class PitMesh
{
    private const float SIZE = CellMap.SIZE;
    /// <summary>How fast what leans by half a right angle flows, in units a second. The shaders know it too.</summary>
    private const float STEEPEST = 16;

    internal static void Add(MeshBuilder builder, CellMap cells, LevelStyle style, int x, int z)
    {
        var pit = style.PitOf(cells[x, z]);
        // The sides and ground of soft pits come from SoftPits, which SoftFloor calls while it
        // cuts the floor.
        if (!style.HasSoft(pit))
            AddShaft(builder, cells, style, pit, x, z);
        if (pit.HasTracks)
            Tracks.Add(builder, cells, style, pit, x, z);
        if (cells[x, z].Kind == CellKind.Bridge && style.Bridge.Pattern != Pattern.None)
            AddBridge(builder, cells, style, x, z);
    }

    /// <summary>Its ground, which little light reaches, and its sides, with a lip where one could fall in.</summary>
    private static void AddShaft(MeshBuilder builder, CellMap cells, LevelStyle style, Pit pit, int x, int z)
    {
        var middle = cells.Middle(x, z);
        float deep = pit.Depth;
        if (!pit.IsHole)
            builder.Quad(middle + new Vector3(-SIZE / 2, -deep, -SIZE / 2), new(SIZE, 0, 0), new(0, 0, SIZE), Vector3.UnitY, pit.Ground, new(1 - deep / 18));
        foreach (var (i, j) in LevelMesh.Sides)
        {
            var next = cells[x + i, z + j];
            // No side between cells of one pit, nor where a hole borders on nothing. Pit is a
            // record, so two pits with equal values count as one.
            if (next.Kind is CellKind.Pit or CellKind.Bridge && style.PitOf(next) == pit || pit.IsHole && next.Kind == CellKind.Nothing)
                continue;
            // The face is the neighbouring cell's and looks back into the pit, so a negative last
            // argument of At lies over the neighbour's floor: the line is 1 to 1.7 units back from
            // the edge.
            var side = new LevelMesh.Face(middle + new Vector3(i, 0, j) * SIZE, new(-i, 0, -j), 0);
            builder.Quad(side.At(0, -deep, 0), side.Along * SIZE, new(0, deep, 0), side.Outward, style.Walls[0], new(0.3f, 0.3f, 0.8f, 0.8f));
            if (!cells.IsFloor(x + i, z + j))
                continue;
            builder.Box(side.At(0, -0.5f, -0.35f), side.At(SIZE, 0.18f, 0.1f), style.Ledge);
            if (pit.Line is { } line)
                builder.Box(side.At(0, 0, -1.7f), side.At(SIZE, 0.06f, -1), line);
            if (pit.HasRailing)
                AddRailing(builder, side.At(0, 0, -0.2f), side.At(SIZE, 0, -0.2f), style.Railing);
        }
    }

    /// <summary>What fills the pits, in halves of cells. It leans the way it flows, and is closed to light at its edges, where foam gathers.</summary>
    internal static Mesh Surface(CellMap cells, LevelStyle style)
    {
        const float FOAM = 2.5f;
        var builder = new MeshBuilder();
        if (!Array.Exists(style.Pits, pit => pit.Surface != null))
            return builder.ToMesh();
        // Cells of nothing count as pit here, so that the surface has no shore, and no foam, where
        // it meets them.
        var edge = new Outline(cells, 0, (x, z) => cells.IsPit(x, z) || cells[x, z].Kind == CellKind.Nothing);
        var away = SoftPits.Measure(cells, edge.At);
        // With rough edges the outline can run into cells beside a pit, so these get a surface
        // too; PitNear finds the pit it belongs to.
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
                if ((style.Roughness > 0 || cells.IsPit(x, z)) && style.PitNear(cells, x, z) is { Surface: { } finish } pit)
                    for (int part = 0; part < 4; part++)
                    {
                        var corner = cells.Middle(x, z) - new Vector3(part % 2 * SIZE / 2, 0, part / 2 * SIZE / 2);
                        foreach (var (i, j) in (ReadOnlySpan<(int, int)>)[(0, 0), (1, 0), (1, 1), (0, 1)])
                        {
                            var place = corner + new Vector3(i, 0, j) * SIZE / 2;
                            // The last value is 0 at the shore and 1 at 2.5 units further in.
                            // Upright sides have their shore at the edge itself, so 1.25 units
                            // from it give 0.5.
                            builder.Corner(place with { Y = -pit.Level }, Lean(Flows.At(cells, place) + pit.Drift), finish, (away.At(new(place.X, place.Z)) - pit.Shore) / FOAM);
                        }
                        builder.Close(4);
                    }
        return builder.ToMesh();
    }

    /// <summary>
    /// Y is 1 before the vector is normalized, so X / Y times STEEPEST gives the flow back: 8 units
    /// a second make a ratio of 0.5, and no flow points straight up.
    /// </summary>
    internal static Vector3 Lean(Vector2 flow) => Vector3.Normalize(new(flow.X / STEEPEST, 1, flow.Y / STEEPEST));

    /// <summary>A deck, on two beams, with railings where one could fall.</summary>
    private static void AddBridge(MeshBuilder builder, CellMap cells, LevelStyle style, int x, int z)
    {
        var middle = cells.Middle(x, z);
        builder.Quad(middle - new Vector3(SIZE / 2, 0, SIZE / 2), new(SIZE, 0, 0), new(0, 0, SIZE), Vector3.UnitY, style.Bridge, Vector4.One);
        // Sides towards floors and other bridge cells stay open to walk through.
        foreach (var (i, j) in LevelMesh.Sides)
            if (cells[x + i, z + j].Kind == CellKind.Pit)
            {
                Vector3 outward = new(i, 0, j), along = new Vector3(MathF.Abs(j), 0, MathF.Abs(i)) * SIZE / 2, edge = middle + outward * (SIZE / 2 - 0.12f);
                builder.Box(edge - along - outward * 0.14f - new Vector3(0, 0.5f, 0), edge + along + outward * 0.12f + new Vector3(0, 0.14f, 0), style.Ledge);
                AddRailing(builder, edge - along, edge + along, style.Railing);
            }
    }

    private static void AddRailing(MeshBuilder builder, Vector3 from, Vector3 to, Finish finish)
    {
        const float THIN = 0.15f;
        Vector3 up = new(0, 2.3f, 0), middle = (from + to) / 2;
        builder.Pipe(from + up, to + up, THIN, finish);
        builder.Pipe(from + up / 2, to + up / 2, THIN * 0.7f, finish);
        builder.Pipe(middle, middle + up, THIN, finish);
    }
}
