namespace Drossen;

/// A wave of several phases, which may run side by side.
public sealed class DailyChallengeWave : AbstractWave
{
    private const float CHECK_FOR_STRAYS_FREQUENCE = 4, GROUND_DISTANCE = 6, STANDSTILL_DISTANCE = 2, PLAYER_DISTANCE = 25;
    private const int PATIENCE = 4;

    /// Where each was last seen, and how often it was still there.
    private readonly Dictionary<AbstractEnemy, (Vector3 Place, int Times)> _released = [];
    private List<SceneObject> _spawnPoints = [];
    private DailyChallengeWaveVO _data = new();
    private float _spawnFrequenceMult = 1;

    public void Init(List<SceneObject> spawnPoints, DailyChallengeWaveVO data, float spawnFrequenceMult) =>
        (_spawnPoints, _data, _spawnFrequenceMult) = (spawnPoints, data, spawnFrequenceMult);

    public int GetEnemiesCountFromAllPhases() => _data.phases.Sum(phase => phase.enemyTypes.Sum(type => type.amount));

    public void Begin()
    {
        Expect(GetEnemiesCountFromAllPhases());
        foreach (var phase in _data.phases)
            Run(StartPhase(phase));
        Run(BringStraysBack());
        EventManager.OnDailyChallengeWaveStart.Dispatch(id);
    }

    private IEnumerator<Wait> StartPhase(DailyChallengeWavePhaseVO phase)
    {
        yield return Wait.Seconds(phase.startAfterSeconds);
        foreach (string type in ComposeEnemiesList(phase.enemyTypes))
        {
            if (Release(type, Rng.Pick(_spawnPoints)) is { } enemy)
                _released[enemy] = (enemy.Transform.Position, 0);
            yield return Wait.Seconds(phase.spawnFrequence * _spawnFrequenceMult);
        }
    }

    private static List<string> ComposeEnemiesList(List<DailyChallengeEnemyTypeVO> enemyTypes)
    {
        List<string> list = [.. enemyTypes.SelectMany(type => Enumerable.Repeat(type.id, type.amount))];
        Misc.Shuffle(list);
        return list;
    }

    /// One who was thrown out of the room, or is wedged in far from everybody, could not be killed: the wave would never end.
    private IEnumerator<Wait> BringStraysBack()
    {
        while (true)
        {
            yield return Wait.Seconds(CHECK_FOR_STRAYS_FREQUENCE);
            foreach (var (enemy, (last, times)) in _released)
            {
                if (!IsAlive(enemy) || enemy.dead || enemy.waveId != id)
                {
                    _released.Remove(enemy);
                    continue;
                }
                var place = enemy.Transform.Position;
                bool isStill = Vector3.Distance(place, last) < STANDSTILL_DISTANCE && Vector3.Distance(place, PlayerMain.Instance.Transform.Position) > PLAYER_DISTANCE;
                if (isStill && times == PATIENCE || !Navigation.Nearest(place, GROUND_DISTANCE, out _))
                    place = enemy.Transform.Position = Rng.Pick(_spawnPoints).Transform.Position;
                _released[enemy] = (place, isStill ? times + 1 : 0);
            }
        }
    }
}
