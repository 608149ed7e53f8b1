namespace Drossen;

/// <summary>A timer in game seconds, for states such as stunned or not ready yet. Nothing has to update it.</summary>
public struct Countdown
{
    private double _end;

    public readonly bool IsRunning => Time.Now < _end;

    public void Start(float seconds) => _end = Time.Now + seconds;

    /// <summary>Runs without an end until it is started anew or cleared.</summary>
    public void Hold() => _end = double.PositiveInfinity;

    public void Clear() => _end = 0;
}
