/*
 * Gives PooledBurst a separate type and adds no members to it.
 */
namespace Drossen;

public sealed class GasBurn : PooledBurst;
