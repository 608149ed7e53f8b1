using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// Triangles, three numbers of points each, touched from their front only. For what boxes can't tell, and never on a moving body.
public sealed class MeshCollider : Collider
{
    public Vector3[] Points { get; set => SetForm(ref field, value); } = [];
    public int[] Triangles { get; set => SetForm(ref field, value); } = [];

    private protected override RigidBodyShape[] Form(Vector3 scale)
    {
        var mesh = new TriangleMesh(Array.ConvertAll(Points, point => (JVector)(point * scale)).AsSpan(), Triangles.AsSpan(), true);
        return [.. TriangleShape.CreateAllShapes(mesh)];
    }
}
