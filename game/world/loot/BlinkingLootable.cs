/*
 * Adds blinking parts and a single fitting of the contents to a lootable. Blinking begins at the
 * start, stops on opening and is decided again on closing. Overrides of OnOpened and OnClosed must
 * reach the base, or the blinking neither stops nor resumes.
 */
namespace Drossen;

/// <summary>Blinks for as long as there is something in it.</summary>
public abstract class BlinkingLootable : AbstractLootable
{
    private const float BLINK_INTERVAL = 0.5f;

    private Routine? _blink;
    private bool _isSuited;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.openCrateMessage;
    }

    internal override void LookInside()
    {
        // Only the first look replaces the list; a later one must keep what the player has left or
        // put in.
        if (!_isSuited)
            _items = Loot.Suit(_items, Prized || Secret, isFixed: Persistent);
        _isSuited = true;
    }

    protected override void OnStart() => BlinkOrRest();

    private void BlinkOrRest()
    {
        // Blinking may have been stopped while the parts were lit, so an empty one switches them
        // off itself.
        if (!Empty)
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
