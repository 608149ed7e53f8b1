namespace Drossen;

/// <summary>Shows a countdown over its object and then calls an action. Disabling the object cancels it.</summary>
public sealed class Fuse : Component
{
    private TimerNotification? _countdown;

    public void Light(float seconds, Action atEnd)
    {
        Snuff();
        _countdown = TimerNotificationsPool.Instance.GetFromPool();
        _countdown.Init(seconds, Object);
        Run(Burn(seconds, atEnd));
    }

    public void Snuff()
    {
        StopAll();
        if (_countdown != null)
            TimerNotificationsPool.Instance.AddToPool(_countdown);
        _countdown = null;
    }

    private IEnumerator<Wait> Burn(float seconds, Action atEnd)
    {
        yield return Wait.Seconds(seconds);
        Snuff();
        atEnd();
    }

    /// <summary>Or the countdown would stay on the screen.</summary>
    protected override void OnDisable() => Snuff();
}
