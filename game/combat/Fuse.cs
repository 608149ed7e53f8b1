namespace Drossen;

/// Burns down under a countdown that all can read, and then something happens. Whoever is put away before keeps his peace.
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

    /// The countdown would outlive it.
    protected override void OnDisable() => Snuff();
}
