namespace Drossen;

/// Game seconds that run out by themselves: stunned until, not ready before.
public struct Countdown
{
    private double _end;

    public readonly bool IsRunning => Time.Now < _end;

    public void Start(float seconds) => _end = Time.Now + seconds;

    /// Runs until it is started or cleared.
    public void Hold() => _end = double.PositiveInfinity;

    public void Clear() => _end = 0;
}
