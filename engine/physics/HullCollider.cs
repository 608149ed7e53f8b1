using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// The tightest solid without hollows around its points.
public sealed class HullCollider : Collider
{
    public Vector3[] Points { get; set => SetForm(ref field, value); } = [];

    private protected override RigidBodyShape[] Form(Vector3 scale) =>
        Points.Length == 0 ? [] : [new PointCloudShape(Array.ConvertAll(Points, point => (JVector)(point * scale)).AsSpan())];
}
