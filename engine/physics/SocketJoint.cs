/*
 * Joins two bodies by a ball socket at the anchor and a cone limit around the axis, and registers
 * both.
 */
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A shoulder: turns freely, and bends up to so many degrees.</summary>
internal sealed class SocketJoint : Joint
{
    internal SocketJoint(World world, RigidBody a, RigidBody b, JVector anchor, JVector axis, float degrees)
    {
        var socket = world.CreateConstraint<BallSocket>(a, b);
        socket.Initialize(anchor);
        Register(socket);
        var cone = world.CreateConstraint<ConeLimit>(a, b);
        // The range starts at 0, so with 45 degrees a bend from 0 to 45 is free.
        cone.Initialize(axis, AngularLimit.FromDegree(0, degrees));
        Register(cone);
    }
}
