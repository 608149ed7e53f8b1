namespace Drossen;

/// <summary>What a key does, and the key. Confirming it asks for another.</summary>
public sealed class ControlsMappingEntry : ValuedItem
{
    private Binding _aem = null!;
    private bool _isShared;

    public GameEvent<Binding> OnMappingStart { get; } = new();

    protected override Color ValueColor => _isShared ? DENIED_COLOR : base.ValueColor;

    /// <param name="isShared">The key has another action too, which the game's own keys would have kept apart.</param>
    public void Init(Binding binding, bool isShared)
    {
        (_aem, _isShared) = (binding, isShared);
        SetText(GameData.Locale.Text("controls_" + GetLabel(binding)));
        _valueLabel.Text = binding.Key == Key.None ? "" : Input.Label(binding.Key);
        _valueLabel.Color = ValueColor;
    }

    /// <summary>The keyboard has a key for each way.</summary>
    private static string GetLabel(Binding binding) => (binding.Controller, binding.Action, binding.IsNegative) switch
    {
        (Controller.Keyboard, "MoveHorizontal", true) => "MoveLeft",
        (Controller.Keyboard, "MoveHorizontal", false) => "MoveRight",
        (Controller.Keyboard, "MoveVertical", true) => "MoveBackward",
        (Controller.Keyboard, "MoveVertical", false) => "MoveForward",
        _ => binding.Action,
    };

    public override void Confirm()
    {
        base.Confirm();
        OnMappingStart.Dispatch(_aem);
    }
}
