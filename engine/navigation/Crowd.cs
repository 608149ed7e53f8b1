/*
 * Moves the walkers in each physics step over the ground that Enter was given. Step brings the
 * ground up to date, gives the way search a slice of work and lets the agents walk; then it pushes
 * overlapping circles apart before Arrive writes each place to its object. Agents ask WaysTo for a
 * map while they walk, and Search fills the wanted maps in later steps.
 */
namespace Engine;

/// <summary>All walkers: finds their ways, moves them in each physics step and keeps them apart.</summary>
internal static class Crowd
{
    private const int CELLS_A_STEP = 8000;
    private const int RENEWAL = 12;         // steps between two searches for one goal
    private const int USUAL_MAPS = 7;       // made beforehand, one a step: they are large
    private const int FORGOTTEN = 150;      // steps after which nobody wants a map any more

    private static readonly List<Agent> _agents = [];
    private static readonly List<Obstacle> _rounds = [];
    private static readonly List<WayMap> _maps = [];
    private static WaySearch? _search;
    private static Agent?[] _squares = [];

    internal static Ground? Ground { get; private set; }

    /// <summary>
    /// Maps and search belong to one ground, so they are replaced with it, and the listed agents
    /// must find their place anew. With null, Step does nothing.
    /// </summary>
    internal static void Enter(Ground? ground)
    {
        Ground = ground;
        _search = ground == null ? null : new(ground);
        _maps.Clear();
        foreach (var agent in _agents)
            agent.Leave();
    }

    internal static void Join(Agent agent)
    {
        if (!agent.IsListed)
            _agents.Add(agent);
        agent.IsListed = true;
    }

    internal static void Join(Obstacle round) => _rounds.Add(round);

    internal static void Leave(Obstacle round) => _rounds.Remove(round);

    internal static void Reset()
    {
        _agents.Clear();
        _rounds.Clear();
        Enter(null);
    }

    internal static void Step()
    {
        if (Ground == null)
            return;
        Ground.Refresh();
        if (_maps.Count < USUAL_MAPS)
            _maps.Add(new(Ground));
        Search();
        // Backwards, since the slot of an inactive agent is filled with the last one, which has
        // had its turn by then.
        for (int i = _agents.Count - 1; i >= 0; i--)
            if (_agents[i].IsActive)
                _agents[i].Walk(Ground, Time.Step);
            else
            {
                _agents[i].IsListed = false;
                _agents[i] = _agents[^1];
                _agents.RemoveAt(_agents.Count - 1);
            }
        // Pushing apart may press someone into a wall, and freeing him may make a new overlap,
        // hence two rounds. Arrive comes after them because it measures progress by the final
        // place.
        for (int round = 0; round < 2; round++)
        {
            KeepApart();
            foreach (var agent in _agents)
                if (agent.IsWalking)
                    agent.Place = Ground.Free(agent.Place);
        }
        foreach (var agent in _agents)
            agent.Arrive(Time.Step);
    }

    /// <summary>The ways to about there: those who hunt the same prey share them.</summary>
    internal static WayMap WaysTo(int goal, int size)
    {
        const int SHARED = 16 * WayMap.STRAIGHT, SAME = 2 * WayMap.STRAIGHT;
        WayMap? free = null;
        foreach (var map in _maps)
        {
            // Not shared even if it leads there, but taken over below, so that a map is added only
            // when none is forgotten.
            if (Simulation.Steps - map.Asked > FORGOTTEN)
            {
                free = map;
                continue;
            }
            if (map.Size != size)
                continue;
            // Before a map is ready only the straight line to its wanted goal can be measured. A
            // goal 5 cells off shares the map and moves its next search there; one 1 cell off
            // leaves that as it is.
            int distance = map.IsReady ? map.Distances[goal] : (int)(Vector2.Distance(Ground!.Middle(goal), Ground.Middle(map.Wanted)) * WayMap.STRAIGHT);
            if (distance <= SHARED)
            {
                if (distance > SAME)
                    map.Wanted = goal;
                map.Asked = Simulation.Steps;
                return map;
            }
        }
        if (free == null)
            _maps.Add(free = new(Ground!));
        (free.Goal, free.Size, free.Wanted) = (-1, size, goal);
        free.Asked = Simulation.Steps;
        return free;
    }

