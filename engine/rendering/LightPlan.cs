/*
 * Turns the level's shapes and baked lamps into two textures, colour and mean direction of light
 * for each square unit of floor, which shaders read through Set and game code through At. Add,
 * Remove and Change only mark the plan stale. Update, called again and again, then gathers a
 * snapshot with Gather, has a task compute it with Fill, and installs the result in a later call,
 * so changes show some frames late. Two plans take turns: one is read while the other's arrays are
 * filled anew.
 */
namespace Engine;

/// <summary>A light map of the level for all baked lamps, with colour and mean direction for each square unit. Computed in the background.</summary>
internal static class LightPlan
{
    private const int RAYS = 8;
    /// <summary>Soft shadows: a lamp is this wide.</summary>
    private const float LAMP_RADIUS = 1, PILLAR = 1.3f;
    private const float STRENGTH = 1.6f;
    /// <summary>The part of the light that rises over the walls, onto the roofs.</summary>
    private const float SPILL = 2f;
    /// <summary>Cells of roof round the level, and of open air where there is none.</summary>
    private const int MARGIN = 2, AIR = 7;

    private static readonly Texture _colors = new(1, 1, Pixel.Light), _directions = new(1, 1, Pixel.Color);
    private static readonly List<LevelShape> _shapes = [];
    /// <summary>
    /// Not null from the start of a computation until Update has taken its result; meanwhile no
    /// second one starts, since both would write into the spare's arrays.
    /// </summary>
    private static Task<(LevelPlan Plan, LevelPlan Spare)>? _work;
    /// <summary>
    /// What At and Style read, and the plan whose arrays the next computation may overwrite.
    /// </summary>
    private static LevelPlan? _plan, _spare;
    private static bool _isStale;
    /// <summary>
    /// Corner of the plan on the floor, then 1 / units across and 1 / units up, which turn a place
    /// into texture coordinates.
    /// </summary>
    private static Vector4 _area = new(0, 0, 1, 1);

    /// <summary>That of the level's first part; none while parts of the level are not on the plan.</summary>
    internal static LevelStyle? Style => _plan is { } plan && _shapes.Count > 0 && _shapes.Count <= plan.Shapes && _shapes[0] == plan.First ? _shapes[0].Style : null;

    /// <summary>What grows round that level.</summary>
    internal static Wilderness? Wilderness => Style == null ? null : _plan?.Wilderness;

    internal static void Add(LevelShape shape)
    {
        // Once there are more shapes than the plan counted, Style is null until a newer plan is
        // in.
        _shapes.Add(shape);
        _isStale = true;
    }

    internal static void Remove(LevelShape shape)
    {
        _shapes.Remove(shape);
        _isStale = true;
    }

    /// <summary>A baked lamp has come, gone or changed.</summary>
    internal static void Change() => _isStale = true;

    internal static void Update(bool wait = false)
    {
        if (_isStale && _work == null)
        {
            // Cleared before gathering: a change that comes while the task runs sets it again, and
            // a later Update starts over with it.
            _isStale = false;
            var plan = Gather();
            plan.TakeWilderness(_plan);
            if (plan.First is { } first)
                Drawing.Expect(OutsideMesh.Of(first.Style));
            // The task works with these copies and does not read the static fields, which belong
            // to the caller's thread.
            var (last, old) = (_plan, _spare);
            _work = Task.Run(() =>
            {
                plan.TakeSpace(old);        // megabytes, the first time that a lamp fails
                // The plan shown until now becomes the next spare only if it has as many cells;
                // after a change of size, or the first time, a twin of the new plan is made.
                return (Fill(plan), last?.Cells.Length == plan.Cells.Length ? last : plan.Twin());
            });
        }
        if (_work == null || !wait && !_work.IsCompleted)
            return;
        (var done, _spare) = _work.GetAwaiter().GetResult();
        (_work, _plan) = (null, done);
        _colors.Resize(done.UnitsAcross, done.UnitsUp);
        _colors.Write<Half>(done.Colors);
        _directions.Resize(done.UnitsAcross, done.UnitsUp);
        _directions.Write<byte>(done.Directions);
        _area = new(done.Corner, 1f / done.UnitsAcross, 1f / done.UnitsUp);
    }

    /// <summary>Where most of the light at a place comes from, and how much it outshines what comes from all round: 0 to 1.</summary>
    internal static (Vector3 Direction, float Strength) At(Vector3 place)
    {
        if (_plan is not { } plan)
            return (Vector3.UnitY, 0);
        int x = (int)(place.X - plan.Corner.X), z = (int)(place.Z - plan.Corner.Y);
        if (x < 0 || z < 0 || x >= plan.UnitsAcross || z >= plan.UnitsUp)
            return (Vector3.UnitY, 0);
        // Four numbers a unit, of which the first three are used here.
        int i = (x + z * plan.UnitsAcross) * 4;
        // Strength nears 1 as light grows: a sum of 0.25 gives 0.5, one of 0.75 gives 0.75.
        float light = (float)(plan.Colors[i] + plan.Colors[i + 1] + plan.Colors[i + 2]);
        return (new Vector3(plan.Directions[i], plan.Directions[i + 1], plan.Directions[i + 2]) / 127 - Vector3.One, light / (light + 0.25f));
    }

