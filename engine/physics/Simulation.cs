using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The solver's world, and what must be told to it before it is asked.</summary>
internal static class Simulation
{
    /// <summary>Of a large level and a crowd in it.</summary>
    private const int SHAPES = 4000;

    private static readonly List<Body> _changedBodies = [];
    private static readonly List<Collider> _changedColliders = [];
    private static readonly List<Body> _bodies = [];

    internal static readonly List<Rig> Moving = [];
    internal static World World { get; private set; } = Create();
    internal static long Steps { get; private set; }

    private static World Create()
    {
        var world = new World { SolveMode = SolveMode.Deterministic, SubstepCount = 2 };
        world.DynamicTree.Filter = CanMeet;
        MakeRoom(world.DynamicTree);
        return world;
    }

    /// <summary>The tree doubles when it is full, half a megabyte at once in the middle of a fight, and keeps the places of what has left it.</summary>
    private static void MakeRoom(DynamicTree tree)
    {
        var shapes = Enumerable.Range(0, SHAPES).Select(i => new TransformedShape(new SphereShape(), new JVector(i % 64 * 4, 0, i / 64 * 4))).ToList();
        foreach (var shape in shapes)
            tree.AddProxy(shape);
        foreach (var shape in shapes)
            tree.RemoveProxy(shape);
    }

    /// <summary>Triggers never reach the solver.</summary>
    private static bool CanMeet(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        var (one, other) = ((ColliderShape)a, (ColliderShape)b);
        return !one.IsTrigger && !other.IsTrigger && one.RigidBody != other.RigidBody && Layers.Collide(one.Layer, other.Layer);
    }

    internal static void Change(Body body) => _changedBodies.Add(body);

    internal static void Change(Collider collider) => _changedColliders.Add(collider);

    internal static void Enlist(Body body) => _bodies.Add(body);

    /// <summary>All that was moved, switched or changed since the last call reaches the solver.</summary>
    internal static void Refresh()
    {
        RefreshBodies();
        for (int i = 0; i < _changedColliders.Count; i++)
            _changedColliders[i].Refresh();
        _changedColliders.Clear();
        RefreshBodies();        // new shapes have changed their weight
    }

    private static void RefreshBodies()
    {
        for (int i = 0; i < _changedBodies.Count; i++)
            _changedBodies[i].Refresh();
        _changedBodies.Clear();
    }

    internal static void Step()
    {
        Refresh();
        World.Gravity = Physics.Gravity;
        foreach (var rig in Moving)
            rig.BeginPush(Time.Step);
        for (int i = _bodies.Count - 1; i >= 0; i--)
            if (_bodies[i].IsActive)
                _bodies[i].BeforeStep(Time.Step);
            else
                Delist(i);
        World.Step(Time.Step, false);
        Steps++;
        foreach (var rig in Moving)
            rig.EndPush();
        Moving.Clear();
        foreach (var body in _bodies)
            body.AfterStep();
        Refresh();
        Touches.FindTriggers();
        foreach (var body in _bodies)
            if (!body.IsKinematic)
                Touches.FindContacts(body);
        Touches.FindGone();
    }

    private static void Delist(int i)
    {
        _bodies[i].IsListed = false;
        _bodies[i] = _bodies[^1];
        _bodies.RemoveAt(_bodies.Count - 1);
    }

    internal static void Reset()
    {
        _changedBodies.Clear();
        _changedColliders.Clear();
        _bodies.Clear();
        Moving.Clear();
        Touches.Reset();
        World.Dispose();
        World = Create();
        Steps = 0;
    }
}
