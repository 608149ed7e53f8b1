/*
 * Carries one particle's state, which ParticleCloud changes in place.
 */
namespace Engine;

internal struct Particle
{
    internal Vector3 Position, Velocity;
    internal float Age, Life, Size, Turn, Spin, Seed;
    internal byte Layer;
    internal bool HasHit, IsInside;
}
