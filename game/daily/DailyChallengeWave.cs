/*
 * Releases the enemies of one wave. Init has to supply spawn points and data before Begin, which
 * reports the total and starts a routine for each phase. All phase delays count from Begin, not
 * from the end of the phase before.
 */
namespace Drossen;

/// <summary>A wave of several phases, which may run side by side.</summary>
public sealed class DailyChallengeWave : AbstractWave
{
    private DailyChallengeWaveVO _data = new();
    private float _spawnIntervalMult = 1;

    public void Init(List<SceneObject> spawnPoints, DailyChallengeWaveVO data, float spawnIntervalMult) =>
        (_spawnPoints, _data, _spawnIntervalMult) = (spawnPoints, data, spawnIntervalMult);

    /// <summary>
    /// Phases of 3 + 2 and 4 enemies give 9.
    /// </summary>
    public int GetEnemiesCountFromAllPhases() => _data.Phases.Sum(phase => phase.enemyTypes.Sum(type => type.amount));

    public void Begin()
    {
        Expect(GetEnemiesCountFromAllPhases());
        foreach (var phase in _data.Phases)
            Run(StartPhase(phase));
        EventManager.OnDailyChallengeWaveStart.Dispatch(Id);
    }

    private IEnumerator<Wait> StartPhase(DailyChallengeWavePhaseVO phase)
    {
        yield return Wait.Seconds(phase.startAfterSeconds);
        foreach (string type in ComposeEnemiesList(phase.enemyTypes))
        {
            Release(type);
            // An interval in seconds, despite the name: 2 with a multiplier of 0.5 waits 1 second.
            yield return Wait.Seconds(phase.spawnFrequence * _spawnIntervalMult);
        }
    }

    private static List<string> ComposeEnemiesList(List<DailyChallengeEnemyTypeVO> enemyTypes)
    {
        // Amounts of 2 and 1 give a, a, b, which the shuffle then mixes within this phase only.
        List<string> list = [.. enemyTypes.SelectMany(type => Enumerable.Repeat(type.id, type.amount))];
        Misc.Shuffle(list);
        return list;
    }
}
