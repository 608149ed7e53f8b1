namespace Drossen;

/// <summary>The train. Enemies come aboard two wagons away from the player.</summary>
public sealed class Level7 : LevelScript
{
    private const float FIRST_WAVE_START_DELAY = 8, AMONG_WAVES_DELAY = 10, CLEAN_BLOODSPLATS_INTERVAL = 15;
    private const float UPDATE_SPAWN_POINTS_INTERVAL = 0.25f, CHECK_SPAWN_POINTS_RADIUS = 175, MIN_DISTANCE_TO_SPAWN = 130;
    private const float NEXT_WAGON_RADIUS = 95, NEXT_WAGON_DISTANCE = 45;
    private const int MAX_SPAWN_POINTS = 2;
    /// <summary>How long a held door keeps enemies out of the player's wagon, in seconds.</summary>
    private const float DOOR_HOLDS = 15;

    internal float _shakeDuration = 0.5f, _shakeIntensity = 0.035f;
    private readonly List<Wave> _waves = [];
    private readonly List<Collider> _floors = [];
    private readonly List<(float Distance, SceneObject Holder)> _holders = [];
    private readonly List<SceneObject> _spawnPoints = [];
    private List<Gangway> _gangways = [];
    private Routine? _updateSpawnPointsRoutine;
    /// <summary>The distances from which enemies board: two wagons away, but at the end of the line from the next one.</summary>
    private (float From, float To) _boarding = (MIN_DISTANCE_TO_SPAWN, CHECK_SPAWN_POINTS_RADIUS);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetupWaves();
        Templates.Create("Objects/Outside/TunnelLights");
        EventManager.OnWaveTriggered.Add(OnWaveTriggered);
        EventManager.OnWaveEnd.Add(OnWaveEnd);
        Object.Add<WaveSequence>().Begin("SurviveRide", FIRST_WAVE_START_DELAY, AMONG_WAVES_DELAY, CLEAN_BLOODSPLATS_INTERVAL);
    }

    /// <summary>Waves subscribe to their start later than this level does, so it can give them spawn points first.</summary>
    private void SetupWaves()
    {
        foreach (var data in GameData.LevelData.waves)
        {
            var wave = Templates.Create("Objects/Misc/Wave")!.Get<Wave>()!;
            wave.Id = data.id;
            _waves.Add(wave);
        }
    }

    protected override void OnLevelStart()
    {
        _gangways = Scenes.All<Door>().ConvertAll(door => Templates.Create<Gangway>("Objects/Level/Gangway", door.Object)!);
        Run(TrainShake());
    }

    private IEnumerator<Wait> TrainShake()
    {
        while (true)
        {
            EventManager.OnShakeRequest.Dispatch(_shakeIntensity, _shakeDuration);
            yield return Wait.Seconds(_shakeDuration);
        }
    }

    /// <summary>Until the next one: behind the last, more come.</summary>
    private void OnWaveTriggered(string waveId)
    {
        Stop(_updateSpawnPointsRoutine);
        if (_waves.Find(wave => wave.Id == waveId) is { } current)
            _updateSpawnPointsRoutine = Run(UpdateSpawnPoints(current));
        HoldOneDoor();
    }

    private void OnWaveEnd(string waveId)
    {
        if (waveId == GameData.LevelData.waves[^1].id)
            _boarding = (NEXT_WAGON_DISTANCE, NEXT_WAGON_RADIUS);
    }

    /// <summary>In the middle of the train enemies come from both sides. One door is held at first, so that they come from one side and later from the other too.</summary>
    private void HoldOneDoor()
    {
        var near = _gangways.FindAll(gangway => gangway.IsNear).OrderBy(gangway => gangway.Way.Length()).Take(2).ToList();
        if (near.Count == 2 && Vector3.Dot(near[0].Way, near[1].Way) < 0)
            Rng.Pick(near).Hold(DOOR_HOLDS);
    }

    private IEnumerator<Wait> UpdateSpawnPoints(Wave wave)
    {
        while (true)
        {
            FindSpawnPoints(PlayerMain.Instance.Transform.Position);
            wave.DynamicUpdateSpawnPoints(_spawnPoints);
            yield return Wait.Seconds(UPDATE_SPAWN_POINTS_INTERVAL);
        }
    }

    /// <summary>Enemies come from the two farthest wagons within reach, or from the farthest one if all are too near.</summary>
    private void FindSpawnPoints(Vector3 player)
    {
        _holders.Clear();
        _spawnPoints.Clear();
        _floors.Clear();
        Physics.OverlapSphere(player, _boarding.To, Layers.Mask("FloorRoof"), _floors);
        foreach (var floor in _floors)
            if (floor.Object.Root.Child("Enemies") is { } holder)
                _holders.Add((Vector3.Distance(player, floor.Transform.Position), holder));
        _holders.Sort((a, b) => b.Distance.CompareTo(a.Distance));
        foreach (var (distance, holder) in _holders)
            if (_spawnPoints.Count == 0 || distance > _boarding.From && _spawnPoints.Count < MAX_SPAWN_POINTS && !_spawnPoints.Contains(holder))
                _spawnPoints.Add(holder);
    }
}
