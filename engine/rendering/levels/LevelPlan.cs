namespace Engine;

/// <summary>All parts of a level on one plan, and what light falls there: for each unit its colour, with how far the place lies inside a room as alpha, and its mean direction.</summary>
internal sealed class LevelPlan(int width, int height, Vector2 corner, int shapes, LevelShape? first)
{
    internal readonly record struct Lamp(Vector3 Place, Vector3 Color, float Range);

    /// <summary>A part whose walls follow an outline instead of their cells.</summary>
    internal readonly record struct SoftPart(CellMap Cells, Outline Rooms, Matrix3x2 ToPart);

    internal int Width => width;
    internal int Height => height;
    internal Vector2 Corner => corner;
    internal int Shapes => shapes;
    internal LevelShape? First => first;
    internal int UnitsAcross => width * (int)CellMap.SIZE;
    internal int UnitsUp => height * (int)CellMap.SIZE;

    internal required Cell[] Cells { get; init; }
    /// <summary>How far the walls of each cell lean back: as much wider is the hole in the roofs.</summary>
    internal required float[] Leans { get; init; }
    internal required Lamp[] Lamps { get; init; }
    internal required SoftPart[] Soft { get; init; }

    internal Half[] Colors { get; private set; } = [];
    internal byte[] Directions { get; private set; } = [];
    internal Wilderness? Wilderness { get; private set; }
    private Model[] _models = [];

    /// <summary>Empty, for the plan that comes after this one.</summary>
    internal LevelPlan Twin() => new(width, height, corner, 0, null) { Cells = new Cell[Cells.Length], Leans = new float[Leans.Length], Lamps = [], Soft = [] };

    /// <summary>Of an older plan that nobody needs: they are large.</summary>
    internal void TakeSpace(LevelPlan? old)
    {
        int size = UnitsAcross * UnitsUp * 4;
        (Colors, Directions) = (LightPlan.Space(old?.Colors, size), LightPlan.Space(old?.Directions, size));
    }

    /// <summary>As it was, where only lamps have changed.</summary>
    internal void TakeWilderness(LevelPlan? last)
    {
        if (last != null && last.First == first && last.Corner == corner && last.Cells.AsSpan().SequenceEqual(Cells))
            Wilderness = last.Wilderness;
        else
            _models = [.. (first?.Style.Growths ?? []).Select(growth => Modelled(growth.Model))];
    }

    /// <summary>Asked for its mesh at once: that is not for several threads.</summary>
    private static Model Modelled(string name)
    {
        var model = Models.Get(name);
        _ = model.Mesh;
        return model;
    }

    internal bool IsOpen(int column, int row) => Cells[column + row * width].Kind is not (CellKind.Nothing or CellKind.Wall);

    /// <summary>How far all places lie from the edges of rooms, and what grows there.</summary>
    internal void Measure()
    {
        var depths = new Depths(corner, UnitsAcross, UnitsUp, DepthOf);
        for (int z = 0; z < UnitsUp; z++)
            for (int x = 0; x < UnitsAcross; x++)
                Colors[(x + z * UnitsAcross) * 4 + 3] = (Half)(depths[x, z] + Leans[x / 4 + z / 4 * width]);
        var end = corner + new Vector2(UnitsAcross, UnitsUp);
        if (_models.Length > 0)
            Wilderness = new(corner, end, first!.Style, _models, FloorAt, AwayFromRooms);

        // The plan ends soon behind them.
        float AwayFromRooms(Vector2 place)
        {
            var within = Vector2.Clamp(place, corner, end);
            return Vector2.Distance(place, within) - depths.At(within);
        }
    }

    /// <summary>By the outline of its part, or else by its cell.</summary>
    private float DepthOf(int x, int z)
    {
        float? best = null;
        var place = corner + new Vector2(x + 0.5f, z + 0.5f);
        foreach (var (cells, rooms, toPart) in Soft)
        {
            var own = Vector2.Transform(place, toPart);
            var (column, row) = cells.At(own);
            if (cells[column, row].Kind != CellKind.Nothing)
                best = MathF.Max(best ?? float.MinValue, rooms.At(own));
        }
        return best ?? (IsOpen(x / 4, z / 4) ? 0.5f : -0.5f);
    }

    /// <summary>The kind of floor at a place where nothing else begins nearby; -1 for none.</summary>
    private int FloorAt(Vector2 place)
    {
        const float NEAR = 0.8f;
        int found = Finish(0, 0);
        return Finish(NEAR, NEAR) == found && Finish(-NEAR, NEAR) == found && Finish(NEAR, -NEAR) == found && Finish(-NEAR, -NEAR) == found ? found : -1;

        int Finish(float x, float z)
        {
            var at = (place + new Vector2(x, z) - corner) / CellMap.SIZE;
            return at.X >= 0 && at.Y >= 0 && at.X < width && at.Y < height && Cells[(int)at.X + (int)at.Y * width] is { Kind: CellKind.Floor } cell ? cell.Finish : -1;
        }
    }
}
