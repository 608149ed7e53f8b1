/*
 * Gives the physics a box as large as Size times the given scale.
 */
using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set => SetForm(ref field, value); }
    public Vector3 Size { get; set => SetForm(ref field, value); } = Vector3.One;

    private protected override Vector3 Middle => Center;

    private protected override RigidBodyShape[] Form(Vector3 scale)
    {
        // Each side is at least 0.001, so a zero or negative product still gives a box.
        var size = Vector3.Max(Size * scale, new(0.001f));
        return [new BoxShape(size.X, size.Y, size.Z)];
    }
}
