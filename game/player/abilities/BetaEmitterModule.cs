/*
 * Deals 28 damage within a radius of 19 every half second.
 */
namespace Drossen;

public sealed class BetaEmitterModule() : EmitterModule("BetaEmitterBarrier", 28, 19, 0.5f, 100, 1);
