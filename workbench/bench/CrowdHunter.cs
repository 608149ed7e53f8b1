/*
 * Sends a walker after the prey and keeps watch on whether it gets anywhere. Make builds the
 * object, and OnStart begins two loops: Hunt renews the destination, and Check compares the place
 * with that of a second ago and counts idle seconds in _idle. IsStuck judges by that count and by
 * who stands near, so its answer changes at most as fast as Check runs or neighbours move.
 */
namespace Drossen.Workbench;

/// <summary>Hunts as enemies do: a new destination four times a second, and knocks now and then.</summary>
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
            if (Rng.Chance(0.02f))
                _body.Push(Rng.OnSphere * 450, Push.Impulse);
            yield return Wait.Seconds(0.25f);
        }
    }

    /// <summary>Stuck is who has far to go and has not come from the spot for seconds; longer where others may hold him up.</summary>
    private IEnumerator<Wait> Check()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            // A single second with enough movement sets the count back to 0, so only seconds in a
            // row add up.
            bool isWaiting = Vector3.Distance(Transform.Position, _lately) < 1 && _agent.RemainingDistance is > 15 and < float.PositiveInfinity;
            _idle = isWaiting ? _idle + 1 : 0;
            _lately = Transform.Position;
        }
    }

    /// <summary>
    /// One list for all hunters, refilled by each search, so its content is good only until the
    /// next hunter is asked.
    /// </summary>
    private static readonly List<Collider> _near = [];

    internal bool IsStuck
    {
        get
        {
            if (_idle < 3)
                return false;
            Physics.OverlapSphere(Transform.Position, _agent.Radius + 2, 1 << Object.Layer, _near);
            // After 5 idle seconds a hunter is stuck if the search found only one collider, its
            // own, but not if a neighbour stands by.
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
        var agent = o.Add<Agent>();
        (agent.Speed, agent.Radius, agent.StoppingDistance) = (Rng.Range(9f, 15), number % 25 == 0 ? 3.2f : Rng.Range(1.6f, 2.1f), 5);
        var hunter = o.Add<CrowdHunter>();
        hunter._prey = prey;
        return hunter;
    }
}
