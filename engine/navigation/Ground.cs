using System.Runtime.CompilerServices;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The floors in cells of one unit: what stands on each, and how far it is from there to the nearest edge or wall.</summary>
internal sealed class Ground
{
    /// <summary>The room that every walker needs, whatever its own size. The wide ones want more, and take what there is.</summary>
    internal const float RADIUS = 1.5f;
    internal const byte CLOSED = byte.MaxValue;
    /// <summary>On a free line there is never less.</summary>
    private const float FREE = 1.4f;
    /// <summary>Agents closer to a wall than this are pushed away. A larger value would keep agents out of gaps of one cell.</summary>
    private const float LEAST = 1;

    private const int MOST_ROOM = 13;       // farther from a wall all places are alike
    private const float LOWEST = 1, HIGHEST = 5;        // what lies in between is in the way

    /// <summary>By the square of the distance to the nearest closed cell: the room there, and what it costs to walk there beyond the way itself, since the crowd keeps off the walls.</summary>
    private static readonly float[] _rooms = new float[MOST_ROOM * MOST_ROOM + 1];
    private static readonly float[] _sizes = [RADIUS, 2.6f, 6];
    private static readonly byte[][] _tolls = Array.ConvertAll(_sizes, _ => new byte[MOST_ROOM * MOST_ROOM + 1]);

    private readonly Vector2 _corner;
    private readonly byte[] _floors, _solids, _column, _nearest;
    private readonly ushort[] _squares, _row;
    private readonly List<(int Left, int Low, int Right, int High)> _changes = [];

    internal readonly int Width, Depth;

    static Ground()
    {
        for (int square = 0; square < _rooms.Length; square++)
        {
            _rooms[square] = Math.Max(0, MathF.Sqrt(square) - 0.5f);
            for (int size = 0; size < _sizes.Length; size++)
                _tolls[size][square] = (_rooms[square] - _sizes[size]) switch
                {
                    _ when _rooms[square] < RADIUS - 0.25f => CLOSED,
                    < -0.25f => 16,
                    < 1 => 8,
                    < 2 => 4,
                    < 3 => 1,
                    _ => 0,
                };
        }
    }

    internal Ground(Vector2 min, Vector2 max)
    {
        const int MARGIN = MOST_ROOM + 1;
        _corner = new(MathF.Floor(min.X) - MARGIN, MathF.Floor(min.Y) - MARGIN);
        Width = (int)MathF.Ceiling(max.X - _corner.X) + MARGIN;
        Depth = (int)MathF.Ceiling(max.Y - _corner.Y) + MARGIN;
        int cells = Width * Depth;
        (_floors, _solids, _column, _nearest) = (new byte[cells], new byte[cells], new byte[cells], new byte[cells]);
        (_squares, _row) = (new ushort[Width + 2 * Vector<ushort>.Count], new ushort[Width + 2 * Vector<ushort>.Count]);
        _changes.Add((0, 0, Width - 1, Depth - 1));
    }

    internal int Cells => _nearest.Length;
    /// <summary>Grows whenever something opens or closes.</summary>
    internal int Version { get; private set; }

    internal int Cell(Vector2 p) => Clamp(p.Y - _corner.Y, Depth) * Width + Clamp(p.X - _corner.X, Width);

    private static int Clamp(float x, int size) => Math.Clamp((int)x, 0, size - 1);

    internal Vector2 Middle(int cell) => new(_corner.X + cell % Width + 0.5f, _corner.Y + cell / Width + 0.5f);

    internal byte Toll(int cell, int size = 0) => _tolls[size][_nearest[cell]];

    /// <summary>Walkers of one size share their ways.</summary>
    internal static int SizeOf(float radius) => radius <= 2.1f ? 0 : radius <= 3.5f ? 1 : 2;

    internal bool IsOpen(int cell) => Toll(cell) != CLOSED;

