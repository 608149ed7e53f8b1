/*
 * Begin stores the settings, subscribes to the end of waves and starts two routines: the wiping of
 * the floor and the first wave. From then on each wave's end moves the shared index on and starts
 * either the next wave or the final countdown.
 */
namespace Drossen;

/// <summary>Sends the waves of a level one after the other. Behind the last one a countdown leads on.</summary>
public sealed class WaveSequence : Component
{
    private const int END_LEVEL_DELAY = 30;
    private const float AUTO_ENDING_DELAY = 3;

    private string _objectiveId = "";
    private float _amongWavesDelay;
    private int _currentWaveInd;

    /// <param name="cleaning">Real seconds from one wiping of the floor to the next.</param>
    internal void Begin(string objectiveId, float firstDelay, float amongDelay, float cleaning)
    {
        (_objectiveId, _amongWavesDelay) = (objectiveId, amongDelay);
        EventManager.OnWaveEnd.Add(OnWaveEnd);
        Run(CleanBloodsplats(cleaning));
        Run(StartWave(firstDelay));
    }

    private static IEnumerator<Wait> CleanBloodsplats(float period)
    {
        while (true)
        {
            // The first wiping comes at once, before any waiting.
            EventManager.OnCleanBloodsplatRequest.Dispatch();
            yield return Wait.RealSeconds(period);
        }
    }

    private IEnumerator<Wait> StartWave(float delay)
    {
        yield return Wait.Seconds(delay);
        // The index is used unchecked, so the level needs at least one wave.
        EventManager.OnWaveTriggered.Dispatch(GameData.LevelData.waves[_currentWaveInd].id);
    }

    private void OnWaveEnd(string waveId)
    {
        // The id is not looked at. With three waves, the ends move the index to 1, 2 and 3, and 3
        // begins the countdown.
        if (++_currentWaveInd < GameData.LevelData.waves.Count)
            Run(StartWave(_amongWavesDelay));
        else
            Run(AutoEndingCountdown());
    }

    private IEnumerator<Wait> AutoEndingCountdown()
    {
        yield return Wait.Seconds(AUTO_ENDING_DELAY);
        // Sends 30 down to 1 and never 0, so the level is left 33 seconds after the last wave.
        for (int seconds = END_LEVEL_DELAY; seconds > 0; seconds--)
        {
            EventManager.OnAutoEndingLevelCountdown.Dispatch(seconds);
            yield return Wait.Seconds(1);
        }
        Objectives.Complete(_objectiveId);
        LevelFlow.Leave();
    }
}
