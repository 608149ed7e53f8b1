namespace Drossen;

/// <summary>One wave of the level's data.</summary>
public sealed class Wave : AbstractWave
{
    private const int MOST_AWAKE = 14;

    private WaveVO _data = new();
    private float _time;
    /// <summary>When those come who are still awaited.</summary>
    private readonly List<float> _awaited = [];

    public void DynamicUpdateSpawnPoints(List<SceneObject> spawnPoints) => _spawnPoints = [.. spawnPoints];

    protected override void OnStart()
    {
        _data = GameData.LevelData.waves.Find(wave => wave.id == _id) ?? throw new InvalidOperationException($"{GameData.LevelData.id} has no wave {_id}.");
        EventManager.OnWaveTriggered.Add(waveId => Begin(waveId, isOver: false));
        EventManager.OnWaveEnd.Add(waveId => Begin(waveId, isOver: true));
        base.OnStart();
    }

    private void Begin(string waveId, bool isOver)
    {
        var phases = _data.phases.FindAll(phase => phase.comesAfterwards == isOver);
        if (waveId != _id || phases.Count == 0)
            return;
        Expect(phases.Sum(phase => phase.amount), isCounted: !isOver);
        foreach (var phase in phases)
            Run(StartPhase(phase));
    }

    /// <summary>Nobody stands about and waits for them: once all who came are dead, the next ones are there. A countdown has its own time.</summary>
    protected override void OnFrame()
    {
        _time += Time.Delta;
        if (Awake == 0 && IsCounted && _awaited.Count > 0)
            _time = MathF.Max(_time, _awaited.Min());
    }

    private IEnumerator<Wait> Rest(float seconds)
    {
        float end = _time + seconds;
        _awaited.Add(end);
        while (_time < end)
            yield return Wait.Frame;
        _awaited.Remove(end);
    }

    private IEnumerator<Wait> StartPhase(WavePhaseVO phase)
    {
        yield return Wait.For(Rest(phase.startAfterSeconds));
        while (phase.comesLast && Left > phase.amount)
            yield return Wait.Frame;
        for (int i = 0; i < phase.amount; i++)
        {
            while (Awake >= MOST_AWAKE || !_spawnPoints.Exists(IsAlive))
                yield return Wait.Frame;        // a moving level may have no place for a moment
            Release(Rng.Pick(phase.enemyTypes));
            yield return Wait.For(Rest(phase.spawnFrequence));
        }
    }
}
