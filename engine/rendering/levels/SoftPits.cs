namespace Engine;

/// <summary>The pits of a part that follow an outline: their ground slopes in from it.</summary>
internal sealed class SoftPits
{
    private const float SIZE = CellMap.SIZE;

    private readonly CellMap _cells;
    private readonly LevelStyle _style;
    private readonly Depths _depths;

    internal SoftPits(CellMap cells, LevelStyle style)
    {
        (_cells, _style, Outline) = (cells, style, Outline.OfPits(cells, style));
        _depths = Measure(cells, Outline.At);
    }

    internal Outline Outline { get; }

    /// <summary>How far places lie from the edges of pits.</summary>
    internal static Depths Measure(CellMap cells, Func<Vector2, float> near)
    {
        var middle = cells.Middle(0, 0);
        var corner = new Vector2(middle.X, middle.Z) - new Vector2(SIZE / 2);
        return new(corner, cells.Width * (int)SIZE, cells.Height * (int)SIZE, (x, z) => near(corner + new Vector2(x + 0.5f, z + 0.5f)));
    }

    internal void AddGround(MeshBuilder builder, int x, int z, List<Vector2> corners)
    {
        const float UNDER = 0.5f;
        if (corners.Count < 3 || _style.PitNear(_cells, x, z) is not { } pit)
            return;
        // Nobody sees the ground through what fills a pit, and a hole has none.
        float farthest = pit.Surface != null && !pit.CanRunDry ? pit.Shore + UNDER : pit.IsHole ? pit.Bank : float.MaxValue;
        if (corners.TrueForAll(corner => Away(corner) > farthest))
            return;
        bool isBank = corners.Exists(corner => Away(corner) < pit.Bank);
        var finish = isBank ? _style.Walls[0] : pit.Ground;
        foreach (var corner in corners)
        {
            float deep = pit.GroundAt(Away(corner)), open = 1 - deep * 0.14f;
            // A hole is lost in the dark.
            builder.Corner(new(corner.X, -deep, corner.Y), Lean(pit, corner), pit.IsHole ? finish with { Color = Color.Lerp(Color.Black, finish.Color, open) } : finish, MathF.Max(pit.IsHole ? 0 : 0.4f, open));
        }
        builder.Close(corners.Count, isFacet: isBank && _style.Walls[0].Pattern == Pattern.Rock);
    }

    /// <summary>Rough ground is not even on its way down.</summary>
    private float Away(Vector2 p)
    {
        float away = MathF.Max(0, _depths.At(p));
        return away == 0 ? 0 : MathF.Max(0, away + Outline.Roughness(p) * Outline.Wave(p * 1.7f) * MathF.Min(away, 1) * 0.8f);
    }

    /// <summary>The way up from the ground.</summary>
    private Vector3 Lean(Pit pit, Vector2 p)
    {
        const float NEAR = 0.5f;
        return Vector3.Normalize(new(Rise(new(NEAR, 0)), NEAR * 2, Rise(new(0, NEAR))));

        float Rise(Vector2 step) => pit.GroundAt(Away(p + step)) - pit.GroundAt(Away(p - step));
    }

    /// <summary>Along the edge, where one could fall in.</summary>
    internal void AddLip(MeshBuilder builder, List<(Vector2, Vector2)> line)
    {
        ReadOnlySpan<SoftWalls.Row> rows = [new(0, 0.6f, 1), new(0.15f, 0.45f, 1), new(0.15f, -0.1f, 1), new(-0.7f, -0.3f, 0.75f)];
        if (_style.Ledge.Pattern != Pattern.None)
            foreach (var (a, b) in line)
                SoftWalls.AddSide(builder, Outline, a, b, rows, _style.Ledge);
    }
}