    /// <summary>The cells under the shape, one run for each row: solids without hollows leave no gaps.</summary>
    internal void Mark(ColliderShape shape, bool isFloor, List<GroundRun> runs)
    {
        var (top, bottom) = isFloor ? (0.5f, -0.5f) : (HIGHEST, LOWEST);
        var box = shape.WorldBoundingBox;
        if (box.Max.Y < bottom || box.Min.Y > top)
            return;
        int left = Math.Max(1, (int)(box.Min.X - _corner.X)), right = Math.Min(Width - 2, (int)(box.Max.X - _corner.X));
        int low = Math.Max(1, (int)(box.Min.Z - _corner.Y)), high = Math.Min(Depth - 2, (int)(box.Max.Z - _corner.Y));
        for (int z = low; z <= high; z++)
        {
            int from = left, to = right;
            while (from <= to && !IsOver(shape, from, z, top, bottom))
                from++;
            while (to > from && !IsOver(shape, to, z, top, bottom))
                to--;
            if (from <= to)
                runs.Add(new(from, to, z, isFloor));
        }
    }

    private bool IsOver(ColliderShape shape, int x, int z, float top, float bottom) =>
        shape.RayCast(new(_corner.X + x + 0.5f, top, _corner.Y + z + 0.5f), -JVector.UnitY, out _, out float distance) && distance <= top - bottom;

    /// <summary>Counts what covers each cell: two may stand on one, and one of them go.</summary>
    internal void Count(List<GroundRun> runs, int change)
    {
        if (runs.Count == 0)
            return;
        var (left, low, right, high) = (int.MaxValue, int.MaxValue, 0, 0);
        foreach (var run in runs)
        {
            var counts = run.IsFloor ? _floors : _solids;
            for (int i = run.Row * Width + run.From; i <= run.Row * Width + run.To; i++)
                counts[i] = (byte)(counts[i] + change);
            (left, low) = (Math.Min(left, run.From), Math.Min(low, run.Row));
            (right, high) = (Math.Max(right, run.To), Math.Max(high, run.Row));
        }
        if (Version > 0)        // at first all of it is measured
            _changes.Add((left, low, right, high));
    }

