/*
 * Leads the hunters through the level by walking to one random room after another. OnPhysics does
 * one thing in each step: rest, ask Navigation for a new way, go on to the next point, or push the
 * body towards the current one. Make must hand over the rooms before the first step, which already
 * picks one.
 */
namespace Drossen.Workbench;

/// <summary>Goes from room to room as a player would, by its body's velocity.</summary>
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
        if (_next >= _way.Count)
        {
            _next = 0;
            _rest = Rng.Range(0f, 4);
            Trips++;
            Navigation.Way(Transform.Position, Rng.Pick(_rooms), _way);
            return;
        }
        // Only the distance on the ground counts, and points nearer than 1 are passed over, so
        // Normalize gets no zero length.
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
