/*
 * Reports its caption through OnPress, by which NumericPadView tells digits, erasing and
 * confirming apart. The view calls Press for the mouse and the keyboard; OnFrame does so for
 * Confirm, but only while the key is focused.
 */
namespace Drossen;

/// <summary>Sinks in when it is pressed, and tells what is written on it.</summary>
public sealed class NumericPadKey : Component
{
    internal Label _label = null!;
    internal Element _feedbackImage = null!;
    internal Plunger _cap = null!;
    private bool _focused;

    public readonly GameEvent<string> OnPress = new();

    internal string Caption => _label.Text;

    public void Focus() => _feedbackImage.Enabled = _focused = true;
    public void Unfocus() => _feedbackImage.Enabled = _focused = false;

    public void Press()
    {
        _cap.Push();
        OnPress.Dispatch(Caption);
    }

    protected override void OnFrame()
    {
        if (_focused && Input.Pressed("Confirm"))
            Press();
    }
}
