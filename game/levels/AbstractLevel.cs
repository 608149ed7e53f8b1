namespace Drossen;

/// <summary>The life of a level that is assembled from parts.</summary>
public abstract class AbstractLevel : LevelFlow
{
    private const float RESPAWN_PROBABILITY = 0.33f, NAVIGATION_DELAY = 1;
    private const int MAX_RESPAWN_PER_PART = 2, MOST_ENEMIES_LEFT_FOR_RESPAWN = 10;

    internal LevelBuilder _levelBuilder = null!;

    protected override void OnCreate() => _levelBuilder.OnDone.Add(OnLevelBuilderDone);

    private void OnLevelBuilderDone()
    {
        MonitorOverlay.Instance.HideBlackScreen();
        EventManager.OnAllObjectiveCompleted.Add(OnAllObjectiveCompleted);
        Begin(_levelBuilder.PlayerSpawnPosition);
        Run(PlayLevelAmbient());
        Run(BuildNavMesh(NAVIGATION_DELAY));
    }

    private IEnumerator<Wait> PlayLevelAmbient()
    {
        yield return Wait.Frame;
        PlayAmbient();
    }

    /// <summary>The body always lies in an early room of the new layout, not where the volunteer died: that room may not be there this time.</summary>
    private protected override IEnumerator<Wait> CreatePreviousDeadPlayer()
    {
        yield return Wait.Frame;
        if (FindEarlyRoomPrevDeadBodyContainer() is not { } container)
            yield break;
        Log.Info($"*** {container.Root}");
        Templates.Create("Objects/Misc/previousDeadPlayer", container);
    }

    private static SceneObject? FindEarlyRoomPrevDeadBodyContainer()
    {
        int[] range = GameData.LevelData.previousDeadBodySpawnRoomIndMinMax;
        int index = Rng.Range(range[0], range[1]) - GameData.Difficulty switch
        {
            GameData.DifficultyLevel.EASY => 3,
            GameData.DifficultyLevel.MEDIUM or GameData.DifficultyLevel.HARD => 1,
            _ => 0,
        };
        var part = GameData.CurrentCombination.levelPartsData.Find(part => part.indexInCombination == Math.Max(1, index));
        return part == null ? null : Scenes.Find(part.id + "/Misc/PreviousDeadPlayerTransform");
    }

    /// <summary>Adds a few enemies for the way to the exit, if hardly any are left. Each exit causes a call, also for objectives that are completed later.</summary>
    private void OnAllObjectiveCompleted()
    {
        if (GameData.TotEnemiesLeftInLevel > MOST_ENEMIES_LEFT_FOR_RESPAWN)
            return;
        var rows = GameData.LevelData.enemiesSpawns.FindAll(row => row.eligibleForRespawn);
        if (rows.Count == 0)
            return;
        foreach (var spawner in Scenes.All<EnemiesSpawner>())
            if (spawner.Object.Root.Name != GameData.CurrentLevelPartName && Rng.Value >= RESPAWN_PROBABILITY)
                for (int count = Rng.Range(0, MAX_RESPAWN_PER_PART + 1); count > 0; count--)
                    spawner.Spawn(Rng.Pick(rows), spawnedAtStart: false);
    }
}