    internal static void Set(Shader shader)
    {
        shader.Set("bakedColor", _colors, 1);
        shader.Set("bakedDirection", _directions, 2);
        shader.Set("bakedArea", _area);
    }

    /// <summary>Lamps fail in the middle of a fight, and a plan is large.</summary>
    internal static T[] Space<T>(T[]? old, int size)
    {
        if (old?.Length != size)
            return new T[size];
        Array.Clear(old);
        return old;
    }

    private static LevelPlan Gather()
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        // Roofed shapes widen the area too, though their cells are left out below.
        foreach (var shape in _shapes)
            shape.ForEachCell((at, _) =>
            {
                low = Vector2.Min(low, at);
                high = Vector2.Max(high, at);
            });
        if (_shapes.Count == 0)
            (low, high) = (default, default);
        var first = _shapes.FirstOrDefault();
        var margin = new Vector2(first?.Style.Outside == null ? MARGIN : AIR) * CellMap.SIZE;
        (low, high) = (low - margin, high + margin);
        // Both ends are middles of cells, hence the 1 more: middles from 0 to 8 with cells of 4
        // and a margin of 2 cells run from -8 to 16, which makes 24 / 4 + 1 = 7.
        int width = (int)((high.X - low.X) / CellMap.SIZE) + 1, height = (int)((high.Y - low.Y) / CellMap.SIZE) + 1;
        var (cells, leans) = (Space(_spare?.Cells, width * height), Space(_spare?.Leans, width * height));
        foreach (var shape in _shapes.Where(shape => !shape.IsRoofed))
            shape.ForEachCell((at, found) =>
            {
                var place = (at - low) / CellMap.SIZE + new Vector2(0.5f);
                int i = (int)place.X + (int)place.Y * width;
                // Where shapes overlap, the first to put something other than a wall there keeps
                // the cell.
                if (cells[i].Kind is CellKind.Nothing or CellKind.Wall)
                    (cells[i], leans[i]) = (found, shape.Style.IsSoft ? shape.Style.Lean : 0);
            });
        // Lamps are copied as plain values, so that the task does not touch live components. One
        // that stands under no shape is kept.
        var lamps = new List<LevelPlan.Lamp>();
        foreach (var light in Light.All)
            if (light.Baked && light.Intensity > 0 && light.GetAbove<LevelShape>() is not { IsRoofed: true })
                lamps.Add(new(light.Transform.Position, light.Color.Linear * light.Intensity * STRENGTH, light.Range));
        // `low` is the middle of the first cell; the plan counts from that cell's outer corner.
        return new(width, height, low - new Vector2(CellMap.SIZE / 2), _shapes.Count, first)
        {
            Cells = cells,
            Leans = leans,
            Lamps = [.. lamps],
            Soft = [.. _shapes.Where(shape => !shape.IsRoofed && shape.Style.IsSoft).Select(shape => shape.OnPlan())],
        };
    }

    private static LevelPlan Fill(LevelPlan plan)
    {
        // Each row writes only its own units and has its own list, so the threads need no lock.
        Parallel.For(0, plan.Height, row =>
        {
            var near = new List<LevelPlan.Lamp>();
            for (int column = 0; column < plan.Width; column++)
            {
                bool isOpen = plan.IsOpen(column, row);
                var middle = plan.Corner + new Vector2(column + 0.5f, row + 0.5f) * CellMap.SIZE;
                near.Clear();
                // The extra cell of distance is for units away from the middle: a corner is about
                // 0.7 cells off.
                foreach (var lamp in plan.Lamps)
                    if (Vector2.Distance(middle, new(lamp.Place.X, lamp.Place.Z)) < lamp.Range + CellMap.SIZE)
                        near.Add(lamp);
                // The split by 4 fits only while CellMap.SIZE is 4.
                for (int i = 0; i < CellMap.SIZE * CellMap.SIZE && (isOpen || near.Count > 0); i++)
                    FillUnit(plan, near, column * (int)CellMap.SIZE + i % 4, row * (int)CellMap.SIZE + i / 4, isOpen);
            }
        });
        plan.Measure();
        return plan;
    }

    private static void FillUnit(LevelPlan plan, List<LevelPlan.Lamp> lamps, int x, int z, bool isOpen)
    {
        int i = (x + z * plan.UnitsAcross) * 4;
        var corner = plan.Corner + new Vector2(x + 0.5f, z + 0.5f);
        var at = new Vector3(corner.X, 1, corner.Y);
        Vector3 sum = default, direction = default;
        foreach (var lamp in lamps)
        {
            var way = lamp.Place - at;
            float far = way.Length();
            if (far >= lamp.Range)
                continue;
            float strength = 1 - far * far / (lamp.Range * lamp.Range);
            // Falls to 0 at the range: with range 20 and distance 10 it is 0.75 * 0.75 / (1 + 2),
            // about 0.19, before shadows. Closed cells skip the costly rays.
            strength *= strength / (1 + far * far * 0.02f) * (isOpen ? Seen(plan, corner, lamp) : SPILL);
            var light = lamp.Color * strength;
            sum += light;
            direction += way / far * (light.X + light.Y + light.Z);
        }
        float total = sum.X + sum.Y + sum.Z;
        // Nothing is written here, so the arrays must come in cleared.
        if (total <= 1e-5f)
            return;
        // Weighted by brightness and not of length 1: lamps on opposite sides cancel out, and what
        // is left may be too short to point anywhere.
        direction /= total;
        if (!isOpen)        // it comes from below there
            direction = Vector3.Normalize(direction with { Y = 1 });
        else if (direction.LengthSquared() < 0.01f)
            direction = Vector3.UnitY;
        for (int k = 0; k < 3; k++)
        {
            plan.Colors[i + k] = (Half)sum[k];
            // From -1..1 to 1..255; At undoes it, but for an error of 1/127.
            plan.Directions[i + k] = (byte)(direction[k] * 127 + 128);
        }
    }

    /// <summary>The part of a lamp that is seen from a point of the floor.</summary>
    private static float Seen(LevelPlan plan, Vector2 from, LevelPlan.Lamp lamp)
    {
        int seen = 0;
        for (int i = 0; i < RAYS; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / RAYS);
            // Aims at points on a circle round the lamp, seen from above; heights do not count.
            // With 3 of 8 blocked, 0.625 is left.
            if (IsFree(plan, from, new Vector2(lamp.Place.X + cos * LAMP_RADIUS, lamp.Place.Z + sin * LAMP_RADIUS)))
                seen++;
        }
        return seen / (float)RAYS;
    }

    /// <summary>From cell to cell along the line.</summary>
    private static bool IsFree(LevelPlan plan, Vector2 from, Vector2 to)
    {
        Vector2 a = (from - plan.Corner) / CellMap.SIZE, way = (to - from) / CellMap.SIZE;
        int x = (int)a.X, z = (int)a.Y, stepX = Math.Sign(way.X), stepZ = Math.Sign(way.Y);
        // Lengths are parts of the whole line, 1 being its end: `per` is what one cell takes,
        // `next` where the next border is crossed. From 2.25 with a way of 3, the borders come at
        // 0.25, 0.58 and 0.92.
        float perX = way.X == 0 ? float.MaxValue : MathF.Abs(1 / way.X), perZ = way.Y == 0 ? float.MaxValue : MathF.Abs(1 / way.Y);
        float nextX = perX * (stepX > 0 ? x + 1 - a.X : a.X - x), nextZ = perZ * (stepZ > 0 ? z + 1 - a.Y : a.Y - z);
        while (true)
        {
            if (x < 0 || z < 0 || x >= plan.Width || z >= plan.Height)
                return false;
            var cell = plan.Cells[x + z * plan.Width].Kind;
            // Tested before the end of the line is, so the cells of both ends count as well: a
            // point inside a wall is never free.
            if (cell is CellKind.Nothing or CellKind.Wall || cell == CellKind.Pillar && HitsPillar(a - new Vector2(x + 0.5f, z + 0.5f), way))
                return false;
            // The line ends before the next border.
            if (MathF.Min(nextX, nextZ) >= 1)
                return true;
            if (nextX < nextZ)
                (x, nextX) = (x + stepX, nextX + perX);
            else
                (z, nextZ) = (z + stepZ, nextZ + perZ);
        }
    }

    /// <summary>
    /// Cuts the line with a square round the cell's middle, in cells. From (-0.5, 0) with way (1,
    /// 0) and cells of 4, it is inside from 0.175 to 0.825: a hit.
    /// </summary>
    private static bool HitsPillar(Vector2 from, Vector2 way)
    {
        const float HALF = PILLAR / CellMap.SIZE;
        // A tiny number in place of 0 keeps the products below finite, where 0 times infinity
        // would be no number.
        var one = new Vector2(1 / (way.X == 0 ? 1e-9f : way.X), 1 / (way.Y == 0 ? 1e-9f : way.Y));
        Vector2 a = (new Vector2(-HALF) - from) * one, b = (new Vector2(HALF) - from) * one;
        Vector2 enter = Vector2.Min(a, b), leave = Vector2.Max(a, b);
        // Inside on both axes at once, and that between the line's start and its end.
        return MathF.Max(enter.X, enter.Y) < MathF.Min(leave.X, leave.Y) && MathF.Min(leave.X, leave.Y) > 0 && MathF.Max(enter.X, enter.Y) < 1;
    }
}
