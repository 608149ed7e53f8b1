namespace Drossen;

/// <summary>Runs an attempt at a level, from its start to completion, death or leaving to the menu, and saves the result.</summary>
public abstract partial class LevelFlow : Component
{
    /// <summary>Seconds; 0 is the next frame.</summary>
    private const int RELOAD_LEVEL_AFTER_GAME_OVER_DELAY = 0;
    private const float CHECK_SPAWN_WEAPONS_DELAY = 2;

    /// <summary>Music that plays from the start; none where it is empty.</summary>
    internal string _baseAmbientAudioClip = "";
    internal float _baseAmbientVolume = 0.5f;
    /// <summary>Set in `Begin`.</summary>
    private protected SceneObject _player = null!;
    /// <summary>An attempt is completed or lost, never both: the volunteer can die while the exit fades.</summary>
    private bool _hasEnded;

    /// <summary>Called when the level has been built: creates the player and the shared objects, and starts the attempt.</summary>
    private protected void Begin(Vector3 playerSpawnPosition)
    {
        GameData.Reset();
        GameData.LevelStats.StartTime = Time.RealNow;
        SteamAchievementsManager.Instance.ResetValidVars();
        EventManager.OnReloadLevelRequest.Add(OnReloadLevelRequest);
        EventManager.OnLevelComplete.Add(OnLevelComplete);
        EventManager.OnLeavingGame.Add(OnLeavingGame);
        EventManager.OnEnemyKilled.Add(OnEnemyKilled);
        EventManager.OnGameOver.Add(OnGameOver);
        EventManager.OnDebugJumpToLevel.Add(OnDebugJumpToLevel);
        SetupMisc(playerSpawnPosition);
        if (GameData.SaveGameData.previousDeadPlayerData.employeeData.id != "")
            Run(CreatePreviousDeadPlayer());
        EventManager.OnLevelStart.Dispatch();
        Run(CheckSpawnWeaponsForAchievements());
    }

    /// <summary>Creates the shared objects, which are made on their first use.</summary>
    private void SetupMisc(Vector3 playerSpawnPosition)
    {
        var run = GameData.SaveGameData;
        if (run.playerModelIndex is < 0 or >= GameData.TOT_PLAYER_MESH_VARIANTS)
        {
            run.playerModelIndex = Rng.Range(0, GameData.TOT_PLAYER_MESH_VARIANTS);
            SaveManager.SaveGame();
        }
        PlayObjects.Bring();
        _player = PlayerMain.Instance.Object;
        if (Edition.ShowsFrameRate)
            _ = DebugUI.Instance;
        PlayerMain.Instance.Reset(playerSpawnPosition);
        if (GameData.HasModifier("StrayCat") && Templates.Exists("Objects/Misc/StrayCat"))
            Templates.Create("Objects/Misc/StrayCat");
    }

    /// <summary>Puts the last volunteer's body into the level, one frame after its start.</summary>
    private protected abstract IEnumerator<Wait> CreatePreviousDeadPlayer();

    /// <summary>What the volunteer brings along counts as found.</summary>
    private static IEnumerator<Wait> CheckSpawnWeaponsForAchievements()
    {
        yield return Wait.Seconds(CHECK_SPAWN_WEAPONS_DELAY);
        foreach (var item in Inventory.Instance.InventoryItems)
            CollectionAchievements.CountFoundWeapon(item);
    }

    private protected void PlayAmbient()
    {
        if (_baseAmbientAudioClip != "")
            MusicManager.Instance.PlayMusic(MusicManager.MusicReference.BASE, _baseAmbientAudioClip, fadeIn: true, 0, _baseAmbientVolume);
    }

    private protected static IEnumerator<Wait> BuildNavMesh(float delay)
    {
        yield return Wait.Seconds(delay);
        Navigation.Build();
        yield return Wait.Frame;        // one in each frame, to avoid a visible hitch
        EnemiesSpawner.FreeAll();
    }

    private void OnEnemyKilled(SceneObject enemy)
    {
        if (enemy.Get<AbstractEnemy>() is { SpawnedAtStart: true })
            GameData.TotEnemiesLeftInLevel--;
    }

    private void OnGameOver()
    {
        if (_hasEnded)
            return;
        _hasEnded = true;
        AddRunStats();
        CountDeceased();
        SingleRunStatsManager.SaveStats(ignoreAccuracyDivider: false);
        SaveManager.SaveCompendiumProgressData();
        TimeManager.Instance.ChangeTimeScale(1);
        SteamLeaderboardManager.Instance.UploadScore(GameData.SessionScore, newEntry: false);
        var (dead, cash) = (GameData.SaveGameData.employeeData, GameData.SaveGameData.cash);
        SaveManager.SaveGameAfterGameOver();
        Obituary.Write(dead, cash - GameData.SaveGameData.previousDeadPlayerData.stuff.Where(item => item.itemType == InventoryLootItemVO.ItemType.LOOTABLE_CASH).Sum(item => item.amount));
        FadeOutMusic(0);
        GameData.StartRun(GameData.SaveGameData);
        Inventory.Instance.Reset();
    }

    private static void FadeOutMusic(float seconds)
    {
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.WAVE, seconds, stopAfterFade: true);
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, seconds, stopAfterFade: true);
    }

    private static void AddRunStats()
    {
        var (run, level) = (GameData.SingleRunStatsData, GameData.LevelStats);
        run.gameplayTime += (int)(Time.RealNow - level.StartTime);
        run.roundsFired += level.RoundsFired;
        run.totKills += level.Kills;
        run.newAccuracy += PlayerStats.Accuracy * 100;
    }

    private static void CountDeceased()
    {
        if (GameData.SaveGameData.employeeData.gender == "f")
            GameData.SingleRunStatsData.femaleVolunteersDeceased++;
        else
            GameData.SingleRunStatsData.maleVolunteersDeceased++;
    }

    /// <summary>Called after a death, when the screen is black.</summary>
    protected virtual void OnReloadLevelRequest() => Run(ReloadLevel());

    private static IEnumerator<Wait> ReloadLevel()
    {
        yield return Wait.Seconds(RELOAD_LEVEL_AFTER_GAME_OVER_DELAY);
        EventManager.OnReloadingLevel.Dispatch();
        Scenes.Load("PreLevelScreen");
    }

    /// <summary>The player leaves to the menu, which loads the next scene itself.</summary>
    private void OnLeavingGame() => SaveManager.SaveCompendiumProgressData();

    private void OnDebugJumpToLevel() => Leave();

    /// <summary>Completes the level; all exits call this. From here on the player can't be hurt, so that nobody dies while the screen fades.</summary>
    internal static void Leave()
    {
        if (GameData.IsAttemptOver)
            return;
        GameData.HasLeftLevel = true;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/way-out");
        MonitorOverlay.Instance.ShowBlackScreen(EventManager.OnLevelComplete.Dispatch);
    }
}
