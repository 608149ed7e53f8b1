/*
 * Brings the moving parts of the crowd test into the scene: a prey that wanders between rooms,
 * hunters that chase it, and debris that is thrown about. Each type has a static Make that builds
 * a scene object with collider and body, adds the component after them, because OnStart looks them
 * up, and then hands it its prey, rooms or home. The prey moves in physics steps; hunters and
 * debris run loops begun in OnStart. Hunters read the prey's position anew in each round of Hunt.
 */
namespace Drossen.Workbench;

/// Goes from room to room as a player would, by its body's velocity.
internal sealed class CrowdPrey : Component
{
    internal List<Vector3> _rooms = [];
    private readonly List<Vector3> _way = [];
    private Body _body = null!;
    private int _next;
    private float _rest;

    internal int Trips { get; private set; }

    protected override void OnStart() => _body = Get<Body>()!;

    protected override void OnPhysics()
    {
        _rest -= Time.Step;
        if (_rest > 0)
            return;
        // Also true on the first step, when the way is still empty, so Trips counts ways asked for
        // and not ways finished. The rest is drawn together with the way and passes before the
        // first push along it.
        if (_next >= _way.Count)
        {
            _next = 0;
            _rest = Rng.Range(0f, 4);
            Trips++;
            Navigation.Way(Transform.Position, Rng.Pick(_rooms), _way);
            return;
        }
        var way = _way[_next] - Transform.Position;
        way.Y = 0;
        if (way.Length() < 1)
            _next++;
        else
            _body.Push(Vector3.Normalize(way) * 3.8f, Push.Velocity);
    }

    internal static CrowdPrey Make(List<Vector3> rooms)
    {
        var o = new SceneObject("prey") { Layer = Layers.Number("Player") };
        // The arena lists its rooms column by column, four to a column, so index 9 is column 2,
        // row 1. The list needs at least ten.
        o.Transform.Position = rooms[9];
        var capsule = o.Add<CapsuleCollider>();
        (capsule.Center, capsule.Radius, capsule.Height) = (new(0, 3, 0), 1.2f, 6);
        var body = o.Add<Body>();
        (body.Mass, body.Drag, body.Friction, body.FreezeRotation) = (12, 10, 0, Axes.All);
        o.Add<Obstacle>();
        var prey = o.Add<CrowdPrey>();
        prey._rooms = rooms;
        return prey;
    }
}

/// Hunts as enemies do: a new destination four times a second, and knocks now and then.
internal sealed class CrowdHunter : Component
{
    internal CrowdPrey _prey = null!;
    internal Agent _agent = null!;
    private Body _body = null!;
    private Vector3 _lately;
    private int _idle;

    protected override void OnStart()
    {
        (_agent, _body) = (Get<Agent>()!, Get<Body>()!);
        Run(Hunt());
        Run(Check());
    }

    private IEnumerator<Wait> Hunt()
    {
        while (true)
        {
            _agent.Destination = _prey.Transform.Position;
            // 2 in 100 at four tries a second: about one knock in 12.5 seconds for each hunter.
            if (Rng.Chance(0.02f))
                _body.Push(Rng.OnSphere * 450, Push.Impulse);
            yield return Wait.Seconds(0.25f);
        }
    }

    /// Stuck is who has far to go and has not come from the spot for seconds; longer where others may hold him up.
    private IEnumerator<Wait> Check()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            // Moving less than 1 in a second counts as waiting only with more than 15 still to go,
            // so a hunter that has come close to the prey is left out, and so is one whose
            // remaining distance is infinite.
            bool isWaiting = Vector3.Distance(Transform.Position, _lately) < 1 && _agent.RemainingDistance is > 15 and < float.PositiveInfinity;
            _idle = isWaiting ? _idle + 1 : 0;
            _lately = Transform.Position;
        }
    }

    private static readonly List<Collider> _near = [];

    internal bool IsStuck
    {
        get
        {
            if (_idle < 3)
                return false;
            Physics.OverlapSphere(Transform.Position, _agent.Radius + 2, 1 << Object.Layer, _near);
            // The sphere searches the hunter's own layer around its own place, so a count of 1 is
            // the hunter alone. Alone, it is stuck from 3 idle seconds on; with others near, only
            // from 31.
            return _near.Count == 1 || _idle > 30;      // 300 take their time through one door
        }
    }

    internal bool IsOutside => Crowd.Ground!.Room(new(Transform.Position.X, Transform.Position.Z)) < 0.9f;

    internal static CrowdHunter Make(CrowdPrey prey, Vector3 place, int number)
    {
        var o = new SceneObject("hunter") { Layer = Layers.Number("Enemies") };
        o.Transform.Position = place;
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size, box.IsTrigger) = (new(0, 3, 0), new(3, 6, 3), true);
        var body = o.Add<Body>();
        (body.Mass, body.Drag, body.UseGravity, body.FreezeRotation) = (50, 2, false, Axes.All);
        // Numbers 0, 25, 50 and so on become wide walkers, 12 among 300.
        var agent = o.Add<Agent>();
        (agent.Speed, agent.Radius, agent.StoppingDistance) = (Rng.Range(9f, 15), number % 25 == 0 ? 3.2f : Rng.Range(1.6f, 2.1f), 5);
        var hunter = o.Add<CrowdHunter>();
        hunter._prey = prey;
        return hunter;
    }
}

/// Thrown anew whenever it has lain for a while.
internal sealed class CrowdDebris : Component
{
    internal Vector3 _home;
    private Body _body = null!;

    protected override void OnStart()
    {
        _body = Get<Body>()!;
        Run(Fly());
    }

    private IEnumerator<Wait> Fly()
    {
        while (true)
        {
            Transform.Position = _home;
            // Speed left from the last flight is taken away first, so it adds nothing to the new
            // throw.
            _body.Stop();
            _body.Push(new(Rng.Range(-30f, 30), Rng.Range(5f, 15), Rng.Range(-30f, 30)), Push.Velocity);
            _body.Spin(Rng.OnSphere * 10, Push.Velocity);
            yield return Wait.Seconds(Rng.Range(3f, 8));
        }
    }

    internal static void Make(Vector3 place)
    {
        var o = new SceneObject("debris");
        o.Transform.Position = place;
        if (Rng.Chance(0.5f))
            o.Add<BoxCollider>().Size = new(Rng.Range(0.4f, 1.5f), Rng.Range(0.4f, 1.5f), Rng.Range(0.4f, 1.5f));
        else
            o.Add<SphereCollider>().Radius = Rng.Range(0.3f, 0.8f);
        var body = o.Add<Body>();
        (body.Drag, body.AngularDrag) = (0.2f, 1);
        o.Add<CrowdDebris>()._home = place;
    }
}
