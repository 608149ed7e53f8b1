namespace Drossen;

public sealed class Cash : AbstractCollectible
{
    private int _value;

    public void SetValue(int value) => _value = value;

    protected override void Collect()
    {
        EventManager.OnCashCollected.Dispatch(_value);
        base.Collect();
    }
}
