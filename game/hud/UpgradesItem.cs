/*
 * Shows one offer as a name and a price that share one colour. Init writes both texts, Focus and
 * Unfocus let the base class act first and then copy the name's colour to the price, and Feedback
 * runs a flash over both.
 */
namespace Drossen;

/// An offer of the upgrade station.
public sealed class UpgradesItem : MenuItem
{
    public enum UPGRADE_CATEGORIES { STAT, INVENTORY_ITEM }

    private const float FEEDBACK_DURATION = 0.15f;
    private static readonly Color FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 1);

    internal Label _priceLabel = null!;

    public void Init(UpgradeVO data)
    {
        SetText(data.upgradeType switch
        {
            "SHOOTING_WEAPON" => ItemTexts.WithAmmo(data.name, data.id),
            "AMMO" => $"{data.name} ({data.amount})",
            _ => data.name,
        });
        _priceLabel.Text = $"¢{data.price}";
    }

    public override void Focus()
    {
        base.Focus();
        _priceLabel.Color = _text.Color;
    }

    public override void Unfocus()
    {
        base.Unfocus();
        _priceLabel.Color = _text.Color;
    }

    public void Feedback() => Run(Flash());

    private IEnumerator<Wait> Flash()
    {
        // Two fades of 0.15 seconds each: to the flash colour, then back to the focused one.
        foreach (var end in (Color[])[FEEDBACK_COLOR, FOCUSED_COLOR])
        {
            var start = _text.Color;
            for (float t = 0; t < 1; t += Time.RealDelta / FEEDBACK_DURATION)
            {
                _text.Color = _priceLabel.Color = Color.Lerp(start, end, t);
                yield return Wait.Frame;
            }
        }
        // The focus may have moved during the flash, so the last colour follows the present state.
        _text.Color = _priceLabel.Color = _focused ? FOCUSED_COLOR : UNFOCUSED_COLOR;
    }
}
