namespace Drossen;

/// An offer of the upgrade station.
public sealed class UpgradesItem : ValuedItem
{
    public enum UPGRADE_CATEGORIES { STAT, INVENTORY_ITEM }

    private static readonly Color FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 1);

    public void Init(UpgradeVO data)
    {
        SetText(data.upgradeType switch
        {
            "SHOOTING_WEAPON" => ItemTexts.WithAmmo(data.name, data.id),
            "AMMO" => $"{data.name} ({data.amount})",
            _ => data.name,
        });
        _valueLabel.Text = $"¢{data.price}";
    }

    public void Feedback() => Run(Flash(FEEDBACK_COLOR));
}
