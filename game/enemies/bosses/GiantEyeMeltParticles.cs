/*
 * Adds nothing of its own to PooledBurst and serves as a distinct type.
 */
namespace Drossen;

public sealed class GiantEyeMeltParticles : PooledBurst;
