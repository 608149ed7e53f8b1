namespace Drossen;

/// A dead body that can be searched.
public sealed class LootableBody : BlinkingLootable;
