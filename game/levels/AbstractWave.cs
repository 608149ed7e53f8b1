namespace Drossen;

/// <summary>Releases a group of enemies, and keeps track of them until all are dead.</summary>
public abstract class AbstractWave : Component
{
    private const float CHECK_INTERVAL = 4, GROUND_DISTANCE = 6, STANDSTILL_DISTANCE = 2, PLAYER_DISTANCE = 25;
    private const int PATIENCE = 4;

    /// <summary>Objects from which the enemies come.</summary>
    internal List<SceneObject> _spawnPoints = [];
    internal string _id = "";
    /// <summary>The living enemies, each with its last place and how many checks in a row it has been there.</summary>
    private readonly Dictionary<AbstractEnemy, (Vector3 Place, int Times)> _released = [];
    private int _totEnemies, _toCome;
    private bool _ninetyPercentTriggered;
    private Routine? _watch;

    /// <summary>Which wave it is.</summary>
    public string Id
    {
        get => _id;
        set => _id = value;
    }

    /// <summary>Somebody hears of their end.</summary>
    protected bool IsCounted { get; private set; }
    protected int Awake => _released.Count;
    protected int Left => _toCome + Awake;
    /// <summary>The share of them that is dead.</summary>
    internal float Progress => _totEnemies == 0 ? 0 : 1 - (float)Left / _totEnemies;

    protected override void OnStart()
    {
        EventManager.OnEnemyKilled.Add(OnEnemyGone);
        EventManager.OnEnemyPurged.Add(OnEnemyGone);
        EventManager.OnGameOver.Add(StopAll);
    }

    /// <summary>Announces how many enemies will still be released.</summary>
    protected void Expect(int enemies, bool isCounted = true)
    {
        _totEnemies = _toCome = enemies;
        IsCounted = isCounted;
        _watch ??= Run(LookAfterThem());
    }

    /// <summary>Releases one enemy. An unknown type is counted as dead, or the wave would never end.</summary>
    protected void Release(string type)
    {
        _toCome--;
        if (EnemiesPool.Instance.GetFromPool<AbstractEnemy>(type) is not { } enemy)
        {
            Count();
            return;
        }
        _released[enemy] = default;
        enemy.WaveId = _id;
        var place = Bring(enemy);
        enemy.Activate();
        if (enemy is ZombieDrossen zombie)
            zombie.SetRunner();
        place.Get<Boarding>()?.Bring(enemy);
    }

    private SceneObject Bring(AbstractEnemy enemy)
    {
        var place = Rng.Pick(_spawnPoints.FindAll(IsAlive));
        enemy.Transform.Position = place.Transform.Position;
        return place;
    }

    private void OnEnemyGone(SceneObject enemy)
    {
        if (enemy.Get<AbstractEnemy>() is { } own && _released.Remove(own))
            Count();
    }

    private void Count()
    {
        if (!IsCounted)
            return;
        int target = (int)MathF.Ceiling(_totEnemies * 0.1f);
        Log.Info($"wave - on enemy killed. left: {Left}");
        Log.Info($"left: {Left} --- target ninety: {target}");
        if (Left <= target && !_ninetyPercentTriggered)
        {
            _ninetyPercentTriggered = true;
            EventManager.OnWaveNinetyPercent.Dispatch(_id);
        }
        if (Left == 0)
            EventManager.OnWaveEnd.Dispatch(_id);
    }

    /// <summary>Brings back enemies that were thrown out of the level or are stuck far away: nobody could kill them, and the wave would never end.</summary>
    private IEnumerator<Wait> LookAfterThem()
    {
        while (Left > 0)
        {
            yield return Wait.Seconds(CHECK_INTERVAL);
            foreach (var (enemy, (last, times)) in _released.ToArray())
            {
                if (!IsAlive(enemy))
                {
                    _released.Remove(enemy);
                    Count();
                    continue;
                }
                var place = enemy.Transform.Position;
                bool isStill = Vector3.Distance(place, last) < STANDSTILL_DISTANCE && PlayerMain.Current is { } player && Vector3.Distance(place, player.Transform.Position) > PLAYER_DISTANCE;
                if (isStill && times == PATIENCE || !Navigation.Nearest(place, GROUND_DISTANCE, out _))
                    Bring(enemy);
                _released[enemy] = (enemy.Transform.Position, isStill ? times + 1 : 0);
            }
        }
        _watch = null;
    }
}
