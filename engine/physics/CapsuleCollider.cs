/*
 * Gives the physics a capsule: Form measures it along the chosen axis, and Lie turns the upright
 * shape onto that axis.
 */
using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set => SetForm(ref field, value); }
    public float Radius { get; set => SetForm(ref field, value); } = 0.5f;
    /// <summary>From end to end, round caps included.</summary>
    public float Height { get; set => SetForm(ref field, value); } = 2;
    public Axes Axis { get; set => SetForm(ref field, value); } = Axes.Y;

    private protected override Vector3 Middle => Center;

    private protected override Quaternion Lie => Axis switch
    {
        Axes.X => Angle.About(Vector3.UnitZ, 90),
        Axes.Z => Angle.About(Vector3.UnitX, 90),
        _ => Quaternion.Identity,
    };

    private protected override RigidBodyShape[] Form(Vector3 scale)
    {
        // A capsule is round, so the larger of the two scales across widens it.
        var (along, across) = Axis switch
        {
            Axes.X => (scale.X, Math.Max(scale.Y, scale.Z)),
            Axes.Z => (scale.Z, Math.Max(scale.X, scale.Y)),
            _ => (scale.Y, Math.Max(scale.X, scale.Z)),
        };
        float radius = Math.Max(Radius * across, 0.001f);
        // The shape takes its length without the caps: height 2 and radius 0.5 give 1. Where the
        // caps fill the height, 0.001 is left, nearly a ball.
        return [new CapsuleShape(radius, Math.Max(Height * along - 2 * radius, 0.001f))];
    }
}