    /// <summary>A little each step, so that no step is long.</summary>
    private static void Search()
    {
        if (!_search!.IsRunning)
        {
            WayMap? next = null;
            // Walkers think again every 12 steps, so a map in use was asked for within RENEWAL.
            // The one searched longest ago goes first.
            foreach (var map in _maps)
                if (map.IsOld && Simulation.Steps - map.Asked <= RENEWAL && Simulation.Steps - map.Searched >= RENEWAL && (next == null || map.Searched < next.Searched))
                    next = map;
            if (next == null)
                return;
            next.Searched = Simulation.Steps;
            _search.Begin(next, next.Wanted, next.NextLimit());
        }
        _search.Run(CELLS_A_STEP);
    }

    private static void KeepApart()
    {
        const float SQUARE = 8;
        int across = (int)(Ground!.Width / SQUARE) + 2, up = (int)(Ground.Depth / SQUARE) + 2;
        if (_squares.Length < across * up)
            _squares = new Agent?[across * up];
        Array.Clear(_squares);
        float widest = 0;
        foreach (var agent in _agents)
            widest = Math.Max(widest, agent.Radius);
        foreach (var agent in _agents)
        {
            if (!agent.IsWalking)
                continue;
            int cell = Ground.Cell(agent.Place), x = (int)(cell % Ground.Width / SQUARE), z = (int)(cell / Ground.Width / SQUARE);
            // Radius 1.5 and a widest of 6 make 7.5 / 8, so one square each way: the added 1 is
            // for circles across a border.
            int far = 1 + (int)((agent.Radius + widest) / SQUARE);
            for (int nz = Math.Max(0, z - far); nz <= Math.Min(up - 1, z + far); nz++)
                for (int nx = Math.Max(0, x - far); nx <= Math.Min(across - 1, x + far); nx++)
                    for (var other = _squares[nz * across + nx]; other != null; other = other.NextInSquare)
                        Part(agent, other);
            // Entered only after the comparison, so that each pair meets once a round.
            agent.NextInSquare = _squares[z * across + x];
            _squares[z * across + x] = agent;
            foreach (var round in _rounds)
                Meet(agent, round);
        }
    }

    /// <summary>Most make way for him. Through the heavy ones he must squeeze.</summary>
    private static void Meet(Agent agent, Obstacle round)
    {
        var push = Overlap(agent.Place, round.Middle, agent.Girth + round.Radius);
        if (push == default)
            return;
        // Up to radius 1.8 it takes the whole push, at 2.2 half, from 2.6 none; the obstacle is
        // given the rest.
        agent.Place += push * agent.Yield + agent.SlipPast(round.Middle, push);
        round.HoldBack(push, 1 - agent.Yield);
    }

    /// <summary>The bigger one yields less.</summary>
    private static void Part(Agent a, Agent b)
    {
        const float ELBOW_ROOM = 1.35f, NUDGE = 0.04f;
        float apart = a.Girth + b.Girth;
        var push = Overlap(a.Place, b.Place, apart) / 2;
        // Near without touching: two of radius 1.5, 3 to 4.05 apart, drift off by at most 0.5 *
        // 0.04 = 0.02.
        if (push == default)
            push = Overlap(a.Place, b.Place, apart * ELBOW_ROOM) * NUDGE;
        if (push == default)
            return;
        // With radii 1.5 and 3 the small one moves by 9 / 11.25 = 0.8 of the push.
        float share = b.Radius * b.Radius / (a.Radius * a.Radius + b.Radius * b.Radius);
        a.Place += push * share;
        b.Place -= push * (1 - share);
    }

    /// <summary>Out of the other's circle, no faster than looks well.</summary>
    private static Vector2 Overlap(Vector2 place, Vector2 other, float apart)
    {
        const float FASTEST = 0.5f;
        var way = place - other;
        float distance = way.LengthSquared();
        if (distance >= apart * apart)
            return default;
        distance = MathF.Sqrt(distance);
        // Two on one spot have no direction between them, so X is taken instead of dividing by
        // zero.
        return (distance < 1e-4f ? Vector2.UnitX : way / distance) * Math.Min(apart - distance, FASTEST);
    }
}
