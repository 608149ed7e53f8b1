namespace Drossen;

/// The clock of the recording: ten times as fast as play.
public sealed class GameUIRecordingTime : Component
{
    private const float RECORDING_TIME_UPDATE_INTERVAL = 0.1f;

    internal Label _time = null!;

    protected override void OnCreate()
    {
        _time.EnlargeOnHandheld();
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnGameOver.Add(StopAll);
    }

    private void OnLevelStart()
    {
        StopAll();
        Run(UpdateTime());
    }

    private IEnumerator<Wait> UpdateTime()
    {
        while (true)
        {
            _time.Text = Misc.ToMilitaryTime(GameData.date);
            yield return Wait.Seconds(RECORDING_TIME_UPDATE_INTERVAL);
            GameData.date = GameData.date.AddSeconds(1);
        }
    }
}
