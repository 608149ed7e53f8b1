namespace Engine;

/// <summary>The shortest ways from everywhere to one cell, for all who want to get near it.</summary>
internal sealed class WayMap(Ground ground)
{
    internal const int STRAIGHT = 10, SLANTED = 14, UNKNOWN = int.MaxValue;

    internal static readonly int[] Costs = [STRAIGHT, STRAIGHT, STRAIGHT, STRAIGHT, SLANTED, SLANTED, SLANTED, SLANTED];

    internal readonly int[] Ways = [1, -1, ground.Width, -ground.Width, ground.Width + 1, ground.Width - 1, -ground.Width + 1, -ground.Width - 1];
    internal int[] Distances = new int[ground.Cells];
    internal byte[] Directions = new byte[ground.Cells];
    internal int Goal = -1, Version;
    /// <summary>Class of the walkers that it is for.</summary>
    internal int Size;
    /// <summary>Cells farther than this were not looked at.</summary>
    internal int Limit;

    /// <summary>Where the newest wish leads, and the steps in which it was last asked and searched.</summary>
    internal int Wanted;
    internal long Asked = long.MinValue / 2, Searched = long.MinValue / 2;
    private int _farthest;
    private bool _hasAskedBeyond;

    internal bool IsReady => Goal >= 0;
    internal bool IsOld => Goal != Wanted || Version != ground.Version || _hasAskedBeyond && Limit != UNKNOWN;

    /// <summary>No farther than those who ask, while they come no nearer.</summary>
    internal int NextLimit()
    {
        const int LEAST = 150 * STRAIGHT;
        int limit = _hasAskedBeyond ? UNKNOWN : Math.Max(LEAST, _farthest + _farthest / 4);
        (_farthest, _hasAskedBeyond) = (0, false);
        return limit;
    }

    /// <summary>Whether one can get to the goal from there.</summary>
    internal bool Knows(int cell)
    {
        if (!IsReady || Distances[cell] == UNKNOWN)
        {
            _hasAskedBeyond |= IsReady;
            return false;
        }
        _farthest = Math.Max(_farthest, Distances[cell]);
        return true;
    }

    /// <summary>Nothing more to hope for.</summary>
    internal bool IsCutOff(int cell) => IsReady && Limit == UNKNOWN && Distances[cell] == UNKNOWN;

    /// <summary>The farthest place on the way that can be walked to in a straight line, and how far it is from there to the goal.</summary>
    internal Vector2 Corner(Vector2 from, int cell, out float rest, float radius = 0)
    {
        const int LONGEST_LOOK = 400, STRIDE = 4;
        var corner = ground.Middle(cell);
        int last = cell;
        for (int steps = 1; cell != Goal && steps < LONGEST_LOOK; steps++)
        {
            cell -= Ways[Directions[cell]];
            if (steps > 2 && steps % STRIDE != 0 && cell != Goal)
                continue;
            var place = ground.Middle(cell);
            // The first two always count, or walkers stick at corners.
            if (steps > 2 && !ground.IsFree(from, place, radius))
                break;
            (corner, last) = (place, cell);
        }
        rest = Distances[last] / (float)STRAIGHT;
        return corner;
    }
}
