using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A solver's shape that knows its collider.</summary>
internal sealed class ColliderShape(Collider owner, RigidBodyShape form, bool isTrigger, int layer) : TransformedShape(form, JVector.Zero, JMatrix.Identity)
{
    internal readonly Collider Owner = owner;
    internal readonly RigidBodyShape Form = form;
    internal readonly bool IsTrigger = isTrigger;
    internal readonly int Layer = layer;

    internal bool IsIn(int mask) => (mask >> Layer & 1) != 0;

    /// <summary>The plain form's own test is several times faster than the general one of its base.</summary>
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var turn = Transformation;
        bool hit = Form.LocalRayCast(JVector.TransposedTransform(origin - Translation, turn), JVector.TransposedTransform(direction, turn), out normal, out lambda);
        normal = JVector.Transform(normal, turn);
        return hit;
    }
}
