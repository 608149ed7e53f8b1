namespace Engine;

/// <summary>A natural, uneven outline round a group of cells, in place of their straight sides. The middle of each cell stays on its side of the line.</summary>
internal sealed class Outline
{
    private const float SIZE = CellMap.SIZE;

    private readonly CellMap _cells;
    private readonly float _roughness;
    /// <summary>For each cell and one more on all sides: 1 inside; 1 where an opening leads out, and other parts must meet the line.</summary>
    private readonly float[,] _inside, _calm;

    internal Outline(CellMap cells, float roughness, Func<int, int, bool> isInside)
    {
        (_cells, _roughness) = (cells, roughness);
        (_inside, _calm) = (new float[cells.Width + 2, cells.Height + 2], new float[cells.Width + 2, cells.Height + 2]);
        for (int z = -1; z <= cells.Height; z++)
            for (int x = -1; x <= cells.Width; x++)
            {
                _inside[x + 1, z + 1] = isInside(x, z) || LeadsOut(x, z) && isInside(Math.Clamp(x, 0, cells.Width - 1), Math.Clamp(z, 0, cells.Height - 1)) ? 1 : 0;
                for (int j = -1; j <= 1; j++)
                    for (int i = -1; i <= 1; i++)
                        if (LeadsOut(x + i, z + j))
                            _calm[x + 1, z + 1] = 1;
            }
        _inside = Smooth(_inside);
    }

    /// <summary>Stairs become slopes, and corners wide bends. Every cell stays on its side, and openings as they are.</summary>
    private float[,] Smooth(float[,] sharp)
    {
        var smooth = (float[,])sharp.Clone();
        for (int z = 1; z <= _cells.Height; z++)
            for (int x = 1; x <= _cells.Width; x++)
            {
                float sides = sharp[x - 1, z] + sharp[x + 1, z] + sharp[x, z - 1] + sharp[x, z + 1];
                float corners = sharp[x - 1, z - 1] + sharp[x + 1, z - 1] + sharp[x - 1, z + 1] + sharp[x + 1, z + 1];
                float mixed = (sharp[x, z] * 4 + sides * 2 + corners) / 16;
                mixed = sharp[x, z] > 0 ? MathF.Max(mixed, 0.77f) : MathF.Min(mixed, 0.23f);
                smooth[x, z] = float.Lerp(mixed, sharp[x, z], _calm[x, z]);
            }
        return smooth;
    }

    /// <summary>The rooms of a part, and what somebody built in them.</summary>
    internal static Outline OfRooms(CellMap cells, LevelStyle style) => new(cells, style.Roughness ?? 0, (x, z) => cells.IsOpen(x, z) || style.IsBuilt(cells[x, z]));

    /// <summary>The pits that do not end where their cells do. Below soft walls they run on.</summary>
    internal static Outline OfPits(CellMap cells, LevelStyle style)
    {
        return new(cells, style.Roughness ?? 0, (x, z) => style.IsSoft && !cells.IsOpen(x, z) ? CellMap.CountNear(x, z, IsPit) * 2 > CellMap.CountNear(x, z, cells.IsOpen) : IsPit(x, z));

        bool IsPit(int x, int z) => cells.IsPit(x, z) && style.HasSoft(style.PitOf(cells[x, z]));
    }

    private bool LeadsOut(int x, int z) => _cells[x, z].Kind == CellKind.Nothing
        && (_cells.IsFloor(x - 1, z) || _cells.IsFloor(x + 1, z) || _cells.IsFloor(x, z - 1) || _cells.IsFloor(x, z + 1));

    /// <summary>How far a point of the part's own space lies inside, in units; below 0 outside. Exact near the line only.</summary>
    internal float At(Vector2 p) => (Mixed(_inside, p) - 0.5f) * SIZE + Roughness(p) * Wave(p);

    internal float Roughness(Vector2 p) => _roughness * (1 - Mixed(_calm, p));

