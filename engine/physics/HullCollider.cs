namespace Engine;

/// The tightest solid without hollows around its points.
public sealed class HullCollider : Collider
{
    public Vector3[] Points { get; set; } = [];
}
