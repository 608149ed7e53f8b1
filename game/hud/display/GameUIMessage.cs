namespace Drossen;

/// <summary>A text over its own shadow.</summary>
public sealed class GameUIMessage : Component
{
    internal Label _label = null!, _bg = null!;

    public string Text
    {
        get => _label.Text;
        set => _label.Text = _bg.Text = value;
    }

    public bool Active => Object.IsActive;

    public void Show() => Object.Active = true;

    /// <param name="delay">In seconds; a later `Show` doesn't call it off.</param>
    public void Hide(float delay)
    {
        if (delay == 0)
            Object.Active = false;
        else
            Run(HideLater(delay));
    }

    private IEnumerator<Wait> HideLater(float delay)
    {
        yield return Wait.Seconds(delay);
        Object.Active = false;
    }
}
