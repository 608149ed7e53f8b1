namespace Engine;

/// Builds the floors and walls of a level part from its cells. A part takes a few milliseconds; any thread may do it.
public static class LevelMesh
{
    private const float SIZE = CellMap.SIZE;
    private static readonly (int X, int Z)[] _sides = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    /// The floor alone, for parts that show and hide it by itself.
    public static Mesh Floor(CellMap cells, LevelStyle style)
    {
        var builder = new MeshBuilder();
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
                if (cells.IsFloor(x, z))
                    AddFloor(builder, cells, style, x, z);
        return builder.ToMesh();
    }

    public static Mesh Walls(CellMap cells, LevelStyle style)
    {
        var builder = new MeshBuilder();
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
                if (cells.IsWall(x, z))
                    AddWall(builder, cells, style, x, z);
                else if (cells[x, z].Kind == CellKind.Pillar)
                    AddPillar(builder, style, cells.Middle(x, z));
        return builder.ToMesh();
    }

    /// In quarters, so that the dark at the foot of the walls is soft.
    private static void AddFloor(MeshBuilder builder, CellMap cells, LevelStyle style, int x, int z)
    {
        var finish = style.Floors[cells[x, z].Finish];
        var corner = cells.Middle(x, z) - new Vector3(SIZE / 2, 0, SIZE / 2);
        for (int j = 0; j < 2; j++)
            for (int i = 0; i < 2; i++)
            {
                float u = i / 2f, v = j / 2f;
                var open = new Vector4(Open(cells, x, z, u, v), Open(cells, x, z, u + 0.5f, v), Open(cells, x, z, u + 0.5f, v + 0.5f), Open(cells, x, z, u, v + 0.5f));
                builder.Quad(corner + new Vector3(u, 0, v) * SIZE, new(SIZE / 2, 0, 0), new(0, 0, SIZE / 2), Vector3.UnitY, finish, open);
            }
    }

    /// How much of the room a point of a cell sees past the walls round it.
    private static float Open(CellMap cells, int x, int z, float u, float v)
    {
        float open = 1;
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
                if (cells.IsWall(x + i, z + j))
                {
                    float away = new Vector2(u - Math.Clamp(u, i, i + 1), v - Math.Clamp(v, j, j + 1)).Length();
                    open *= 1 - 0.55f * MathF.Max(0, 1 - away / 0.75f);
                }
        return open;
    }

    private static void AddWall(MeshBuilder builder, CellMap cells, LevelStyle style, int x, int z)
    {
        bool isSeen = false;
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
                isSeen |= cells.IsFloor(x + i, z + j);
        if (!isSeen)
            return;
        var corner = cells.Middle(x, z) - new Vector3(SIZE / 2, 0, SIZE / 2);
        builder.Quad(corner with { Y = style.WallHeight }, new(SIZE, 0, 0), new(0, 0, SIZE), Vector3.UnitY, style.Roof, Vector4.One);
        foreach (var (i, j) in _sides)
            if (cells.IsFloor(x + i, z + j))
                AddFace(builder, style, style.Walls[cells[x, z].Finish], cells.Middle(x, z), new(i, 0, j));
    }

    private static void AddFace(MeshBuilder builder, LevelStyle style, Finish finish, Vector3 middle, Vector3 outward)
    {
        float top = style.WallHeight;
        var along = new Vector3(MathF.Abs(outward.Z), 0, MathF.Abs(outward.X)) * SIZE;
        var foot = middle + outward * SIZE / 2 - along / 2;
        builder.Quad(foot, along, new(0, top, 0), outward, finish, new(0.35f, 0.35f, 1, 1));
        Band(0, 0.7f, 0.22f, style.Trim);
        Band(top - 0.45f, top + 0.12f, 0.2f, style.Ledge);
        if (!style.HasPipes)
            return;
        AddPipe(5.2f, 0.5f);
        if (outward.X == 0)
            AddPipe(4.3f, 0.42f);

        void Band(float from, float to, float depth, Finish band) =>
            builder.Box(foot with { Y = from }, (foot + along + outward * depth) with { Y = to }, band);

        void AddPipe(float height, float away)
        {
            var start = (foot + outward * away) with { Y = height };
            builder.Pipe(start, start + along, 0.34f, style.Pipe);
            var clamp = Vector3.Normalize(along) * 0.12f;
            builder.Pipe(start + along - clamp * 2, start + along, 0.46f, style.Trim);
        }
    }

    private static void AddPillar(MeshBuilder builder, LevelStyle style, Vector3 at)
    {
        float top = style.WallHeight;
        Block(1.3f, 0, top, style.Walls[0]);
        Block(1.56f, 0, 0.8f, style.Trim);
        // From above: a light rim round a dark middle. All black looks like a pit.
        Block(1.46f, top - 0.5f, top + 0.1f, style.Rim);
        Block(1, top, top + 0.15f, style.Roof);

        void Block(float half, float from, float to, Finish finish) =>
            builder.Box(at + new Vector3(-half, from, -half), at + new Vector3(half, to, half), finish);
    }
}
