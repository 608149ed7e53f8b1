namespace Drossen;

/// Blinks for as long as there is something in it.
public abstract class BlinkingLootable : AbstractLootable
{
    private const float BLINK_INTERVAL = 0.5f;

    private Routine? _blink;
    private bool _isSuited;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.openCrateMessage;
    }

    internal override void LookInside()
    {
        if (!_isSuited)
            items = Loot.Suit(items, prized || secret, isFixed: persistent);
        _isSuited = true;
    }

    protected override void OnStart() => BlinkOrRest();

    private void BlinkOrRest()
    {
        if (!empty)
            _blink = Run(Blink());
        else
            foreach (var part in _blinkingParts)
                part.Active = false;
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.RealSeconds(BLINK_INTERVAL);
            foreach (var part in _blinkingParts)
                part.Active = !part.Active;
        }
    }

    protected override void OnOpened()
    {
        Stop(_blink);
        base.OnOpened();
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        BlinkOrRest();
    }
}
