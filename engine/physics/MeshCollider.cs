namespace Engine;

/// Triangles, three numbers of points each; for what boxes can't tell, and never on a moving body.
public sealed class MeshCollider : Collider
{
    public Vector3[] Points { get; set; } = [];
    public int[] Triangles { get; set; } = [];
}
