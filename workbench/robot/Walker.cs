namespace Drossen.Workbench;

/// <summary>Walks by the navigation grid, and steps aside where it is stuck.</summary>
internal sealed class Walker(Hands hands)
{
    private const float STUCK_TIME = 3, SLOWEST = 2, ASIDE_TIME = 0.7f, LOOK_TIME = 0.25f, AT_CORNER = 1, LONGEST_WAIT = 8, LAST_HOPE = 24, DASH = 10;

    private readonly List<Vector3> _way = [];
    private Vector3 _last, _aside;
    private float _still, _asideLeft, _nextLook, _waited;

    internal Vector3 Goal { get; private set; }

    internal void Go(Vector3 place, Vector3 goal, float seconds)
    {
        _still = Vector3.Distance(place, _last) < SLOWEST * seconds ? _still + seconds : 0;
        _last = place;
        if (_still > STUCK_TIME)
            (_still, _asideLeft, _aside) = (0, ASIDE_TIME, new(Rng.Range(-1f, 1f), 0, Rng.Range(-1f, 1f)));
        _asideLeft -= seconds;
        var way = _asideLeft > 0 ? _aside : NextCorner(place, goal, seconds) - place;
        _waited = Caution.Waits(place, way) ? _waited + seconds : 0;
        if (_waited > 0)
            _still = 0;
        // A dash leads through a curtain of steam unharmed: whoever got behind one that way gets out by it, when nothing else is left.
        bool isHopeless = _waited is > 0 and < LAST_HOPE && Caution.Kills(place, Misc.Normalize(way with { Y = 0 }) * DASH);
        hands.Walk(isHopeless || _waited is > 0 and < LONGEST_WAIT ? default : way);
        if (_waited > LONGEST_WAIT && !isHopeless)
            hands.Tap(Key.Space, 1);        // what never ends can only be dashed through
    }

    private Vector3 NextCorner(Vector3 place, Vector3 goal, float seconds)
    {
        _nextLook -= seconds;
        if (_nextLook < 0 || goal != Goal)
        {
            (_nextLook, Goal) = (LOOK_TIME, goal);
            Navigation.Way(place, goal, _way);
        }
        while (_way.Count > 1 && Vector3.Distance(_way[0], place) < AT_CORNER)
            _way.RemoveAt(0);
        return _way.Count > 0 ? _way[0] : goal;
    }
}
