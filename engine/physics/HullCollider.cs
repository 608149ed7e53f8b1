using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The tightest solid without hollows around its points. Share the array between colliders: it takes a while to measure.</summary>
public sealed class HullCollider : Collider
{
    private static readonly ConditionalWeakTable<Vector3[], PointCloudShape> _known = [];

    public Vector3[] Points { get; set => SetForm(ref field, value); } = [];

    private protected override RigidBodyShape[] Form(Vector3 scale)
    {
        if (Points.Length == 0)
            return [];
        return [scale == Vector3.One ? _known.GetValue(Points, static points => Measure(points, Vector3.One)) : Measure(Points, scale)];
    }

    private static PointCloudShape Measure(Vector3[] points, Vector3 scale) => new(Array.ConvertAll(points, point => (JVector)(point * scale)).AsSpan());
}