    /// <summary>From -1 to 1, in lumps as large as a person.</summary>
    internal static float Wave(Vector2 p) =>
        (MathF.Sin(p.X * 0.71f + MathF.Sin(p.Y * 0.53f) * 1.9f) + MathF.Sin(p.Y * 0.83f + MathF.Sin(p.X * 0.47f) * 2.1f) + MathF.Sin((p.X - p.Y) * 1.7f) * 0.6f) / 2.6f;

    private float Mixed(float[,] values, Vector2 p)
    {
        float u = Math.Clamp(p.X / SIZE + _cells.OriginX + 1, 0, _cells.Width + 0.999f), v = Math.Clamp(p.Y / SIZE + _cells.OriginZ + 1, 0, _cells.Height + 0.999f);
        int x = (int)u, z = (int)v;
        return float.Lerp(float.Lerp(values[x, z], values[x + 1, z], u - x), float.Lerp(values[x, z + 1], values[x + 1, z + 1], u - x), v - z);
    }

    /// <summary>Out of what is inside, across the line.</summary>
    internal Vector2 Outward(Vector2 p)
    {
        const float NEAR = 0.6f;
        var slope = new Vector2(At(p - new Vector2(NEAR, 0)) - At(p + new Vector2(NEAR, 0)), At(p - new Vector2(0, NEAR)) - At(p + new Vector2(0, NEAR)));
        return slope.LengthSquared() < 1e-6f ? Vector2.UnitY : Vector2.Normalize(slope);
    }

    /// <summary>From a point of the line outward, or inward below 0; round corners the ways draw together instead of crossing.</summary>
    internal Vector2 Move(Vector2 p, Vector2 outward, float away)
    {
        const int STEPS = 3;
        for (int i = 0; i < STEPS; i++)
            p += (i == 0 ? outward : Vector2.Normalize(outward + Outward(p) * 0.9f)) * (away / STEPS);
        return p;
    }

    /// <summary>How far behind the side of its cell a wall stands at a place on that side, `outward` being the way into the wall.</summary>
    internal float Behind(Vector2 side, Vector2 outward)
    {
        const float STEP = 0.25f;
        float away = -CellMap.SIZE / 2;
        while (away < CellMap.SIZE / 2 && At(side + outward * away) > 0)
            away += STEP;
        return away;
    }

    /// <summary>It passes through a square, or so near to it that a part of the square would be cut.</summary>
    internal bool Crosses(Vector2 corner, float side)
    {
        bool isInside = At(corner) > 0;
        for (int i = 1; i < 9; i++)
            if (At(corner + new Vector2(i % 3, i / 3) * (side / 2)) > 0 != isInside)
                return true;
        return false;
    }

    /// <summary>The parts of a square that lie inside and outside, and the pieces of the line that pass through it.</summary>
    internal void Cut(Vector2 corner, float side, List<Vector2> inside, List<Vector2> outside, List<(Vector2, Vector2)> line)
    {
        inside.Clear();
        outside.Clear();
        line.Clear();
        ReadOnlySpan<Vector2> corners = [corner, corner + new Vector2(side, 0), corner + new Vector2(side), corner + new Vector2(0, side)];
        Span<float> values = [At(corners[0]), At(corners[1]), At(corners[2]), At(corners[3])];
        Span<Vector2> crossings = stackalloc Vector2[4];
        int count = 0;
        for (int i = 0; i < 4; i++)
        {
            int next = (i + 1) % 4;
            (values[i] > 0 ? inside : outside).Add(corners[i]);
            if (values[i] > 0 == values[next] > 0)
                continue;
            crossings[count] = Vector2.Lerp(corners[i], corners[next], values[i] / (values[i] - values[next]));
            inside.Add(crossings[count]);
            outside.Add(crossings[count++]);
        }
        if (count == 2)
            line.Add((crossings[0], crossings[1]));
        else if (count == 4)        // two corners are cut off
        {
            int first = values[0] > 0 == At(corner + new Vector2(side / 2)) > 0 ? 0 : 3;
            line.Add((crossings[first], crossings[(first + 1) % 4]));
            line.Add((crossings[(first + 2) % 4], crossings[(first + 3) % 4]));
        }
    }
}
