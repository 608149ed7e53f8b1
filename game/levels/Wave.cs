namespace Drossen;

/// Releases the enemies of one wave of the level's data, and counts them until none is left.
public sealed class Wave : Component
{
    internal string _id = "";
    internal List<SceneObject> _spawnPoints = [];
    private WaveVO _data = new();
    private int _totEnemies, _allEnemiesLeft;
    private bool _ninetyPercentTriggered;

    /// Which wave it is; read in its first frame.
    public string id
    {
        get => _id;
        set => _id = value;
    }

    public void DynamicUpdateSpawnPoints(List<SceneObject> spawnPoints) => _spawnPoints = [.. spawnPoints];

    protected override void OnStart()
    {
        _data = GameData.levelData.waves.Find(wave => wave.id == _id) ?? throw new InvalidOperationException($"{GameData.levelData.id} has no wave {_id}.");
        _totEnemies = _allEnemiesLeft = _data.phases.Sum(phase => phase.amount);
        EventManager.OnWaveTriggered.Add(OnWaveTriggered);
        EventManager.OnEnemyKilled.Add(OnEnemyGone);
        EventManager.OnEnemyPurged.Add(OnEnemyGone);
        EventManager.OnGameOver.Add(StopAll);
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

    private void Release(string type, SceneObject place)
    {
        if (EnemiesPool.Instance.GetFromPool<AbstractEnemy>(type) is not { } enemy)
        {
            CountDown();        // nobody can kill it
            return;
        }
        enemy.Transform.Position = place.Transform.Position;
        enemy.waveId = _id;
        enemy.Activate();
        if (enemy is ZombieDrossen zombie)
            zombie.SetRunner();
        place.Get<Boarding>()?.Bring(enemy);
    }

    private void OnEnemyGone(SceneObject enemy)
    {
        if (enemy.Get<AbstractEnemy>()?.waveId == _id)
            CountDown();
    }

    private void CountDown()
    {
        _allEnemiesLeft--;
        int target = (int)MathF.Ceiling(_totEnemies * 0.1f);
        Log.Info($"wave - on enemy killed. left: {_allEnemiesLeft}");
        Log.Info($"left: {_allEnemiesLeft} --- target ninety: {target}");
        if (_allEnemiesLeft <= target && !_ninetyPercentTriggered)
        {
            EventManager.OnWaveNinetyPercent.Dispatch(_id);
            _ninetyPercentTriggered = true;
        }
        if (_allEnemiesLeft == 0)
            EventManager.OnWaveEnd.Dispatch(_id);
    }
}
