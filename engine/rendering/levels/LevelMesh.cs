namespace Engine;

/// <summary>Builds the floors and walls of a level part from its cells. A part takes a few milliseconds; any thread may do it.</summary>
public static class LevelMesh
{
    private const float SIZE = CellMap.SIZE;
    internal static readonly (int X, int Z)[] Sides = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    /// <summary>The floor alone, for parts that show and hide it by itself.</summary>
    public static Mesh Floor(CellMap cells, LevelStyle style)
    {
        var builder = new MeshBuilder();
        bool isSoft = SoftFloor.IsNeeded(style);
        if (isSoft)
            SoftFloor.Add(builder, cells, style);
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
            {
                if (cells.IsPit(x, z))
                    PitMesh.Add(builder, cells, style, x, z);
                else if (!isSoft && cells.IsFloor(x, z))
                    AddFloor(builder, cells, style, x, z);
            }
        return builder.ToMesh(SoftFloor.TraitsOf(style));
    }

    public static Mesh Walls(CellMap cells, LevelStyle style, bool standsInOpening = false)
    {
        MeshBuilder builder = new(), shade = new() { IsShade = true };
        if (style.IsSoft)
            SoftWalls.Add(builder, cells, style, standsInOpening);
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
                if (cells.IsWall(x, z) && (!style.IsSoft || style.IsBuilt(cells[x, z])))
                    AddWall(builder, shade, cells, style.IsSoft ? style.Built! : style, x, z);
                else if (cells[x, z].Kind == CellKind.Pillar)
                    AddPillar(builder, shade, style.Built ?? style, cells.Middle(x, z));
        // Soft walls throw their own shadow.
        return builder.ToMesh(SoftFloor.Creeps(style) ? SoftFloor.TraitsOf(style) : Traits.None, style.IsSoft ? null : shade.ToMesh());
    }

