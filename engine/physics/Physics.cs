/*
 * Answers ray, sphere and box queries against the solver's tree. Casts go through Begin, which
 * brings the tree up to date and stores the query in static fields, and then through CastRay or
 * CastSphere, whose filters read those fields. Casts for all hits collect them inside the filter,
 * and Sort puts them in order. Overlaps fill the shared list _found through a sink that the tree
 * calls for each candidate, and sort it before giving it out. Because of this shared state, one
 * query must end before the next begins.
 */
using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>What stands where. Queries see triggers and all that moved up to now, give the nearest first, and skip what holds their start point.</summary>
public static class Physics
{
    private readonly record struct Found(Collider Collider, float Distance);

    private static readonly List<Found> _found = [];
    private static readonly Comparison<Found> _nearer = (a, b) => Compare(a.Distance, a.Collider, b.Distance, b.Collider);
    private static readonly Comparison<Hit> _earlier = (a, b) => Compare(a.Distance, a.Collider, b.Distance, b.Collider);
    private static readonly DynamicTree.RayCastFilterPre _isAsked = IsAsked;
    /// <summary>
    /// The sweep wants its own delegate types, though the test is the same.
    /// </summary>
    private static readonly DynamicTree.SweepCastFilterPre _isAskedToo = IsAsked;
    private static readonly DynamicTree.RayCastFilterPost _isAhead = IsAhead;
    private static readonly DynamicTree.SweepCastFilterPost _isAheadToo = IsAhead;

    // The query that is running; none calls anybody before it has ended.
    private static Vector3 _from, _direction;
    private static int _mask;
    private static List<Hit>? _all;

    /// <summary>
    /// Read at the start of each step, so a change counts from the next step on.
    /// </summary>
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    public static bool Ray(Vector3 from, Vector3 direction, float length, out Hit hit) => Ray(from, direction, length, Layers.Seen, out hit);

    public static bool Ray(Vector3 from, Vector3 direction, float length, int mask, out Hit hit)
    {
        Begin(from, direction, mask, null);
        return CastRay(length, out hit);
    }

    public static void RayAll(Vector3 from, Vector3 direction, float length, int mask, List<Hit> hits)
    {
        Begin(from, direction, mask, hits);
        // The cast returns false here even when something was met, as the filter turns each hit
        // down; the list holds the answer.
        CastRay(length, out _);
        Sort(hits);
    }

    public static bool SphereCast(Vector3 from, float radius, Vector3 direction, float length, int mask, out Hit hit)
    {
        Begin(from, direction, mask, null);
        return CastSphere(radius, length, out hit);
    }

    public static void SphereCastAll(Vector3 from, float radius, Vector3 direction, float length, int mask, List<Hit> hits)
    {
        Begin(from, direction, mask, hits);
        CastSphere(radius, length, out _);
        Sort(hits);
    }

    private static void Begin(Vector3 from, Vector3 direction, int mask, List<Hit>? all)
    {
        Simulation.Refresh();
        // With a direction of length 1 the solver's lambda is the distance itself: (0, 0, 5)
        // becomes (0, 0, 1), and a wall 4 away gives 4, not 0.8. A zero direction stays zero, and
        // the casts then meet nothing.
        float length = direction.Length();
        (_from, _direction, _mask, _all) = (from, length > 0 ? direction / length : default, mask, all);
        all?.Clear();
    }

    private static bool CastRay(float length, out Hit hit)
    {
        hit = default;
        if (_direction == default || !Simulation.World.DynamicTree.RayCast(_from, _direction, length, _isAsked, _isAhead, out var shape, out var normal, out float distance))
            return false;
        hit = new(((ColliderShape)shape!).Owner, _from + _direction * distance, normal, distance);
        return true;
    }

    private static bool CastSphere(float radius, float length, out Hit hit)
    {
        hit = default;
        if (_direction == default || !Simulation.World.DynamicTree.SweepCastSphere(radius, _from, _direction, length, _isAskedToo, _isAheadToo, out var shape, out _, out var point, out var normal, out float distance))
            return false;
        // The distance is how far the sphere's center has gone, so the point has to come from the
        // solver. The normal is turned round as in IsAhead; both must agree.
        hit = new(((ColliderShape)shape!).Owner, point, -normal, distance);
        return true;
    }

    private static bool IsAsked(IDynamicTreeProxy item) => ((ColliderShape)item).IsIn(_mask);

    private static bool IsAhead(DynamicTree.RayCastResult r) => r.Lambda > 0 && IsWanted(r.Entity, _from + _direction * r.Lambda, r.Normal, r.Lambda);

    private static bool IsAhead(DynamicTree.SweepCastResult r) => r.Lambda > 0 && IsWanted(r.Entity, r.PointB, -(Vector3)r.Normal, r.Lambda);

