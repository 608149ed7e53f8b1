namespace Engine;

/// <summary>Walls that follow an outline instead of the sides of cells: rock, flesh, banks of earth, round halls. They lean back, so that all of them are seen from above.</summary>
internal static class SoftWalls
{
    private const float SIZE = CellMap.SIZE, STEP = SIZE / 3;

    /// <summary>One line of points along a wall: how high, how far behind the outline, how much light comes there.</summary>
    internal readonly record struct Row(float Height, float Back, float Open);

    internal static void Add(MeshBuilder builder, CellMap cells, LevelStyle style, bool standsInOpening)
    {
        var rooms = Outline.OfRooms(cells, style);
        float top = style.WallHeight, lean = style.Lean;
        Row[] wall = [new(-0.2f, -0.35f * lean, 0.35f), new(top * 0.28f, 0.05f * lean, 0.75f), new(top * 0.62f, 0.45f * lean, 0.95f), new(top + 0.3f, lean, 1)];
        Row[] rim = [new(top + 0.3f, lean, 1), new(top + 0.5f, lean + 0.5f, 1), new(top + 0.3f, lean + 1.3f, 0.6f)];
        List<Vector2> inside = [], outside = [];
        List<(Vector2, Vector2)> line = [];
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
            {
                if (standsInOpening)
                    AddBack(builder, cells, style, x, z);
                var middle = cells.Middle(x, z);
                for (int i = 0; i < 3; i++)
                    for (int j = 0; j < 3; j++)
                    {
                        rooms.Cut(new(middle.X + i * STEP - SIZE / 2, middle.Z + j * STEP - SIZE / 2), STEP, inside, outside, line);
                        foreach (var (a, b) in line)
                        {
                            AddSide(builder, rooms, a, b, wall, style.Walls[0]);
                            if (style.Ledge.Pattern != Pattern.None)
                                AddSide(builder, rooms, a, b, rim, style.Ledge);
                        }
                    }
            }
    }

    /// <summary>The far half of a wall's top. Roofs lie over that of a room; there it would only throw the shadows of cells.</summary>
    private static void AddBack(MeshBuilder builder, CellMap cells, LevelStyle style, int x, int z)
    {
        if (!cells.IsWall(x, z) || style.IsBuilt(cells[x, z]))
            return;
        foreach (var (i, j) in LevelMesh.Sides)
            if (cells.IsOpen(x - i, z - j) && !cells.IsOpen(x + i, z + j))
            {
                var middle = cells.Middle(x, z) + new Vector3(i, 0, j) * SIZE / 4 + new Vector3(0, style.WallHeight + 0.1f, 0);
                var half = new Vector3(i == 0 ? SIZE / 2 : SIZE / 4, 0, j == 0 ? SIZE / 2 : SIZE / 4);
                builder.Quad(middle - half, new(half.X * 2, 0, 0), new(0, 0, half.Z * 2), Vector3.UnitY, style.Walls[0], new(0.3f));
            }
    }

    /// <summary>A strip through the rows, from one point of the line to the next.</summary>
    internal static void AddSide(MeshBuilder builder, Outline outline, Vector2 a, Vector2 b, ReadOnlySpan<Row> rows, Finish finish)
    {
        for (int i = 0; i + 1 < rows.Length; i++)
        {
            Add(a, rows[i]);
            Add(b, rows[i]);
            Add(b, rows[i + 1]);
            Add(a, rows[i + 1]);
            builder.Close(4, isFacet: finish.Pattern == Pattern.Rock);
        }

        void Add(Vector2 p, Row row)
        {
            var outward = outline.Outward(p);
            float bump = outline.Roughness(p) * Outline.Wave(new Vector2(p.Y, p.X) * 1.3f + new Vector2(row.Height * 1.9f)) * 0.55f;
            var at = outline.Move(p, outward, row.Back + bump);
            builder.Corner(new(at.X, row.Height + (row.Height > 0 ? 0.5f : 0) * bump, at.Y), Vector3.Normalize(new Vector3(-outward.X, 0.35f, -outward.Y)), finish, row.Open);
        }
    }
}
