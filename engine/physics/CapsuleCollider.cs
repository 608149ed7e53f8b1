namespace Engine;

public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = 0.5f;
    /// From end to end, round caps included.
    public float Height { get; set; } = 2;
    public Axes Axis { get; set; } = Axes.Y;
}
