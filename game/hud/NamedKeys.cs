namespace Drossen;

/// <summary>Keeps a text that names keys up to date: it changes as soon as the player takes up another device.</summary>
public sealed class NamedKeys : Component
{
    private Label _label = null!;
    private Func<string> _text = () => "";
    private bool _isByGamepad;

    /// <param name="text">Asked again whenever the keys may have other names.</param>
    internal static void Write(Label label, Func<string> text)
    {
        var keys = label.Get<NamedKeys>() ?? label.Object.Add<NamedKeys>();
        (keys._label, keys._text) = (label, text);
        keys.Write();
    }

    protected override void OnEnable()
    {
        if (_label != null)
            Write();
    }

    protected override void OnFrame()
    {
        if (_isByGamepad != Controls.IsByGamepad)
            Write();
    }

    private void Write()
    {
        _isByGamepad = Controls.IsByGamepad;
        _label.Text = _text();
    }
}
