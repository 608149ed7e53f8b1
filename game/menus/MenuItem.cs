namespace Drossen;

/// <summary>A row of a menu.</summary>
public class MenuItem : Component
{
    protected static readonly Color INACTIVE_COLOR = Color.Bytes(255, 255, 255, 30), FOCUSED_COLOR = Color.White, UNFOCUSED_COLOR = Color.Bytes(255, 255, 255, 75);
    /// <summary>The colours of rows that stand for things: available ones, and those that the player owns. Locked ones have the colour of a row without the focus.</summary>
    protected static readonly Color FREE_COLOR = Color.Bytes(255, 255, 255, 215), OWNED_COLOR = Color.Bytes(143, 240, 196);

    internal Label _text = null!;
    internal bool _inactive;
    protected bool _focused;
    private Action? _action;
    private bool _confirmDisabled;

    protected virtual Color RestColor => UNFOCUSED_COLOR;

    /// <summary>Without the mark of the focus.</summary>
    public string OriginalText { get; private set; } = "";

    /// <summary>Dimmed, and passed over by the pointer.</summary>
    public bool Inactive
    {
        get => _inactive;
        set
        {
            _inactive = value;
            _text.Color = value ? INACTIVE_COLOR : RestColor;
        }
    }

    protected override void OnCreate()
    {
        OriginalText = _text.Text;
        if (!_inactive)
            Unfocus();
    }

    public virtual void SetAction(Action action) => _action = action;

    public void SetText(string content) => _text.Text = OriginalText = content;

    public virtual void Focus()
    {
        _text.Color = FOCUSED_COLOR;
        _text.Text = ">" + OriginalText;
        _focused = true;
    }

    public virtual void Unfocus()
    {
        _text.Color = RestColor;
        _text.Text = OriginalText;
        _focused = false;
    }

    public virtual void Confirm()
    {
        if (_confirmDisabled)
            return;
        _action?.Invoke();
        EventManager.OnMenuItemConfirm.Dispatch();
    }

    /// <summary>For good: the scene is about to be left.</summary>
    public void DisableConfirm() => _confirmDisabled = true;
}
