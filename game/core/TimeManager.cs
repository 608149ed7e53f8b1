namespace Drossen;

/// <summary>The only class that changes the time scale: for slow motion, pauses and the short stop of a melee hit. Each scene has its own.</summary>
public sealed class TimeManager : Component
{
    private static TimeManager? _instance;
    private bool _doingHitStop;
    private Routine? _hitStop, _autoReset;

    public static TimeManager Instance => Single.Of(ref _instance);

    /// <param name="autoResetDelay">Back to 1 after these real seconds; 0 is never.</param>
    public void ChangeTimeScale(float timeScale, float autoResetDelay = 0)
    {
        Stop(_hitStop);
        _doingHitStop = false;
        Stop(_autoReset);
        (timeScale < 1 ? EventManager.OnSlowmotionStart : EventManager.OnSlowmotionEnd).Dispatch();
        Time.Scale = timeScale;
        if (autoResetDelay != 0)
            _autoReset = Run(AutoResetTimeScale(autoResetDelay));
    }

    public void HitStop()
    {
        if (_doingHitStop || Time.Scale != 1)
            return;
        _doingHitStop = true;
        _hitStop = Run(Freeze());
    }

    /// <summary>The next scene must not begin in slow motion.</summary>
    protected override void OnDestroy()
    {
        if (_doingHitStop)
            Time.Scale = 1;
    }

    private IEnumerator<Wait> AutoResetTimeScale(float delay)
    {
        yield return Wait.RealSeconds(delay);
        ChangeTimeScale(1);
    }

    private IEnumerator<Wait> Freeze()
    {
        yield return Wait.EndOfFrame;
        Time.Scale = 0.1f;
        yield return Wait.RealSeconds(0.25f);
        Time.Scale = 1;
        yield return Wait.RealSeconds(0.5f);
        _doingHitStop = false;
    }
}
