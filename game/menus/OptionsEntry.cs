/*
 * Binds a row to a Setting and draws its label, value and arrows from it. Keys in OnFrame and
 * clicks handled by Options both end in Step, which works with places in the list of values, not
 * with the values themselves.
 */
namespace Drossen;

/// <summary>A row of the options, whose value is changed with left and right.</summary>
public sealed class OptionsEntry : ValuedItem
{
    internal static readonly Color OUT_COLOR = UNFOCUSED_COLOR, OVER_COLOR = FOCUSED_COLOR;
    private const float FLASH_DURATION = 0.15f;

    internal Element _btnLeft = null!, _btnRight = null!;
    internal Setting _setting = null!;
    /// <summary>Shown while the row has the focus.</summary>
    internal SceneObject? _sample;

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnLeft.Color = _btnRight.Color = OUT_COLOR;
    }

    internal void UpdateLabels()
    {
        SetText(_setting.Label());
        if (_focused)
            Focus();
        _valueLabel.Text = _setting.Text(_setting.Get());
        // A setting with no values, or one that is fixed, shows no arrows.
        _btnLeft.Enabled = _btnRight.Enabled = _setting.Count > 0 && !_setting.IsFixed();
    }

    protected override void OnFrame()
    {
        if (_focused && MenuKeys.Horizontal is not 0 and var step)
            Step(step);
    }

    public override void Focus()
    {
        base.Focus();
        _sample?.Active = true;
    }

    public override void Unfocus()
    {
        base.Unfocus();
        _sample?.Active = false;
    }

    public override void Confirm() { }

    internal void Step(int step)
    {
        if (_setting.IsFixed())
            return;
        // Flashes before the range check, so the arrow answers even at the end of the list.
        Run(Flash(step > 0 ? _btnRight : _btnLeft));
        // There is no wrapping: with 3 values, a step of 1 from place 2 gives 3 and is refused. A
        // value that isn't in the list has place -1, so a step to the right leads to place 0.
        int place = _setting.Get() + step;
        if (place < 0 || place >= _setting.Count)
            return;
        _setting.Set(place);
        EventManager.OnMenuNavigate.Dispatch();
        _valueLabel.Text = _setting.Text(_setting.Get());
    }

    private static IEnumerator<Wait> Flash(Element arrow)
    {
        arrow.Color = OVER_COLOR;
        yield return Wait.RealSeconds(FLASH_DURATION);
        arrow.Color = OUT_COLOR;
    }
}
