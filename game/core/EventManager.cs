namespace Drossen;

/// The events of the game, for components that don't know each other. Components subscribe in `OnCreate`, and are removed by themselves when they are destroyed; pooled ones subscribe while they are enabled.
public static class EventManager
{
    /// playerHealth, damaged, showFeedback
    public static readonly GameEvent<int, bool, bool> OnPlayerHealthChange = new();
    /// damage
    public static readonly GameEvent<float> OnPlayerDamaged = new();
    /// playerArmor
    public static readonly GameEvent<int> OnPlayerArmorChange = new();
    /// radiationLevel
    public static readonly GameEvent<int> OnPlayerRadiationLevelChange = new();
    public static readonly GameEvent OnGameOver = new();
    /// enemy
    public static readonly GameEvent<SceneObject> OnEnemyKilled = new();
    /// enemy: removed without dying
    public static readonly GameEvent<SceneObject> OnEnemyPurged = new();
    public static readonly GameEvent OnEquipmentFound = new();
    public static readonly GameEvent OnLanguageChange = new();
    /// partIndexInCombination, itemVO
    public static readonly GameEvent<int, InventoryLootItemVO> OnKeyItemSpawnRequest = new();
    public static readonly GameEvent OnResolutionOptionChange = new();
    /// waveId
    public static readonly GameEvent<string> OnWaveTriggered = new();
    /// waveId
    public static readonly GameEvent<string> OnWaveNinetyPercent = new();
    /// waveId
    public static readonly GameEvent<string> OnWaveEnd = new();
    public static readonly GameEvent OnLevelComplete = new();
    public static readonly GameEvent OnReloadingLevel = new();
    public static readonly GameEvent OnLevelStart = new();
    public static readonly GameEvent OnReloadLevelRequest = new();
    /// force, duration
    public static readonly GameEvent<float, float> OnShakeRequest = new();
    /// source, force, duration
    public static readonly GameEvent<SceneObject, float, float> On3DShakeRequest = new();
    public static readonly GameEvent OnShakeImmediateStopRequest = new();
    /// zoomIncrement, zoomDuration
    public static readonly GameEvent<int, float> OnCameraZoomRequest = new();
    /// The player aims, shoots or strikes
    public static readonly GameEvent OnPlayerFights = new();
    public static readonly GameEvent OnPlayerAimStart = new();
    public static readonly GameEvent OnPlayerAimEnd = new();
    public static readonly GameEvent OnAmmoCollectedOrDropped = new();
    /// weapon
    public static readonly GameEvent<IWeapon> OnAmmoUpdate = new();
    /// gadget
    public static readonly GameEvent<IGadget> OnGadgetUpdate = new();
    public static readonly GameEvent OnGadgetCollected = new();
    /// gadgetId
    public static readonly GameEvent<string> OnGadgetDropped = new();
    public static readonly GameEvent OnGadgetUnequipped = new();
    public static readonly GameEvent OnInGameOverviewShown = new();
    public static readonly GameEvent OnInGameOverviewHidden = new();
    public static readonly GameEvent OnLeavingGame = new();
    public static readonly GameEvent OnMenuNavigate = new();
    public static readonly GameEvent OnMenuItemConfirm = new();
    public static readonly GameEvent OnMenuBack = new();
    /// view
    public static readonly GameEvent<StartScreen.View> OnStartScreenViewChange = new();
    /// view
    public static readonly GameEvent<PauseScreen.View> OnPauseScreenViewChange = new();
    /// view
    public static readonly GameEvent<BetweenLevelsScreen.View> OnBetweenLevelsScreenViewChange = new();
    public static readonly GameEvent OnAbilitiesDenied = new();
    /// purchaseCost
    public static readonly GameEvent<int> OnAbilitiesPurchase = new();
    public static readonly GameEvent OnLoadoutChange = new();
    public static readonly GameEvent OnCashUpdate = new();
    /// abilityId
    public static readonly GameEvent<string> OnPlayerAbilityExecute = new();
    /// abilityId
    public static readonly GameEvent<string> OnPlayerAbilityExpire = new();
    public static readonly GameEvent OnBetweenLevelsScreenAppear = new();
    public static readonly GameEvent OnStoryScreenAppear = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnStoryUpdate = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnItemsUpdate = new();
    /// What the keys do for the row in focus.
    public static readonly GameEvent<KeysHint.HintedAction[]> OnHintsRequest = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnCompendiumUpdate = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnGameplayModifiersUpdate = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnItemPickUpViewUpdate = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnTutorialScreenUpdate = new();
    public static readonly GameEvent OnPreLevelScreenAppear = new();
    public static readonly GameEvent OnEndPrologueScreenAppear = new();
    /// currentPageInd, totPages
    public static readonly GameEvent<int, int> OnEndPrologueScreenUpdate = new();
    public static readonly GameEvent OnNewGameConfirmCountdown = new();
    /// amount
    public static readonly GameEvent<int> OnCashCollected = new();
    /// restoreValue, stopBleeding
    public static readonly GameEvent<int, bool> OnPlayerHealthRestore = new();
    /// restoreValue
    public static readonly GameEvent<int> OnArmorUse = new();
    /// coverPosition
    public static readonly GameEvent<Vector3> OnPlayerCoverRequest = new();
    public static readonly GameEvent OnPlayerCoverCancel = new();
    /// turret
    public static readonly GameEvent<SceneObject> OnPlayerUseTurretRequest = new();
    public static readonly GameEvent OnPlayerUseTurretCancel = new();
    /// hintText
    public static readonly GameEvent<string> OnHintRequest = new();
    public static readonly GameEvent OnHintCancel = new();
    /// objectiveId
    public static readonly GameEvent<string> OnObjectiveCompleted = new();
    public static readonly GameEvent OnAllObjectiveCompleted = new();
    public static readonly GameEvent OnSlowmotionStart = new();
    public static readonly GameEvent OnSlowmotionEnd = new();
    /// view
    public static readonly GameEvent<InGameOverview> OnPuzzleSolved = new();
    /// weaponId
    public static readonly GameEvent<string> OnPrimaryWeaponSwap = new();
    /// weaponId
    public static readonly GameEvent<string> OnMeleeWeaponSwap = new();
    /// weaponId
    public static readonly GameEvent<string> OnShootingWeaponDropped = new();
    /// weaponId
    public static readonly GameEvent<string> OnMeleeWeaponDropped = new();
    /// victimPosition
    public static readonly GameEvent<Vector3> OnMeleeDamage = new();
    /// gadgetId
    public static readonly GameEvent<string> OnGadgetSwap = new();
    public static readonly GameEvent OnRainZoneEnter = new();
    public static readonly GameEvent OnRainZoneExit = new();
    public static readonly GameEvent OnNoRainZoneEnter = new();
    public static readonly GameEvent OnNoRainZoneExit = new();
    public static readonly GameEvent OnRainWholeLevelRequest = new();
    public static readonly GameEvent OnRainWholeLevelComplete = new();
    /// owner
    public static readonly GameEvent<SceneObject> OnCriticalFloatingNotificationRequest = new();
    /// content, owner, levelObjective
    public static readonly GameEvent<string, SceneObject, bool> OnFloatingNotificationRequest = new();
    /// content, owner, customDuration
    public static readonly GameEvent<string, SceneObject, float> OnCustomDurationFloatingNotificationRequest = new();
    /// boss, cameraOffset, fov, purgeOtherEnemies
    public static readonly GameEvent<AbstractBoss, Vector3, float, bool> OnBossTrigger = new();
    public static readonly GameEvent OnBossIntroEnd = new();
    /// phase, from 2 on
    public static readonly GameEvent<int> OnBossPhase = new();
    public static readonly GameEvent OnBossDead = new();
    /// shown
    public static readonly GameEvent<bool> OnMapShowHide = new();
    public static readonly GameEvent OnCurrentLevelPartNameUpdated = new();
    /// stat, value
    public static readonly GameEvent<PlayerStats.Stat, float> OnPlayerStatUpdate = new();
    /// steps, immediate, aligned
    public static readonly GameEvent<int[], bool, bool> OnAntennasAlignmentPuzzleViewChange = new();
    public static readonly GameEvent OnLootViewerShown = new();
    public static readonly GameEvent OnPlatformAPowerRestored = new();
    public static readonly GameEvent OnPlatformBPowerRestored = new();
    /// action, systemId
    public static readonly GameEvent<string, string> OnConsoleViewActionSuccess = new();
    public static readonly GameEvent OnSSLWCountdownEnd = new();
    public static readonly GameEvent OnSporeGasContact = new();
    /// reloadTime
    public static readonly GameEvent<float> OnReloadBarShowRequest = new();
    public static readonly GameEvent OnReloadBarHideRequest = new();
    public static readonly GameEvent OnCleanBloodsplatRequest = new();
    public static readonly GameEvent OnWoodsElectricitySwitchedOn = new();
    /// pause
    public static readonly GameEvent<bool> OnFloatingUIStartPauseRequest = new();
    /// waveId
    public static readonly GameEvent<string> OnDailyChallengeWaveStart = new();
    public static readonly GameEvent OnDailyChallengeRecapScreenShown = new();
    public static readonly GameEvent OnDailyChallengeLoreItemUnlocked = new();
    /// newRecord
    public static readonly GameEvent<bool> OnDailyChallengeUploadScoreComplete = new();
    /// seconds
    public static readonly GameEvent<int> OnAutoEndingLevelCountdown = new();
    public static readonly GameEvent OnDebugJumpToLevel = new();
    public static readonly GameEvent OnDeleteStatsAndAchievementsRequest = new();
    public static readonly GameEvent OnDebugTestBoss = new();
    public static readonly GameEvent OnDebugTestEndReboot = new();
    public static readonly GameEvent OnDebugTestEndDestruction = new();
    public static readonly GameEvent OnDebugGetAmmo = new();
    public static readonly GameEvent OnDebugGetCash = new();
    public static readonly GameEvent OnDebugTestWaveLevel5 = new();
    public static readonly GameEvent OnDebugHideUI = new();
    /// shown
    public static readonly GameEvent<bool> OnSteamOverlayShowHide = new();

    /// Forgets every subscriber: between tests.
    internal static void Reset()
    {
        foreach (var field in typeof(EventManager).GetFields())
            ((IClearable)field.GetValue(null)!).Clear();
    }
}
