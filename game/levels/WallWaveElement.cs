namespace Drossen;

/// <summary>A wall that lets out a stream of enemies when the player passes, or by itself.</summary>
public sealed class WallWaveElement : AbstractClosingElement
{
    private const float SPAWN_INTERVAL = 0.25f, ACTIVE_PROBABILITY = 0.75f, SHAKE_FORCE = 0.25f, SHAKE_DURATION = 0.5f;
    private static readonly string[] BURST = ["DestructibleWallSmokePS", "DestructibleWallDebrisPS"];

    internal SceneObject _spawnPoint = null!;
    /// <summary>What is seen before and after they have come through.</summary>
    internal SceneObject? _whole, _burst;
    private bool _active, _triggered;
    private int _count;

    protected override void OnCreate()
    {
        var level = GameData.LevelData;
        _active = Rng.Value <= ACTIVE_PROBABILITY;
        _count = Rng.Range(level.wallWavesSpawnsMinMax[0], level.wallWavesSpawnsMinMax[1]) + 1;
        if (Rng.Value < level.wallWavesAutoTriggerProbability)
            Trigger();
    }

    /// <summary>The mark on the map changes for idle ones as well, so that it doesn't give them away.</summary>
    protected override void OnTriggerEnter(Collider other)
    {
        if (_triggered || other.Object.Layer != Layers.Number("Player"))
            return;
        _mapPassageSymbol?.SwitchMaterial(SharedMaterials.WallWaveTriggeredMapSymbolMaterial);
        if (!_active)
            return;
        Burst();
        Trigger();
    }

    /// <summary>Breaks the wall open, a moment before the first enemy comes out.</summary>
    private void Burst()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/destructible-wall-break");
        EventManager.On3DShakeRequest.Dispatch(Object, SHAKE_FORCE, SHAKE_DURATION);
        foreach (string effect in BURST)
            MiscPool.Instance.GetFromPool<PooledBurst>(effect)?.Play(_spawnPoint.Transform.Position + new Vector3(0, 2, 0), -Transform.Forward);
    }

    private void Trigger()
    {
        _triggered = true;
        if (_whole != null && _burst != null)
            (_whole.Active, _burst.Active) = (false, true);
        Run(SpawnEnemies());
    }

    private IEnumerator<Wait> SpawnEnemies()
    {
        for (int i = 0; i < _count; i++)
        {
            yield return Wait.Seconds(SPAWN_INTERVAL);
            if (DrawKind() is { } kind && EnemiesPool.Instance.GetFromPool<AbstractEnemy>(kind) is { } enemy)
            {
                enemy.Transform.Position = _spawnPoint.Transform.Position;
                enemy.Activate();
            }
        }
    }

    /// <summary>The first row whose draw succeeds; the last one where none does.</summary>
    internal static string? DrawKind()
    {
        var rows = GameData.LevelData.wallWaves;
        return (rows.Find(row => Rng.Value <= row.until) ?? rows.LastOrDefault())?.enemyId;
    }
}
