/*
 * Closes a won attempt: books statistics and achievements, moves the run on, saves it and loads
 * the screen between levels. OnLevelComplete calls the steps in a fixed order, because they read
 * and change the same run and GameData. What concerns the finished level must be read before GoOn
 * changes run.level, and saving must follow the last change to the run.
 */
namespace Drossen;

public abstract partial class LevelFlow
{
    private const int MIN_HEALTH_AFTER_LEVEL = 50;
    private const float ACH_ACCURACY = 0.9f;

    protected virtual void OnLevelComplete()
    {
        // The flag is shared with OnGameOver, so whichever comes first decides the attempt and a
        // repeated event does nothing.
        if (_hasEnded)
            return;
        _hasEnded = true;
        var run = GameData.SaveGameData;
        AddRunStats();
        EventManager.OnShakeImmediateStopRequest.Dispatch();
        TimeManager.Instance.ChangeTimeScale(1);
        // Both achievement steps come before GoOn, as they are about the level just finished and
        // run.level still names it.
        UnlockLevelRelatedAchievements();
        UnlockOwnAchievements();
        FadeOutMusic(0.5f);
        GoOn(run);
        // The flags are read only after GoOn, which can set PrologueComplete.
        KeepGains(run, isLast: GameData.PrologueComplete || GameData.GameComplete);
        ForgetLevel(run);
        SaveManager.SaveGame();
        SaveManager.SaveCompendiumProgressData();
        Scenes.Load("BetweenLevelsScreen");
    }

    /// <summary>To the next level, or to the end of the run.</summary>
    private static void GoOn(SaveGameDataVO run)
    {
        // Taken now, because KeepGains may load the next level's data.
        GameData.CompletedLevelName = GameData.LevelData.Name;
        ChooseNextLevel(run);
        Log.Info($"game complete? {GameData.GameComplete}");
        // -1 means no jump; any other value replaces the level just chosen.
        if (GameData.JumpToLevel != -1)
            run.level = GameData.JumpToLevel;
    }

    private static void KeepGains(SaveGameDataVO run, bool isLast)
    {
        // The score is carried over only if the run goes on.
        if (!isLast)
            run.score = GameData.SessionScore;
        SingleRunStatsManager.SaveStats(ignoreAccuracyDivider: false);
        // The end of a run counts as a death, and CountDeceased below adds the volunteer to the
        // statistics.
        if (isLast)
            run.deaths++;
        SteamLeaderboardManager.Instance.UploadScore(GameData.SessionScore, newEntry: false);
        // A volunteer with 12 life goes on with 50, one with 80 keeps 80; armor is carried over as
        // it is.
        run.health = Math.Max(PlayerMain.Instance.Life, MIN_HEALTH_AFTER_LEVEL);
        run.armor = PlayerMain.Instance.Armor;
        GameData.CheckForNewAbilitiesAvailable();
        if (isLast)
            CountDeceased();
        else
            Catalogs.LoadLevel(run.level);
    }

    /// <summary>
    /// Clears what belongs to the finished level, so that the save written next doesn't take it
    /// along.
    /// </summary>
    private static void ForgetLevel(SaveGameDataVO run)
    {
        run.previousDeadPlayerData = new();
        run.crateUniqueIds = [];
        run.numericPadCodes = [];
        run.knownThings = [];
        if (GameData.DataDiskFoundId is { } disk)
            Archive(disk);
        foreach (var key in GameData.KeyItemsData.keyItems)     // there is no door for them any more
            Inventory.Instance.DestroyItem(key.id);
    }

