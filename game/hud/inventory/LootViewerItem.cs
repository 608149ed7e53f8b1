/*
 * Shows one item of a container as text from ItemTexts.InContainer; rows are pooled, so Init must
 * replace the text on each reuse.
 */
namespace Drossen;

/// <summary>A row of the loot viewer.</summary>
public sealed class LootViewerItem : MenuItem
{
    private const float BIGGER_LABEL_SIZE = 18;

    protected override Color RestColor => FREE_COLOR;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (GameData.IsSteamDeck)
            _text.FontSize = BIGGER_LABEL_SIZE;
    }

    public void Init(InventoryLootItemVO data) => SetText(ItemTexts.InContainer(data));
}
