/*
 * Stands in for a collider when particles are tested against it. Round makes a capsule in world
 * space from the collider, and Holds measures a point's distance to its middle line;
 * ParticleCloud.Watch makes one per call and asks it for each particle.
 */
namespace Engine;

/// <summary>All points within a distance of a line: near enough for what drifts against somebody.</summary>
internal readonly record struct Capsule(Vector3 From, Vector3 To, float Radius)
{
    internal static Capsule Round(Collider collider)
    {
        if (collider is CapsuleCollider capsule)
        {
            var axis = capsule.Axis switch { Axes.X => Vector3.UnitX, Axes.Z => Vector3.UnitZ, _ => Vector3.UnitY };
            // The line joins the centres of the round ends: height 2 and radius 0.5 give 0.5 each
            // way. A height below twice the radius leaves a sphere.
            var half = axis * MathF.Max(0, capsule.Height / 2 - capsule.Radius);
            return new(capsule.Transform.ToWorld(capsule.Center - half), capsule.Transform.ToWorld(capsule.Center + half), capsule.Radius * capsule.Transform.Scale.X);
        }
        var bounds = collider.Bounds;
        // Other shapes become a sphere as wide as the larger horizontal side; their height doesn't
        // count.
        return new(bounds.Center, bounds.Center, MathF.Max(bounds.Size.X, bounds.Size.Z) / 2);
    }

    internal bool Holds(Vector3 point, float reach)
    {
        var line = To - From;
        float length = line.LengthSquared();
        // The share of the line nearest to the point, held to its ends; a line without length
        // would divide by zero, so it takes From.
        float along = length > 0 ? Math.Clamp(Vector3.Dot(point - From, line) / length, 0, 1) : 0;
        return Vector3.DistanceSquared(point, From + line * along) <= (Radius + reach) * (Radius + reach);
    }
}
