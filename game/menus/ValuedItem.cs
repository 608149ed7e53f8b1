/*
 * Keeps the value's colour in step with the name's through focus, unfocus and a short flash.
 */
namespace Drossen;

/// <summary>A row with a value at its right, usually as bright as its name.</summary>
public abstract class ValuedItem : MenuItem
{
    internal static readonly Color DENIED_COLOR = Color.Bytes(255, 91, 72);
    private const float FLASH_DURATION = 0.15f;

    internal Label _valueLabel = null!;
    private Routine? _flash;

    protected virtual Color ValueColor => _text.Color;

    public override void Focus()
    {
        // The base goes first, because ValueColor by default reads the colour the name has by
        // then.
        base.Focus();
        _valueLabel.Color = ValueColor;
    }

    public override void Unfocus()
    {
        // A flash still running would go on overwriting both colours.
        Stop(_flash);
        base.Unfocus();
        _valueLabel.Color = ValueColor;
    }

    /// <summary>Something was done with it.</summary>
    protected void Flash(Color bright)
    {
        Stop(_flash);
        _flash = Run(FadeThere(bright));
    }

    private IEnumerator<Wait> FadeThere(Color bright)
    {
        yield return Wait.For(FadeTo(bright, FLASH_DURATION));
        // Focus is looked up only now, after the first fade, so the row settles in the colour that
        // fits. The whole flash takes 0.3 seconds.
        yield return Wait.For(FadeTo(_focused ? FOCUSED_COLOR : RestColor, FLASH_DURATION));
    }

    protected IEnumerator<Wait> FadeTo(Color end, float duration)
    {
        var start = _text.Color;
        return Change.Over(duration, t => _text.Color = _valueLabel.Color = Color.Lerp(start, end, t), inRealTime: true);
    }
}
