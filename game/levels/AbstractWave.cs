namespace Drossen;

/// Releases enemies that belong together, and counts them until none is left.
public abstract class AbstractWave : Component
{
    private int _totEnemies, _allEnemiesLeft;
    private bool _ninetyPercentTriggered;

    internal string _id = "";

    /// Which wave it is.
    public string id
    {
        get => _id;
        set => _id = value;
    }

    protected override void OnStart()
    {
        EventManager.OnEnemyKilled.Add(OnEnemyGone);
        EventManager.OnEnemyPurged.Add(OnEnemyGone);
        EventManager.OnGameOver.Add(StopAll);
    }

    protected void Expect(int enemies) => _totEnemies = _allEnemiesLeft = enemies;

    /// None where there is no such enemy: it counts as dead, nobody could kill it.
    protected AbstractEnemy? Release(string type, SceneObject place)
    {
        if (EnemiesPool.Instance.GetFromPool<AbstractEnemy>(type) is not { } enemy)
        {
            CountDown();
            return null;
        }
        enemy.Transform.Position = place.Transform.Position;
        enemy.waveId = _id;
        enemy.Activate();
        if (enemy is ZombieDrossen zombie)
            zombie.SetRunner();
        place.Get<Boarding>()?.Bring(enemy);
        return enemy;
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
