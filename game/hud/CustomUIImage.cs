/*
 * Fades an image between its full colour and the same colour with zero alpha. Show and Hide start
 * the same routine with different ends; the callback runs when the fade is over.
 */
namespace Drossen;

/// <summary>An image that comes and goes softly.</summary>
public sealed class CustomUIImage : Component
{
    private const float DURATION = 0.35f;

    internal Image _image = null!;
    /// <summary>The colour when it is fully visible.</summary>
    internal Color _imageColor = Color.White;

    private Color HiddenColor => _imageColor with { A = 0 };

    protected override void OnCreate() => _image.Color = _imageColor;

    public void Show(Action? callback = null, float delay = 0) => Run(Fade(_imageColor, delay, callback));

    public void Hide(bool immediate, float delay = 0, Action? callback = null)
    {
        // This path ignores the delay and does not call the callback.
        if (immediate)
            _image.Color = HiddenColor;
        else
            Run(Fade(HiddenColor, delay, callback));
    }

    public void Stop() => StopAll();

    private IEnumerator<Wait> Fade(Color end, float delay, Action? callback)
    {
        yield return Wait.Seconds(delay);
        // Read after the delay, so the fade sets out from whatever colour is on screen by then.
        var start = _image.Color;
        yield return Wait.For(Change.Over(DURATION, t => _image.Color = Easing.ColorEaseOutExpo(start, end, t)));
        _image.Color = end;
        callback?.Invoke();
    }
}
