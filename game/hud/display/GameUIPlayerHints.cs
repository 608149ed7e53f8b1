namespace Drossen;

/// <summary>One line that tells what the key at hand would do.</summary>
public sealed class GameUIPlayerHints : Component
{
    internal Label _label = null!;

    protected override void OnCreate()
    {
        _label.EnlargeOnHandheld();
        Object.Active = false;
        EventManager.OnHintRequest.Add(OnHintRequest);
        EventManager.OnHintCancel.Add(() => Object.Active = false);
    }

    private void OnHintRequest(string hintText)
    {
        _label.Text = hintText.ToUpperInvariant();
        Object.Active = true;
    }
}
