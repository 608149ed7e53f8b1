namespace Drossen;

/// One wave of the level's data.
public sealed class Wave : AbstractWave
{
    internal List<SceneObject> _spawnPoints = [];
    private WaveVO _data = new();

    public void DynamicUpdateSpawnPoints(List<SceneObject> spawnPoints) => _spawnPoints = [.. spawnPoints];

    protected override void OnStart()
    {
        _data = GameData.levelData.waves.Find(wave => wave.id == _id) ?? throw new InvalidOperationException($"{GameData.levelData.id} has no wave {_id}.");
        Expect(_data.phases.Sum(phase => phase.amount));
        EventManager.OnWaveTriggered.Add(OnWaveTriggered);
        base.OnStart();
    }

    private void OnWaveTriggered(string waveId)
    {
        if (waveId != _id)
            return;
        foreach (var phase in _data.phases)
            Run(StartPhase(phase));
    }

    private IEnumerator<Wait> StartPhase(WavePhaseVO phase)
    {
        yield return Wait.Seconds(phase.startAfterSeconds);
        for (int i = 0; i < phase.amount; i++)
        {
            while (!_spawnPoints.Exists(IsAlive))
                yield return Wait.Frame;        // a moving level may have none for a moment
            Release(Rng.Pick(phase.enemyTypes), Rng.Pick(_spawnPoints.FindAll(IsAlive)));
            yield return Wait.Seconds(phase.spawnFrequence);
        }
    }
}
