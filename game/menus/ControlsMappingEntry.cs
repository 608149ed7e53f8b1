namespace Drossen;

/// What a key does, and the key. Confirming it asks for another.
public sealed class ControlsMappingEntry : ValuedItem
{
    private static readonly Color SHARED_COLOR = Color.Bytes(255, 91, 72);

    private Binding _aem = null!;
    private bool _isShared;

    public GameEvent<Binding> OnMappingStart { get; } = new();

    /// <param name="isShared">The key has another action too, which the game's own keys would have kept apart.</param>
    public void Init(Binding binding, bool isShared)
    {
        (_aem, _isShared) = (binding, isShared);
        SetText(GameData.locale.Text("controls_" + GetLabel(binding)));
        _valueLabel.Text = binding.Key == Key.None ? "" : Input.Label(binding.Key);
        Warn();
    }

    /// The keyboard has a key for each way.
    private static string GetLabel(Binding binding) => (binding.Controller, binding.Action, binding.IsNegative) switch
    {
        (Controller.Keyboard, "MoveHorizontal", true) => "MoveLeft",
        (Controller.Keyboard, "MoveHorizontal", false) => "MoveRight",
        (Controller.Keyboard, "MoveVertical", true) => "MoveBackward",
        (Controller.Keyboard, "MoveVertical", false) => "MoveForward",
        _ => binding.Action,
    };

    public override void Focus()
    {
        base.Focus();
        Warn();
    }

    public override void Unfocus()
    {
        base.Unfocus();
        Warn();
    }

    private void Warn()
    {
        if (_isShared)
            _valueLabel.Color = SHARED_COLOR;
    }

    public override void Confirm()
    {
        base.Confirm();
        OnMappingStart.Dispatch(_aem);
    }
}
