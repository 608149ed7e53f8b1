/*
 * Behaves just as PooledBurst does; the type serves as a key for pool requests.
 */
namespace Drossen;

public sealed class DestructibleWallSmokePS : PooledBurst;
