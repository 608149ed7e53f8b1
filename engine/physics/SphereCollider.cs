using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>Stays round on an object that is stretched: its largest scale counts.</summary>
public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set => SetForm(ref field, value); }
    public float Radius { get; set => SetForm(ref field, value); } = 0.5f;

    private protected override Vector3 Middle => Center;

    private protected override RigidBodyShape[] Form(Vector3 scale) =>
        [new SphereShape(Math.Max(Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)), 0.001f))];
}
