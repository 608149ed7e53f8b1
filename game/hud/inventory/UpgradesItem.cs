namespace Drossen;

/// <summary>An offer of the upgrade station.</summary>
public sealed class UpgradesItem : ValuedItem
{
    public enum UpgradeCategory { STAT, INVENTORY_ITEM }

    private static readonly Color FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 1);

    private bool _isRefused, _isTooDear;

    protected override Color RestColor => _isRefused ? UNFOCUSED_COLOR : FREE_COLOR;
    protected override Color ValueColor => _isTooDear ? DENIED_COLOR : base.ValueColor;

    /// <param name="data">None for what is sold.</param>
    /// <param name="isRefused">It couldn't be bought now.</param>
    public void Init(UpgradeVO? data, bool isRefused)
    {
        (_isRefused, _isTooDear) = (isRefused, data?.price > GameData.SaveGameData.cash);
        SetText(data == null ? ItemTexts.NOTHING : ItemTexts.Offer(data));
        _valueLabel.Text = data == null ? "" : $"¢{data.price}";
    }

    public void Feedback() => Flash(FEEDBACK_COLOR);
}
