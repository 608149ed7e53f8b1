namespace Drossen;

/// <summary>A row that may still be locked, with its name blacked out.</summary>
public abstract class LockableItem : ValuedItem
{
    /// <summary>The sign of the focus is as wide as `MARK`.</summary>
    private const float PADLOCK_PADDING = 18, GAP = 12, MARK = 8;

    internal Element _padlock = null!, _censorRect = null!;
    private Color _censorColor;

    protected override void OnCreate()
    {
        _censorColor = _censorRect.Color;
        base.OnCreate();
    }

    /// <summary>Shows all of it until the view is left: a development aid.</summary>
    public abstract void DebugUnlock();

    /// <param name="censored">Whether the name is covered as well.</param>
    protected void Show(string name, bool locked, bool censored)
    {
        SetText(name);
        (_padlock.Enabled, _censorRect.Enabled) = (locked, censored);
        if (_focused)
            Focus();
        else
            Unfocus();
    }

    public override void Focus()
    {
        base.Focus();
        Arrange();
    }

    public override void Unfocus()
    {
        base.Unfocus();
        Arrange();
    }

    /// <summary>A long name is cut where the value begins.</summary>
    private void Arrange()
    {
        float room = _text.Size.X - _valueLabel.PreferredSize.X - GAP - (_padlock.Enabled ? PADLOCK_PADDING + _padlock.Size.X : 0);
        while (_text.PreferredSize.X > room && _text.Text.Length > 4)
            _text.Text = _text.Text[..^4] + "...";
        float width = _text.PreferredSize.X, mark = _focused ? MARK : 0;
        _padlock.Position = new(width + PADLOCK_PADDING, 0);
        _padlock.Color = _text.Color;
        (_censorRect.Position, _censorRect.Size) = (new(mark, 0), _censorRect.Size with { X = width - mark });
        _censorRect.Color = _focused ? _text.Color : _censorColor;
    }
}