    /// <summary>One that was found in an earlier run is there already.</summary>
    private static void Archive(string disk)
    {
        // The disk leaves the inventory in either case; only a new one is stored and raises the
        // statistic.
        Inventory.Instance.DestroyItem(disk);
        string item = disk + "Data";
        if (GameData.IsItemUnlocked(item))
            return;
        GameData.UnlockedItemsData.items.Add(item);
        SaveManager.SaveUnlockedItems();
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_DataDisks, 1);
    }

    /// <summary>
    /// The prologue goes from level 0 to 1 and is complete after that, leaving run.level as it is.
    /// In the full game IsLast must be asked before run.level is replaced.
    /// </summary>
    internal static void ChooseNextLevel(SaveGameDataVO run)
    {
        if (Edition.IsPrologue)
        {
            if (run.level == 0)
                run.level = 1;
            else
                GameData.PrologueComplete = true;
            return;
        }
        if (GameData.LevelsListData.IsLast(run.level))
            CompleteGame(run);
        run.level = GameData.LevelsListData.After(run);
    }

    private static void CompleteGame(SaveGameDataVO run)
    {
        run.finalScene = run.ending == GameData.Ending.REBOOT ? "EndingReboot" : "EndingDestruction";
        bool isNewGamePlus = run.difficulty == GameData.DifficultyLevel.NEW_GAME_PLUS;
        // The first completion sets the counter to 1 on whatever difficulty. After that only
        // NEW_GAME_PLUS raises it: finishing on MEDIUM leaves 1, on NEW_GAME_PLUS makes it 2.
        if (!run.ngPlusAvailable)
            (run.ngPlusAvailable, run.ngCounter) = (true, 1);
        else if (isNewGamePlus)
            run.ngCounter++;
        run.ngPlusVolunteersLeft = GameData.GetNGPlusVolunteersLeft();
        // Once true, these two stay true whatever later runs are played on.
        run.ironManAvailable |= isNewGamePlus;
        run.ironManCompleted |= run.difficulty == GameData.DifficultyLevel.IRON_MAN;
    }

    private protected static void Unlock(string id) => SteamAchievementsManager.Instance.UnlockAchievement(id);

    /// <summary>What only this level grants to those who complete it.</summary>
    private protected virtual void UnlockOwnAchievements() { }

    private static void UnlockLevelRelatedAchievements()
    {
        var (run, conditions) = (GameData.SaveGameData, SteamAchievementsManager.Instance);
        if (GameData.LevelsListData.IsLast(run.level))
            UnlockForTheWholeGame(run);
        if (run.level == 0)
            Unlock(SteamAchievementsManager.Ach_LevelComplete0);
        // Accuracy is a fraction here, so 0.9 is nine hits in ten.
        if (conditions.Valid_Ach_Accuracy && PlayerStats.Accuracy >= ACH_ACCURACY)
            Unlock(SteamAchievementsManager.Ach_Accuracy);
        if (conditions.Valid_Ach_MeleeOnlyLevel)
            Unlock(SteamAchievementsManager.Ach_MeleeOnlyLevel);
        if (conditions.Valid_Ach_NoDamageLevelNightmare)
            Unlock(SteamAchievementsManager.Ach_NoDamageLevelNightmare);
        // Only the verdict TRUE counts. This leaves the method, so a check added further down
        // would be skipped without it.
        if (conditions.Valid_Ach_Carpenter != SteamAchievementsManager.Verdict.TRUE)
            return;
        Log.Info("CARPENTER!");
        Unlock(SteamAchievementsManager.Ach_Carpenter);
    }

    /// <summary>Each difficulty counts for the easier ones too.</summary>
    private static void UnlockForTheWholeGame(SaveGameDataVO run)
    {
        // The comparisons rely on the order of the enum's values: HARD unlocks Hard, Medium and
        // Easy, but not Nightmare.
        if (run.difficulty >= GameData.DifficultyLevel.NIGHTMARE)
            Unlock(SteamAchievementsManager.Ach_CompleteNightmare);
        if (run.difficulty >= GameData.DifficultyLevel.HARD)
            Unlock(SteamAchievementsManager.Ach_CompleteHard);
        if (run.difficulty >= GameData.DifficultyLevel.MEDIUM)
            Unlock(SteamAchievementsManager.Ach_CompleteMedium);
        Unlock(SteamAchievementsManager.Ach_CompleteEasy);
        // The number of casualties must stay below the limit; reaching it is too many.
        if (run.difficulty >= GameData.DifficultyLevel.HARD && run.casualties.Count < SteamAchievementsManager.ACH_QUALITY_NOT_QUANTITY_MAX_VOLUNTEERS)
            Unlock(SteamAchievementsManager.Ach_QualityNotQuantity);
        if (run.difficulty == GameData.DifficultyLevel.NEW_GAME_PLUS)
            Unlock(SteamAchievementsManager.Ach_NGPlus);
    }
}