    /// <summary>Where all are asked for, each is noted and the search goes on.</summary>
    private static bool IsWanted(IDynamicTreeProxy? item, Vector3 point, Vector3 normal, float distance)
    {
        _all?.Add(new(((ColliderShape)item!).Owner, point, normal, distance));
        // False makes the tree drop the hit and search on at full length, so that farther ones are
        // found too.
        return _all == null;
    }

    private static void Sort(List<Hit> hits)
    {
        hits.Sort(_earlier);
        int kept = 0;
        // Works in place: kept never passes i, so nothing unread is overwritten. Sorted hits of
        // mesh 2, box 3, mesh 4 become mesh 2, box 3: the nearest triangle stands for its mesh.
        for (int i = 0; i < hits.Count; i++)
            if (!Holds(hits, kept, hits[i].Collider))
                hits[kept++] = hits[i];
        hits.RemoveRange(kept, hits.Count - kept);
    }

    /// <summary>A mesh is met once for each of its triangles, and counts once.</summary>
    private static bool Holds(List<Hit> hits, int count, Collider collider)
    {
        if (collider is MeshCollider)
            for (int i = 0; i < count; i++)
                if (hits[i].Collider == collider)
                    return true;
        return false;
    }

    /// <summary>The nearest, or none.</summary>
    public static Collider? OverlapSphere(Vector3 center, float radius, int mask = Layers.Seen)
    {
        FindAround(center, radius, mask);
        return _found.Count > 0 ? _found[0].Collider : null;
    }

    public static void OverlapSphere(Vector3 center, float radius, int mask, List<Collider> found)
    {
        FindAround(center, radius, mask);
        Give(found);
    }

    public static void OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, int mask, List<Collider> found)
    {
        Simulation.Refresh();
        _found.Clear();
        var box = SupportPrimitives.CreateBox(halfSize);
        // Half the diagonal reaches the corners however the box is turned: a half size of (1, 2,
        // 2) gives 3 on each axis.
        var reach = new Vector3(halfSize.Length());
        var within = new WithinBox(box, center, rotation, mask);
        Simulation.World.DynamicTree.Query(ref within, new JBoundingBox(center - reach, center + reach));
        _found.Sort(_nearer);
        Give(found);
    }

    private static void FindAround(Vector3 center, float radius, int mask)
    {
        Simulation.Refresh();
        _found.Clear();
        var reach = new Vector3(radius);
        var within = new WithinSphere(center, radius, mask);
        // The tree compares only bounding boxes; the sink does the exact test.
        Simulation.World.DynamicTree.Query(ref within, new JBoundingBox(center - reach, center + reach));
        _found.Sort(_nearer);
    }

    private static void Give(List<Collider> found)
    {
        found.Clear();
        // The list is sorted by now, so a mesh takes the place of its nearest triangle.
        foreach (var one in _found)
            if (one.Collider is not MeshCollider || !found.Contains(one.Collider))
                found.Add(one.Collider);
    }

    private static float DistanceTo(ColliderShape shape, Vector3 point)
    {
        shape.Distance(SupportPrimitives.CreatePoint(), JQuaternion.Identity, point, out _, out _, out _, out float distance);
        return distance;
    }

    private readonly struct WithinSphere(Vector3 center, float radius, int mask) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item)
        {
            var shape = (ColliderShape)item;
            // The sphere meets a shape if its center is no farther from it than the radius: at
            // radius 2 a shape 1.5 away is in, and the 1.5 also serves for sorting.
            if (shape.IsIn(mask) && DistanceTo(shape, center) is var distance && distance <= radius)
                _found.Add(new(shape.Owner, distance));
        }
    }

    private readonly struct WithinBox(SupportPrimitives.Box box, Vector3 center, Quaternion rotation, int mask) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item)
        {
            var shape = (ColliderShape)item;
            if (shape.IsIn(mask) && NarrowPhase.Overlap(box, shape, rotation, shape.RigidBody.Orientation, center, shape.RigidBody.Position))
                _found.Add(new(shape.Owner, DistanceTo(shape, center)));
        }
    }

    /// <summary>Less than a thousandth is rounding, and a tie.</summary>
    private static int Compare(float distanceA, Collider a, float distanceB, Collider b)
    {
        // Rounding gives a consistent order, which a tolerance on the difference would not: 1.2341
        // and 1.2344 both become 1234 and go by Id, while 1.2344 and 1.2346 become 1234 and 1235
        // and go by distance.
        int order = MathF.Round(distanceA * 1000).CompareTo(MathF.Round(distanceB * 1000));
        return order != 0 ? order : a.Id.CompareTo(b.Id);
    }
}
