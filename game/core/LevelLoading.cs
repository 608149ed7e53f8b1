/*
 * Shows a label whose dots are counted by a routine, together with a flash of noise. Show lifts
 * the black screen first, since it would cover the label, and Hide turns the canvases and the
 * object off again.
 */
namespace Drossen;

/// <summary>A label with growing dots, over whatever is being loaded.</summary>
public sealed class LevelLoading : Component
{
    private const float DOTS_INTERVAL = 0.5f;
    private const int MOST_DOTS = 3;

    private static LevelLoading? _instance;
    internal Canvas[] _canvases = [];
    internal Label _text = null!;
    internal ScreenEffects _effects = null!;

    public static LevelLoading Instance => Single.Of(ref _instance, "UI/LevelLoading");

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLeavingGame.Add(Object.Destroy);
    }

    public void Show()
    {
        MonitorOverlay.Instance.HideBlackScreen();
        Object.Active = true;
        foreach (var canvas in _canvases)
            canvas.Enabled = true;
        _text.Text = "";
        // Without this, a second Show would leave two counters writing to the same label.
        StopAll();
        Run(CountDots());
        Run(DigitalNoise.Flash(_effects));
    }

    public void Hide()
    {
        foreach (var canvas in _canvases)
            canvas.Enabled = false;
        Object.Active = false;
    }

    private IEnumerator<Wait> CountDots()
    {
        // Runs 0, 1, 2, 3 and then 0 again. The label stays empty for the first half second.
        for (int dots = 0; ; dots = dots == MOST_DOTS ? 0 : dots + 1)
        {
            yield return Wait.RealSeconds(DOTS_INTERVAL);
            _text.Text = GameData.Locale.levelLoadingLabel + new string('.', dots);
        }
    }
}
