namespace Drossen;

/// <summary>The black layer over everything that is faded in and out at each change of scene.</summary>
public sealed class MonitorOverlay : Component
{
    private static readonly Color BLACK_SCREEN_VISIBLE_COLOR = Color.Bytes(17, 17, 17), BLACK_SCREEN_HIDDEN_COLOR = Color.Bytes(17, 17, 17, 0);

    private static MonitorOverlay? _instance;
    internal Image _blackScreen = null!;

    public static MonitorOverlay Instance => Single.Of(ref _instance, "UI/MonitorOverlay");

    protected override void OnCreate() => Object.Keep();

    /// <summary>Fades to black, then calls `callback`. By then the caller's scene may be gone.</summary>
    /// <param name="inRealTime">Also while the game stands still.</param>
    public void ShowBlackScreen(Action? callback = null, float delay = 0, float duration = 0.5f, bool inRealTime = false) =>
        Run(Fade(BLACK_SCREEN_VISIBLE_COLOR, callback, delay, duration, inRealTime));

    /// <summary>Fades out in real time, since a level may be paused from its start.</summary>
    public void HideBlackScreen(Action? callback = null, float delay = 0, float duration = 0.5f) =>
        Run(Fade(BLACK_SCREEN_HIDDEN_COLOR, callback, delay, duration, inRealTime: true));

    /// <summary>Drops the callbacks too.</summary>
    public void StopShowHideRoutine() => StopAll();

    private IEnumerator<Wait> Fade(Color end, Action? callback, float delay, float duration, bool inRealTime = false)
    {
        yield return inRealTime ? Wait.RealSeconds(delay) : Wait.Seconds(delay);
        if (duration <= 0)
        {
            _blackScreen.Color = end;
            yield return Wait.Frame;
        }
        else
        {
            var start = _blackScreen.Color;
            yield return Wait.For(Change.Over(duration, t => _blackScreen.Color = Easing.ColorEaseOutExpo(start, end, t), inRealTime));
        }
        callback?.Invoke();
    }
}