    /// <summary>Measures anew around what has changed.</summary>
    internal void Refresh()
    {
        if (_changes.Count == 0)
            return;
        foreach (var (left, low, right, high) in _changes)
            Measure(left, Math.Max(1, low - MOST_ROOM), right, Math.Min(Depth - 2, high + MOST_ROOM));
        _changes.Clear();
        Version++;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Measure(int left, int low, int right, int high)
    {
        for (int z = low; z <= high; z++)
            for (int i = z * Width + left; i <= z * Width + right; i++)
                _column[i] = (byte)(_floors[i] == 0 || _solids[i] > 0 ? 0 : Math.Min(_column[i - Width] + 1, MOST_ROOM));
        for (int z = high; z >= low; z--)
            for (int i = z * Width + left; i <= z * Width + right; i++)
                _column[i] = (byte)Math.Min(_column[i], _column[i + Width] + 1);
        for (int z = low; z <= high; z++)
            MeasureRow(z * Width, Math.Max(MOST_ROOM, left - MOST_ROOM), Math.Min(Width - 1 - MOST_ROOM, right + MOST_ROOM));
    }

    /// <summary>The squares of the distances, from those along the columns; many cells at a time.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void MeasureRow(int start, int from, int to)
    {
        for (int x = from - MOST_ROOM; x <= to + MOST_ROOM; x++)
            _squares[x] = (ushort)(_column[start + x] * _column[start + x]);
        for (int x = from; x <= to; x += Vector<ushort>.Count)
        {
            var nearest = new Vector<ushort>(_squares, x);
            for (int k = 1; k < MOST_ROOM; k++)
                nearest = Vector.Min(nearest, Vector.Min(new(_squares, x - k), new Vector<ushort>(_squares, x + k)) + new Vector<ushort>((ushort)(k * k)));
            nearest.CopyTo(_row, x);
        }
        for (int x = from; x <= to; x++)
            _nearest[start + x] = (byte)_row[x];
    }

    /// <summary>From there to the nearest edge or wall.</summary>
    internal float Room(Vector2 p)
    {
        float fx = Math.Clamp(p.X - _corner.X - 0.5f, 0, Width - 1.001f), fz = Math.Clamp(p.Y - _corner.Y - 0.5f, 0, Depth - 1.001f);
        int x = (int)fx, z = (int)fz, i = z * Width + x;
        (fx, fz) = (fx - x, fz - z);
        return (RoomOf(i) * (1 - fx) + RoomOf(i + 1) * fx) * (1 - fz) + (RoomOf(i + Width) * (1 - fx) + RoomOf(i + Width + 1) * fx) * fz;
    }

    private float RoomOf(int cell) => _rooms[_nearest[cell]];

    private Vector2 AwayFromWalls(Vector2 p) =>
        new(Room(p + Vector2.UnitX) - Room(p - Vector2.UnitX), Room(p + Vector2.UnitY) - Room(p - Vector2.UnitY));

    /// <summary>Moves a point that is too close to a wall away from it by the shortest way.</summary>
    internal Vector2 Free(Vector2 p)
    {
        for (int tries = 0; tries < 3 && Room(p) is var room && room < LEAST; tries++)
        {
            var way = AwayFromWalls(p);
            float length = way.Length();
            if (length < 1e-4f)
                return Nearest(p, 60, out int cell) ? Middle(cell) : p;
            p += way / length * Math.Min(LEAST + 0.01f - room, 1);
        }
        return p;
    }

    /// <summary>A step of a wide walker away from what it brushes against, but never back from where it is going.</summary>
    internal Vector2 Widen(Vector2 p, float radius, Vector2 way, float most)
    {
        float room = Room(p);
        if (room >= radius)
            return p;
        var aside = AwayFromWalls(p);
        if (way != default && Vector2.Dot(aside, way) is < 0 and var against)
            aside -= way * (against / way.LengthSquared());
        float length = aside.Length();
        if (length < 1e-3f)
            return p;
        var to = p + aside / length * Math.Min(radius - room, most);
        return Room(to) > room ? to : p;
    }

    /// <summary>As far as one gets in a straight line, `room` kept on both sides.</summary>
    internal Vector2 Go(Vector2 from, Vector2 to, float room = FREE)
    {
        var way = to - from;
        float length = way.Length(), gone = 0;
        if (length < 1e-4f)
            return to;
        way /= length;
        room = Math.Clamp(Room(from) - 0.05f, 0, room);
        while (gone < length)
        {
            float free = Room(from + way * gone) - room;
            if (free < 0)
                return from + way * Math.Max(0, gone - 0.5f);
            gone += Math.Max(free, 0.5f);
        }
        return to;
    }

    internal bool IsFree(Vector2 from, Vector2 to) => Go(from, to) == to;

    /// <summary>For a wide walker: on the last steps it may brush a wall, as its prey does.</summary>
    internal bool IsFree(Vector2 from, Vector2 to, float radius) =>
        IsFree(from, to) && (radius <= RADIUS || Vector2.DistanceSquared(Go(from, to, radius), to) <= 4 * radius * radius);

    /// <summary>The nearest open cell from which a way leads on.</summary>
    internal bool Nearest(Vector2 p, float maxDistance, out int nearest)
    {
        nearest = Cell(p);
        if (IsOpen(nearest) && Vector2.DistanceSquared(Middle(nearest), p) <= 1 && !IsPocket(nearest))
            return true;
        int cx = nearest % Width, cz = nearest / Width;
        float best = maxDistance * maxDistance, last = Math.Min(maxDistance + 1, Width + Depth);
        nearest = -1;
        for (int ring = 1; ring <= last && (ring - 1) * (ring - 1) <= best; ring++)
            for (int z = Math.Max(0, cz - ring); z <= Math.Min(Depth - 1, cz + ring); z++)
                for (int x = cx - ring; x <= cx + ring; x += Math.Abs(z - cz) == ring ? 1 : 2 * ring)
                    if ((uint)x < Width && IsOpen(z * Width + x) && Vector2.DistanceSquared(Middle(z * Width + x), p) is var distance && distance <= best && !IsPocket(z * Width + x))
                        (best, nearest) = (distance, z * Width + x);
        return nearest >= 0;
    }

    /// <summary>Between two things that stand close together a few cells may be left open, which lead nowhere.</summary>
    private bool IsPocket(int cell)
    {
        const int LEAST_CELLS = 12;
        Span<int> found = stackalloc int[LEAST_CELLS], steps = [1, Width, -1, -Width];
        found[0] = cell;
        for (int i = 0, count = 1; i < count; i++)
            foreach (int step in steps)
            {
                int next = found[i] + step;
                if (!IsOpen(next) || found[..count].Contains(next))
                    continue;
                found[count++] = next;
                if (count == LEAST_CELLS)
                    return false;
            }
        return true;
    }
}

/// <summary>Cells side by side that one collider covers.</summary>
internal readonly record struct GroundRun(int From, int To, int Row, bool IsFloor);
