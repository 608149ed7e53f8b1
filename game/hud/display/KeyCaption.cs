namespace Drossen;

/// Names what is in hand, and the key for it on the device that the player uses.
public sealed class KeyCaption : Component
{
    internal Label _label = null!;
    /// A field of the texts.
    internal string _text = "";
    internal string _action = "";
    private bool _isByGamepad;

    protected override void OnEnable() => Write();

    protected override void OnFrame()
    {
        if (_isByGamepad != Controls.IsByGamepad)
            Write();
    }

    private void Write()
    {
        _isByGamepad = Controls.IsByGamepad;
        _label.Text = $"{GameData.Locale.Text(_text).TrimEnd()} [{Controls.GetKeyLabel(_action)}]";
    }
}
