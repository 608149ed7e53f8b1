namespace Drossen;

/// An offer of the upgrade station.
public sealed class UpgradesItem : ValuedItem
{
    public enum UPGRADE_CATEGORIES { STAT, INVENTORY_ITEM }

    private static readonly Color FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 1);

    /// <param name="data">None for what is sold.</param>
    public void Init(UpgradeVO? data)
    {
        SetText(data == null ? ItemTexts.NOTHING : ItemTexts.Offer(data));
        _valueLabel.Text = data == null ? "" : $"¢{data.price}";
    }

    public void Feedback() => Flash(FEEDBACK_COLOR);
}
