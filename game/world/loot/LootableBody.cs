namespace Drossen;

/// Somebody who needs it no more.
public sealed class LootableBody : BlinkingLootable;
