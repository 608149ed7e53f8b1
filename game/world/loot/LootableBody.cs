namespace Drossen;

/// <summary>A dead body that can be searched.</summary>
public sealed class LootableBody : BlinkingLootable
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.searchMessage;
    }
}
