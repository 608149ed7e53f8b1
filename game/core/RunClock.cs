namespace Drossen;

/// <summary>Advances the date of the run during play, ten times as fast as real time.</summary>
public sealed class RunClock : Component
{
    private const float PACE = 10;

    private static RunClock? _instance;

    public static RunClock Instance => Single.Of(ref _instance);

    protected override void OnFrame()
    {
        if (!GameData.IsAttemptOver)
            GameData.Date = GameData.Date.AddSeconds(Time.Delta * PACE);
    }
}
