/*
 * Carries a sum, set through SetValue, and pays it into Earnings on reaching the player.
 */
namespace Drossen;

public sealed class Cash : AbstractCollectible
{
    private int _value;

    public void SetValue(int value) => _value = value;

    protected override void Collect()
    {
        Earnings.Collect(_value);
        base.Collect();
    }
}
