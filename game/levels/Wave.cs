namespace Drossen;

/// One wave of the level's data.
public sealed class Wave : AbstractWave
{
    private const int MOST_AWAKE = 14;

    private WaveVO _data = new();

    public void DynamicUpdateSpawnPoints(List<SceneObject> spawnPoints) => _spawnPoints = [.. spawnPoints];

    protected override void OnStart()
    {
        _data = GameData.levelData.waves.Find(wave => wave.id == _id) ?? throw new InvalidOperationException($"{GameData.levelData.id} has no wave {_id}.");
        EventManager.OnWaveTriggered.Add(OnWaveTriggered);
        base.OnStart();
    }

    private void OnWaveTriggered(string waveId)
    {
        if (waveId != _id)
            return;
        Expect(_data.phases.Sum(phase => phase.amount));
        foreach (var phase in _data.phases)
            Run(StartPhase(phase));
    }

    private IEnumerator<Wait> StartPhase(WavePhaseVO phase)
    {
        yield return Wait.Seconds(phase.startAfterSeconds);
        while (phase.comesLast && Left > phase.amount)
            yield return Wait.Frame;
        for (int i = 0; i < phase.amount; i++)
        {
            while (Awake >= MOST_AWAKE || !_spawnPoints.Exists(IsAlive))
                yield return Wait.Frame;        // a moving level may have no place for a moment
            Release(Rng.Pick(phase.enemyTypes));
            yield return Wait.Seconds(phase.spawnFrequence);
        }
    }
}
