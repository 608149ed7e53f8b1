namespace Drossen;

/// Somebody who needs it no more.
public sealed class LootableBody : BlinkingLootable
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.searchMessage;
    }
}
