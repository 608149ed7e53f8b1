/*
 * Adds nothing to PooledBurst; its own type lets StillBody ask the pool for it.
 */
namespace Drossen;

public sealed class DestructibleWallDebrisPS : PooledBurst;
