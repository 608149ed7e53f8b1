/*
 * Meets a ray with one triangle of a mesh: finds where the ray cuts the triangle's plane, then
 * checks that the point lies inside all three edges.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Rays meet it from both sides; the solver's own would let them pass from behind.</summary>
internal sealed class MeshTriangle(TriangleMesh mesh, int index) : TriangleShape(mesh, index)
{
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var corners = Mesh.Indices[Index];
        Vector3 a = Mesh.Vertices[corners.IndexA], b = Mesh.Vertices[corners.IndexB], c = Mesh.Vertices[corners.IndexC];
        Vector3 from = origin, way = direction, up = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        float slope = Vector3.Dot(up, way);
        lambda = Vector3.Dot(up, a - from) / slope;
        normal = slope < 0 ? up : -up;
        var point = from + way * lambda;
        // A ray along the plane has slope 0 and is refused; a triangle without area yields NaN,
        // which fails lambda >= 0. Normal and lambda are set on a miss too.
        return slope != 0 && lambda >= 0 && IsLeft(a, b) && IsLeft(b, c) && IsLeft(c, a);

        bool IsLeft(Vector3 start, Vector3 end) => Vector3.Dot(Vector3.Cross(end - start, point - start), up) >= 0;
    }
}
