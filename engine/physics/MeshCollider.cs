using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Triangles, three numbers of points each. For what boxes can't tell, and never on a moving body.</summary>
public sealed class MeshCollider : Collider
{
    public Vector3[] Points { get; set => SetForm(ref field, value); } = [];
    public int[] Triangles { get; set => SetForm(ref field, value); } = [];

    private protected override RigidBodyShape[] Form(Vector3 scale)
    {
        if (Triangles.Length == 0)
            return [];
        var mesh = new TriangleMesh(Array.ConvertAll(Points, point => (JVector)(point * scale)).AsSpan(), Triangles.AsSpan(), true);
        return Array.ConvertAll(Enumerable.Range(0, mesh.Indices.Length).ToArray(), i => new MeshTriangle(mesh, i));
    }
}
