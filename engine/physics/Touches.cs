using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.DataStructures;

namespace Engine;

/// <summary>Who touches whom: finds after each step what has come, stayed and gone, and tells both sides.</summary>
internal static class Touches
{
    private const int TRIGGER_HOOKS = 1 << (int)Hook.TriggerEnter | 1 << (int)Hook.TriggerStay | 1 << (int)Hook.TriggerExit;
    private const int CONTACT_HOOKS = 1 << (int)Hook.Contact | 1 << (int)Hook.ContactEnd;
    /// <summary>Contacts may be lost for a step or two while something slides. Only after more steps they count as ended.</summary>
    private const int PATIENCE = 3;

    private readonly record struct Pair(Collider A, Collider B, bool IsTrigger);
    private readonly record struct Event(Hook Hook, Collider To, Collider Other, Contact Contact);

    /// <summary>With the step in which each was last seen.</summary>
    private static readonly Dictionary<Pair, long> _touches = [];
    private static readonly List<Collider> _listeners = [];
    private static readonly List<Event> _events = [];

    /// <summary>Reports the contacts of this collider from now on.</summary>
    internal static void Watch(Collider collider)
    {
        if (collider.IsListed || (HooksOf(collider) & TRIGGER_HOOKS) == 0)
            return;
        collider.IsListed = true;
        _listeners.Add(collider);
    }

    internal static void FindTriggers()
    {
        for (int i = _listeners.Count - 1; i >= 0; i--)
            if (_listeners[i].IsActive)
                foreach (var shape in _listeners[i].Shapes)
                {
                    var near = new Near(shape);
                    Simulation.World.DynamicTree.Query(ref near, shape.WorldBoundingBox);
                }
            else
            {
                _listeners[i].IsListed = false;
                _listeners[i] = _listeners[^1];
                _listeners.RemoveAt(_listeners.Count - 1);
            }
    }

    private readonly struct Near(ColliderShape shape) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item)
        {
            var other = (ColliderShape)item;
            if (!shape.IsTrigger && !other.IsTrigger || other.RigidBody == shape.RigidBody || !Layers.Collide(shape.Layer, other.Layer))
                return;
            // Two objects at rest can't start to touch. If both listen, each finds the other, and one report is enough.
            if (!shape.Owner.IsMobile && !other.Owner.IsMobile || other.Owner.IsListed && other.Owner.Id < shape.Owner.Id)
                return;
            var (a, b) = (shape.RigidBody, other.RigidBody);
            if (!NarrowPhase.Overlap(shape, other, a.Orientation, b.Orientation, a.Position, b.Position))
                return;
            if (See(shape.Owner, other.Owner, true) is { } since)
                Tell(since == 0 ? Hook.TriggerEnter : Hook.TriggerStay, shape.Owner, other.Owner);
        }
    }

    internal static void FindContacts(Body body)
    {
        foreach (var arbiter in body.Rig.Rigid.Contacts)
        {
            var (one, other) = ((Rig)arbiter.Body1.Tag!, (Rig)arbiter.Body2.Tag!);
            ref var data = ref arbiter.Handle.Data;
            var (a, b) = (one.Find(data.Key.Key1), other.Find(data.Key.Key2));
            if (((HooksOf(a) | HooksOf(b)) & CONTACT_HOOKS) == 0 || See(a, b, false) != 0)
                continue;
            Vector3 normal = data.Contact0.Normal, point = arbiter.Body1.Position + data.Contact0.RelativePosition1;
            float speed = MathF.Abs(Vector3.Dot((one.Body?.Approach ?? default) - (other.Body?.Approach ?? default), normal));
            _events.Add(new(Hook.Contact, a, b, new(b, point, -normal, speed)));
            _events.Add(new(Hook.Contact, b, a, new(a, point, normal, speed)));
        }
    }

    /// <summary>What was switched off or destroyed has not left, and ends without a word.</summary>
    internal static void FindGone()
    {
        foreach (var (pair, seen) in _touches)
        {
            if (!pair.A.IsActive || !pair.B.IsActive)
                _touches.Remove(pair);
            else if (Simulation.Steps - seen >= (pair.IsTrigger ? 1 : PATIENCE))
            {
                _touches.Remove(pair);
                Tell(pair.IsTrigger ? Hook.TriggerExit : Hook.ContactEnd, pair.A, pair.B);
            }
        }
    }

    /// <summary>The step in which they last touched: 0 for the first time, none if this step has told already, as a mesh does for each triangle.</summary>
    private static long? See(Collider a, Collider b, bool isTrigger)
    {
        ref long seen = ref CollectionsMarshal.GetValueRefOrAddDefault(_touches, a.Id < b.Id ? new(a, b, isTrigger) : new(b, a, isTrigger), out _);
        long last = seen;
        seen = Simulation.Steps;
        return last == seen ? null : last;
    }

    private static void Tell(Hook hook, Collider a, Collider b)
    {
        _events.Add(new(hook, a, b, default));
        _events.Add(new(hook, b, a, default));
    }

    private static int HooksOf(Collider collider) => collider.Object.Hooks | (collider.Carrier?.Object.Hooks ?? 0);

    /// <summary>Reports the contacts, except for objects that an earlier report has disabled.</summary>
    internal static void Deliver()
    {
        for (int i = 0; i < _events.Count; i++)
        {
            var e = _events[i];
            var carrier = e.To.Carrier?.Object;
            Deliver(e, e.To.Object);
            if (carrier != null && carrier != e.To.Object)
                Deliver(e, carrier);
        }
        _events.Clear();
    }

    private static void Deliver(in Event e, SceneObject to)
    {
        if ((to.Hooks & 1 << (int)e.Hook) == 0)
            return;
        for (int i = 0; i < to.Components.Count; i++)
        {
            var component = to.Components[i];
            if (!component.IsActive || !component.Hooks.Has(e.Hook))
                continue;
            if (!e.To.IsActive || !e.Other.IsActive)
                return;
            if (e.Hook == Hook.Contact)
                component.Call(e.Contact);
            else
                component.Call(e.Hook, e.Other);
        }
    }

    internal static void Reset()
    {
        _touches.Clear();
        _listeners.Clear();
        _events.Clear();
    }
}
