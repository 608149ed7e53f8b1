namespace Drossen;

/// <summary>
/// A line on the floor that leads from the start of the level to the place of an objective. Light runs along it until the objective is done.
/// Objects called `LineStart` and `LineBend` give it another start and points to pass. A line to a later objective appears when that is the next one, and begins where the last one was done.
/// </summary>
public sealed class PowerLine : Component
{
    private const float STEP = 4, PACE = 0.8f, ROOM = 4, LEAST = 1.5f;
    private const int PHASES = 10, SMOOTHINGS = 5, SEEN = 16;

    internal string _objectiveId = "", _model = "";
    internal Color _color;
    /// <summary>To the right of the way, where two lines run side by side.</summary>
    internal float _aside;
    internal bool _isDone;
    /// <summary>What it leads to, where the objective needs several things: the line goes out when this one has been used.</summary>
    internal BaseSwitch? _end;
    internal Vector3? _from;
    private readonly Material[] _lamps = [.. Enumerable.Range(0, PHASES).Select(_ => new Material())];

    protected override void OnStart()
    {
        _end?.OnSwitchStateChange.Add(() => _isDone = true);
        EventManager.OnObjectiveCompleted.Add(LeadOn);
        if (_objectiveId == "" || Objectives.Next?.id == _objectiveId)      // never show two lines at once: the player might take the wrong one first
            Run(Lay());
    }

    /// <summary>The last objective may have been far away from the start, so the line to the next one begins at the player.</summary>
    private void LeadOn(string objectiveId)
    {
        if (Objectives.Next?.id != _objectiveId)
            return;
        _from = PlayerMain.Instance.Transform.Position;
        Run(Lay());
    }

    private IEnumerator<Wait> Lay()
    {
        while (!Navigation.IsBuilt)
            yield return Wait.Frame;
        yield return Wait.Frame;        // all of it in one would be felt
        var corners = new List<Vector3>();
        if ((_from ?? (Scenes.Find("LineStart") ?? Scenes.Find("PlayerSpawnPoint"))?.Transform.Position) is not { } start)
            yield break;
        var bend = (_from == null ? Scenes.Find("LineBend")?.Transform.Position : null) ?? start;
        if (!Navigation.Way(bend, Transform.Position, corners, ROOM))
            yield break;
        yield return Wait.Frame;
        foreach (var old in Object.Children.ToArray())
            old.Destroy();
        var way = Lead([start with { Y = 0 }, bend with { Y = 0 }, .. corners]);
        for (int i = 1; i < way.Count; i++)
        {
            var piece = Object.AddChild("Piece");
            piece.Transform.Position = way[i - 1];
            piece.Transform.LookAt(way[i]);
            var body = piece.Add<Renderer>();
            (body.Model, body.Cast) = (_model, false);
            body.Materials = [null, _lamps[i % PHASES]];
            if (i < SEEN)       // it lights up before his eyes
                yield return Wait.Seconds(0.05f);
        }
    }

    /// <summary>In even steps and soft bends, through the middle of doors.</summary>
    private List<Vector3> Lead(List<Vector3> corners)
    {
        var way = Divide([corners[0], .. Divide(corners).Skip(1).Select(Clear), corners[^1]]);
        for (int n = 0; n < SMOOTHINGS; n++)
            for (int i = 1; i < way.Count - 1; i++)
                if ((way[i - 1] + way[i] * 2 + way[i + 1]) / 4 is var softer && Navigation.EdgeDistance(softer) is var room && (room >= LEAST || room > Navigation.EdgeDistance(way[i])))
                    way[i] = softer;
        return [.. way.Select((place, i) => place + Vector3.Cross(Vector3.UnitY, Vector3.Normalize(way[Math.Min(i + 1, way.Count - 1)] - way[Math.Max(i - 1, 0)])) * _aside)];
    }

    private static List<Vector3> Divide(List<Vector3> corners)
    {
        var way = new List<Vector3> { corners[0] };
        foreach (var corner in corners)
            while (Vector3.Distance(way[^1], corner) >= STEP)
                way.Add(way[^1] + Vector3.Normalize(corner - way[^1]) * STEP);
        return way;
    }

    /// <summary>Moves a point of the line away from walls.</summary>
    private static Vector3 Clear(Vector3 place)
    {
        for (int n = 0; n < STEP && Navigation.EdgeDistance(place) < STEP; n++)
            place = new[] { place, place + Vector3.UnitX, place - Vector3.UnitX, place + Vector3.UnitZ, place - Vector3.UnitZ }.MaxBy(Navigation.EdgeDistance);
        return place;
    }

    protected override void OnFrame()
    {
        bool isDone = _isDone || GameData.ObjectivesIds.Contains(_objectiveId);
        for (int i = 0; i < PHASES; i++)
        {
            float since = (float)((Time.Now * PACE - i / (float)PHASES) % 1 + 1) % 1;
            _lamps[i].Glow = isDone ? Color.Black : Color.Lerp(Color.Black, _color, MathF.Exp(-since * 4) * 1.6f + 0.15f);
        }
    }
}
