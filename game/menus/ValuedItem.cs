namespace Drossen;

/// A row with a value at its right, as bright as its name.
public abstract class ValuedItem : MenuItem
{
    internal Label _valueLabel = null!;

    public override void Focus()
    {
        base.Focus();
        _valueLabel.Color = _text.Color;
    }

    public override void Unfocus()
    {
        base.Unfocus();
        _valueLabel.Color = _text.Color;
    }
}
