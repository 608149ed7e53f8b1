namespace Drossen;

/// A row that may still be locked, with its name blacked out.
public abstract class LockableItem : ValuedItem
{
    private const float PADLOCK_PADDING = 18;

    internal Element _padlock = null!, _censorRect = null!;

    /// <param name="censored">Whether the name is covered as well.</param>
    protected void Show(string name, bool locked, bool censored)
    {
        SetText(name);
        (_padlock.Enabled, _censorRect.Enabled) = (locked, censored);
        float width = _text.PreferredSize.X;
        _padlock.Position = new(width + PADLOCK_PADDING, 0);
        _censorRect.Size = _censorRect.Size with { X = width };
        if (_focused)
            base.Focus();
    }

    public override void Focus()
    {
        base.Focus();
        _padlock.Color = _text.Color;
    }

    public override void Unfocus()
    {
        base.Unfocus();
        _padlock.Color = _text.Color;
    }
}
