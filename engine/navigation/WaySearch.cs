namespace Engine;

/// <summary>Finds the ways to a cell from there outward. It may rest and go on in a later step.</summary>
internal sealed class WaySearch(Ground ground)
{
    private const int RINGS = 32;       // more than a step with its toll can cost

    private readonly List<int>[] _rings = Array.ConvertAll(new int[RINGS], _ => new List<int>(1024));
    private int[] _distances = new int[ground.Cells];
    private byte[] _directions = new byte[ground.Cells];
    private WayMap _map = null!;
    private int _distance, _until, _goal, _version, _limit, _empty;

    internal bool IsRunning { get; private set; }

    internal void Begin(WayMap map, int goal, int limit = WayMap.UNKNOWN, int until = -1)
    {
        foreach (var ring in _rings)
            ring.Clear();
        Array.Fill(_distances, WayMap.UNKNOWN);
        (_map, _goal, _version, _limit, _until) = (map, goal, ground.Version, limit, until);
        (_distance, _empty, IsRunning) = (0, 0, true);
        _distances[goal] = 0;
        _rings[0].Add(goal);
    }

    /// <summary>Looks at about so many cells more; the map knows the ways once all are found.</summary>
    internal void Run(int cells)
    {
        while (cells > 0 && IsRunning)
        {
            var ring = _rings[_distance % RINGS];
            _empty = ring.Count == 0 ? _empty + 1 : 0;
            for (int i = 0; i < ring.Count; i++)
                if (_distances[ring[i]] == _distance)
                    Spread(ring[i]);
            cells -= ring.Count;
            ring.Clear();
            _distance++;
            IsRunning = _empty < RINGS && _distance <= _limit && (_until < 0 || _distances[_until] >= _distance);
        }
        if (!IsRunning)
            Hand();
    }

    private void Spread(int cell)
    {
        for (int way = 0; way < 8; way++)
        {
            int step = _map.Ways[way], next = cell + step;
            byte toll = ground.Toll(next, _map.Size);
            if (toll == Ground.CLOSED)
                continue;
            int distance = _distance + WayMap.Costs[way] + toll;
            if (distance >= _distances[next] || way > 3 && CutsCorner(cell, next, step))
                continue;
            _distances[next] = distance;
            _directions[next] = (byte)way;
            _rings[distance % RINGS].Add(next);
        }
    }

    private bool CutsCorner(int cell, int next, int step)
    {
        int across = step > 0 ? ground.Width : -ground.Width;
        return !ground.IsOpen(cell + across) || !ground.IsOpen(next - across);
    }

    /// <summary>The arrays change hands, and those of the old ways serve the next search.</summary>
    private void Hand()
    {
        (_map.Distances, _distances) = (_distances, _map.Distances);
        (_map.Directions, _directions) = (_directions, _map.Directions);
        (_map.Goal, _map.Version, _map.Limit) = (_goal, _version, _empty >= RINGS ? WayMap.UNKNOWN : _limit);
    }
}