    /// <summary>In quarters, so that the dark at the foot of the walls is soft.</summary>
    private static void AddFloor(MeshBuilder builder, CellMap cells, LevelStyle style, int x, int z)
    {
        var finish = style.Floors[cells[x, z].Finish];
        var corner = cells.Middle(x, z) - new Vector3(SIZE / 2, 0, SIZE / 2);
        for (int j = 0; j < 2; j++)
            for (int i = 0; i < 2; i++)
            {
                foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)])
                    builder.Corner(corner + new Vector3(u, 0, v) * SIZE / 2, Vector3.UnitY, finish, Open(cells, x, z, u / 2, v / 2));
                builder.CloseSlab();
            }
    }

    /// <summary>How much of the room a point of a cell sees past the walls round it.</summary>
    internal static float Open(CellMap cells, int x, int z, float u, float v)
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

    /// <summary>`shade` takes what throws the shadow of it all: hardly a tenth of the triangles.</summary>
    private static void AddWall(MeshBuilder builder, MeshBuilder shade, CellMap cells, LevelStyle style, int x, int z)
    {
        bool isSeen = false;
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
                isSeen |= cells.IsOpen(x + i, z + j);
        if (!isSeen && style.Outside == null)
            return;
        var corner = cells.Middle(x, z) - new Vector3(SIZE / 2, 0, SIZE / 2);
        var open = new Vector4(IsNearFloor(cells, x, z), IsNearFloor(cells, x + 1, z), IsNearFloor(cells, x + 1, z + 1), IsNearFloor(cells, x, z + 1));
        foreach (var top in (ReadOnlySpan<MeshBuilder>)[builder, shade])
            if (style.Outside == null || !Shell.Add(top, cells, style, style.Outside, x, z))
                top.Quad(corner with { Y = style.WallHeight }, new(SIZE, 0, 0), new(0, 0, SIZE), Vector3.UnitY, style.Roof, open);
        foreach (var (i, j) in Sides)
            if (cells.IsOpen(x + i, z + j))
            {
                var face = new Face(cells.Middle(x, z), new(i, 0, j), style.WallHeight);
                AddFace(builder, style, style.Walls[Math.Min(cells[x, z].Finish, style.Walls.Length - 1)], face);
                AddShade(shade, face, (0, SIZE), (0, face.Height), 0);
                AddShade(shade, face, (0, SIZE), (face.Height - 0.45f, face.Height + 0.12f), 0.2f);
                if (style.HasFittings && !cells[x, z].IsBare)
                    AddFittings(builder, shade, style, face, (uint)(x * 73856093 ^ z * 19349663 ^ i * 83492791) * 2654435761 >> 8);
            }
    }

    /// <summary>1 where four cells meet and one has a floor. The tops of walls fade into the dark away from the rooms.</summary>
    private static float IsNearFloor(CellMap cells, int x, int z) =>
        cells.IsOpen(x, z) || cells.IsOpen(x - 1, z) || cells.IsOpen(x, z - 1) || cells.IsOpen(x - 1, z - 1) ? 1 : 0;

    /// <summary>One side of a wall cell. Places on it are given along it, up, and out into the room.</summary>
    internal readonly struct Face(Vector3 middle, Vector3 outward, float height)
    {
        internal Vector3 Outward => outward;
        internal Vector3 Along { get; } = new(MathF.Abs(outward.Z), 0, MathF.Abs(outward.X));
        internal float Height => height;
        internal bool IsAcross => outward.X == 0;

        internal Vector3 At(float along, float up, float out_) => middle + outward * (SIZE / 2 + out_) + Along * (along - SIZE / 2) + new Vector3(0, up, 0);
    }

    private static void AddFace(MeshBuilder builder, LevelStyle style, Finish finish, Face face)
    {
        float top = face.Height;
        builder.Quad(face.At(0, 0, 0), face.Along * SIZE, new(0, top, 0), face.Outward, finish, new(0.35f, 0.35f, 1, 1));
        foreach (var floor in style.Floors)
            if (floor.Spread > 0)
                AddCreeper(builder, floor, face);
        builder.Box(face.At(0, 0, 0), face.At(SIZE, 0.7f, 0.22f), style.Trim);
        builder.Box(face.At(0, top - 0.45f, 0), face.At(SIZE, top + 0.12f, 0.2f), style.Ledge);
    }

    /// <summary>A flat piece for whatever stands out so far.</summary>
    private static void AddShade(MeshBuilder shade, Face face, (float From, float To) along, (float From, float To) up, float out_) =>
        shade.Quad(face.At(along.From, up.From, out_), face.Along * (along.To - along.From), new(0, up.To - up.From, 0), face.Outward, default, Vector4.One);

    /// <summary>What spreads over the floors comes up at the foot of walls too.</summary>
    private static void AddCreeper(MeshBuilder builder, Finish finish, Face face)
    {
        const float BEFORE = 0.3f;
        ReadOnlySpan<(float Along, float Up)> corners = [(0, 0), (SIZE, 0), (SIZE, face.Height), (0, face.Height)];
        foreach (var (along, up) in corners)
            builder.Corner(face.At(along, up, BEFORE), face.Outward, finish, up > 0 ? 1 : 0.35f, new(0, finish.Spread!.Value, 1));
        builder.Close(corners.Length);
    }

    private static void AddFittings(MeshBuilder builder, MeshBuilder shade, LevelStyle style, Face face, uint dice)
    {
        AddPipe(face.Height - 1.8f, 0.5f, 0.34f);
        if (face.IsAcross)
            AddPipe(face.Height - 2.6f, 0.42f, 0.26f);
        switch (dice % 8)
        {
            case 0 or 1:        // rib
                builder.Box(face.At(-0.3f, 0, 0), face.At(0.3f, face.Height, 0.36f), style.Ledge);
                AddShade(shade, face, (-0.3f, 0.3f), (0, face.Height), 0.36f);
                break;
            case 2:             // vent
                builder.Box(face.At(0.9f, 1.5f, 0), face.At(3.1f, 3.1f, 0.12f), style.Trim);
                for (int i = 0; i < 4; i++)
                    builder.Box(face.At(1.1f, 1.7f + i * 0.34f, 0), face.At(2.9f, 1.86f + i * 0.34f, 0.2f), style.Ledge);
                break;
            case 3:             // switch box, with a lamp of its own and a cable up to the pipe
                builder.Box(face.At(1.5f, 1.9f, 0), face.At(2.5f, 3.3f, 0.4f), style.Ledge);
                AddShade(shade, face, (1.5f, 2.5f), (1.9f, 3.3f), 0.4f);
                builder.Box(face.At(1.7f, 2.9f, 0), face.At(1.95f, 3.1f, 0.46f), new(Pattern.Roof, dice % 3 == 0 ? Color.Parse("#FF5030") : Color.Parse("#59FFB0")), glow: 0.9f);
                builder.Pipe(face.At(2, 3.3f, 0.2f), face.At(2, face.Height - 1.8f, 0.2f), 0.09f, style.Trim);
                break;
            case 4:             // pipe down into the floor
                builder.Pipe(face.At(3.2f, 0, 0.55f), face.At(3.2f, face.Height - 1.8f, 0.55f), 0.24f, style.Pipe);
                builder.Pipe(face.At(3.2f, 2.4f, 0.55f), face.At(3.2f, 2.7f, 0.55f), 0.34f, style.Trim);
                AddShade(shade, face, (2.96f, 3.44f), (0, face.Height - 1.8f), 0.55f);
                break;
        }

        void AddPipe(float height, float away, float radius)
        {
            builder.Pipe(face.At(0, height, away), face.At(SIZE, height, away), radius, style.Pipe);
            builder.Pipe(face.At(SIZE - 0.24f, height, away), face.At(SIZE, height, away), radius + 0.12f, style.Trim);
            AddShade(shade, face, (0, SIZE), (height - radius, height + radius), away);
        }
    }

    private static void AddPillar(MeshBuilder builder, MeshBuilder shade, LevelStyle style, Vector3 at)
    {
        float top = style.WallHeight;
        Block(1.3f, 0, top, style.Walls[0]);
        Block(1.56f, 0, 0.8f, style.Trim);
        // From above a dark top looks like a pit, and one as light as the floor is not seen at all.
        Block(1.46f, top - 0.5f, top + 0.1f, style.Cap);
        Block(1.05f, top, top + 0.15f, style.Trim);
        Block(0.62f, top, top + 0.4f, style.Cap);
        shade.Box(at - new Vector3(1.3f, 0, 1.3f), at + new Vector3(1.3f, top, 1.3f), style.Cap);
        shade.Box(at + new Vector3(-1.46f, top - 0.5f, -1.46f), at + new Vector3(1.46f, top + 0.1f, 1.46f), style.Cap);

        void Block(float half, float from, float to, Finish finish) =>
            builder.Box(at + new Vector3(-half, from, -half), at + new Vector3(half, to, half), finish);
    }
}
