/*
 * Holds the shared events through which senders reach subscribers without knowing them. The type
 * arguments fix what an event carries; the summaries name the values in order, since types alone
 * can't tell two ints or two bools apart. The fields are readonly, so an event is never replaced
 * and only its subscribers change. No event keeps a state for the reader here: where one has a
 * start and an end, or a show and a hide, a handler has to follow both. `Reset` finds the events
 * by reflection, so a new public one needs no entry there.
 */
namespace Drossen;

/// <summary>The events of the game, for components that don't know each other. Components subscribe in `OnCreate`, and are removed by themselves when they are destroyed; pooled ones subscribe while they are enabled.</summary>
public static class EventManager
{
    /// <summary>playerHealth, damaged, showFeedback</summary>
    public static readonly GameEvent<int, bool, bool> OnPlayerHealthChange = new();
    /// <summary>damage</summary>
    public static readonly GameEvent<float> OnPlayerDamaged = new();
    /// <summary>playerArmor</summary>
    public static readonly GameEvent<int> OnPlayerArmorChange = new();
    /// <summary>radiationLevel</summary>
    public static readonly GameEvent<int> OnPlayerRadiationLevelChange = new();
    /// <summary>
    /// Passes no cause, so a subscriber can't tell from the event alone how the game was lost.
    /// </summary>
    public static readonly GameEvent OnGameOver = new();
    /// <summary>enemy</summary>
    public static readonly GameEvent<SceneObject> OnEnemyKilled = new();
    /// <summary>enemy: removed without dying</summary>
    public static readonly GameEvent<SceneObject> OnEnemyPurged = new();
    /// <summary>
    /// Tells only that something was found, not what.
    /// </summary>
    public static readonly GameEvent OnEquipmentFound = new();
    /// <summary>
    /// The new language isn't passed. A handler reads the texts from shared data such as
    /// `GameData.Locale`, so they have to be loaded before the dispatch.
    /// </summary>
    public static readonly GameEvent OnLanguageChange = new();
    /// <summary>partIndexInCombination, itemVO</summary>
    public static readonly GameEvent<int, InventoryLootItemVO> OnKeyItemSpawnRequest = new();
    /// <summary>
    /// No size is passed; a handler has to look it up, for example in `Display`.
    /// </summary>
    public static readonly GameEvent OnResolutionOptionChange = new();
    /// <summary>waveId</summary>
    public static readonly GameEvent<string> OnWaveTriggered = new();
    /// <summary>waveId</summary>
    public static readonly GameEvent<string> OnWaveNinetyPercent = new();
    /// <summary>waveId</summary>
    public static readonly GameEvent<string> OnWaveEnd = new();
    public static readonly GameEvent OnLevelComplete = new();
    public static readonly GameEvent OnReloadingLevel = new();
    public static readonly GameEvent OnLevelStart = new();
    /// <summary>
    /// Named as a request, while `OnReloadingLevel` is named as news; they are separate events, and
    /// dispatching one doesn't reach the subscribers of the other.
    /// </summary>
    public static readonly GameEvent OnReloadLevelRequest = new();
    /// <summary>force, duration</summary>
    public static readonly GameEvent<float, float> OnShakeRequest = new();
    /// <summary>source, force, duration</summary>
    public static readonly GameEvent<SceneObject, float, float> On3DShakeRequest = new();
    /// <summary>
    /// Names no source, so it can't single out one shake among several.
    /// </summary>
    public static readonly GameEvent OnShakeImmediateStopRequest = new();
    /// <summary>zoomIncrement, zoomDuration</summary>
    public static readonly GameEvent<int, float> OnCameraZoomRequest = new();
    /// <summary>The player aims, shoots or strikes</summary>
    public static readonly GameEvent OnPlayerFights = new();
    /// <summary>
    /// A handler that needs to know whether the player is aiming has to subscribe to this and to
    /// `OnPlayerAimEnd`, and keep the state itself.
    /// </summary>
    public static readonly GameEvent OnPlayerAimStart = new();
    public static readonly GameEvent OnPlayerAimEnd = new();
    /// <summary>
    /// Passes no weapon, unlike `OnAmmoUpdate`.
    /// </summary>
    public static readonly GameEvent OnAmmoCollectedOrDropped = new();
    /// <summary>weapon</summary>
    public static readonly GameEvent<IWeapon> OnAmmoUpdate = new();
    /// <summary>gadget</summary>
    public static readonly GameEvent<IGadget> OnGadgetUpdate = new();
    /// <summary>
    /// Doesn't say which gadget, whereas `OnGadgetDropped` passes the id.
    /// </summary>
    public static readonly GameEvent OnGadgetCollected = new();
    /// <summary>gadgetId</summary>
    public static readonly GameEvent<string> OnGadgetDropped = new();
    public static readonly GameEvent OnGadgetUnequipped = new();
    /// <summary>
    /// Shown and hidden are two events here, while `OnMapShowHide` covers both with one bool.
    /// </summary>
    public static readonly GameEvent OnInGameOverviewShown = new();
    public static readonly GameEvent OnInGameOverviewHidden = new();
    public static readonly GameEvent OnLeavingGame = new();
    /// <summary>
    /// The three menu events name no item, so they suit reactions that are the same for every row.
    /// </summary>
    public static readonly GameEvent OnMenuNavigate = new();
    public static readonly GameEvent OnMenuItemConfirm = new();
    public static readonly GameEvent OnMenuBack = new();
    /// <summary>view</summary>
    public static readonly GameEvent<StartScreen.View> OnStartScreenViewChange = new();
    /// <summary>view</summary>
    public static readonly GameEvent<PauseScreen.View> OnPauseScreenViewChange = new();
    /// <summary>view</summary>
    public static readonly GameEvent<BetweenLevelsScreen.View> OnBetweenLevelsScreenViewChange = new();
    public static readonly GameEvent OnAbilitiesDenied = new();
    /// <summary>purchaseCost</summary>
    public static readonly GameEvent<int> OnAbilitiesPurchase = new();
    public static readonly GameEvent OnLoadoutChange = new();
    /// <summary>
    /// Passes neither the total nor the difference; `OnCashCollected` is the one with an amount.
    /// </summary>
    public static readonly GameEvent OnCashUpdate = new();
    /// <summary>abilityId</summary>
    public static readonly GameEvent<string> OnPlayerAbilityExecute = new();
    /// <summary>abilityId</summary>
    public static readonly GameEvent<string> OnPlayerAbilityExpire = new();
    public static readonly GameEvent OnBetweenLevelsScreenAppear = new();
    public static readonly GameEvent OnStoryScreenAppear = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnStoryUpdate = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnItemsUpdate = new();
    /// <summary>What the keys do for the row in focus.</summary>
    public static readonly GameEvent<KeysHint.HintedAction[]> OnHintsRequest = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnCompendiumUpdate = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnGameplayModifiersUpdate = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnItemPickUpViewUpdate = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnTutorialScreenUpdate = new();
    public static readonly GameEvent OnPreLevelScreenAppear = new();
    public static readonly GameEvent OnEndPrologueScreenAppear = new();
    /// <summary>currentPageInd, totPages</summary>
    public static readonly GameEvent<int, int> OnEndPrologueScreenUpdate = new();
    public static readonly GameEvent OnNewGameConfirmCountdown = new();
    /// <summary>amount</summary>
    public static readonly GameEvent<int> OnCashCollected = new();
    /// <summary>restoreValue, stopBleeding</summary>
    public static readonly GameEvent<int, bool> OnPlayerHealthRestore = new();
    /// <summary>restoreValue</summary>
    public static readonly GameEvent<int> OnArmorUse = new();
    /// <summary>coverPosition</summary>
    public static readonly GameEvent<Vector3> OnPlayerCoverRequest = new();
    /// <summary>
    /// Takes no position, so a handler that needs the cover must have kept it from
    /// `OnPlayerCoverRequest`.
    /// </summary>
    public static readonly GameEvent OnPlayerCoverCancel = new();
    /// <summary>turret</summary>
    public static readonly GameEvent<SceneObject> OnPlayerUseTurretRequest = new();
    /// <summary>
    /// Doesn't name the turret; only `OnPlayerUseTurretRequest` does.
    /// </summary>
    public static readonly GameEvent OnPlayerUseTurretCancel = new();
    /// <summary>hintText</summary>
    public static readonly GameEvent<string> OnHintRequest = new();
    /// <summary>
    /// Takes no text, so it can't withdraw one particular hint.
    /// </summary>
    public static readonly GameEvent OnHintCancel = new();
    /// <summary>objectiveId</summary>
    public static readonly GameEvent<string> OnObjectiveCompleted = new();
    /// <summary>
    /// Nothing here counts the objectives: the sender has to decide when all are done and dispatch
    /// this besides `OnObjectiveCompleted`.
    /// </summary>
    public static readonly GameEvent OnAllObjectiveCompleted = new();
    public static readonly GameEvent OnSlowmotionStart = new();
    public static readonly GameEvent OnSlowmotionEnd = new();
    /// <summary>view</summary>
    public static readonly GameEvent<InGameOverview> OnPuzzleSolved = new();
    /// <summary>weaponId</summary>
    public static readonly GameEvent<string> OnPrimaryWeaponSwap = new();
    /// <summary>weaponId</summary>
    public static readonly GameEvent<string> OnMeleeWeaponSwap = new();
    /// <summary>weaponId</summary>
    public static readonly GameEvent<string> OnShootingWeaponDropped = new();
    /// <summary>weaponId</summary>
    public static readonly GameEvent<string> OnMeleeWeaponDropped = new();
    /// <summary>victimPosition</summary>
    public static readonly GameEvent<Vector3> OnMeleeDamage = new();
    /// <summary>gadgetId</summary>
    public static readonly GameEvent<string> OnGadgetSwap = new();
    /// <summary>
    /// Zones with rain and zones without have a pair of events each. Leaving one kind doesn't
    /// dispatch the entering of the other, so a handler that follows both needs all four.
    /// </summary>
    public static readonly GameEvent OnRainZoneEnter = new();
    public static readonly GameEvent OnRainZoneExit = new();
    public static readonly GameEvent OnNoRainZoneEnter = new();
    public static readonly GameEvent OnNoRainZoneExit = new();
    public static readonly GameEvent OnRainWholeLevelRequest = new();
    public static readonly GameEvent OnRainWholeLevelComplete = new();
    /// <summary>owner</summary>
    public static readonly GameEvent<SceneObject> OnCriticalFloatingNotificationRequest = new();
    /// <summary>content, owner, levelObjective</summary>
    public static readonly GameEvent<string, SceneObject, bool> OnFloatingNotificationRequest = new();
    /// <summary>content, owner, customDuration</summary>
    public static readonly GameEvent<string, SceneObject, float> OnCustomDurationFloatingNotificationRequest = new();
    /// <summary>boss, cameraOffset, fov, purgeOtherEnemies</summary>
    public static readonly GameEvent<AbstractBoss, Vector3, float, bool> OnBossTrigger = new();
    /// <summary>
    /// Passes no boss; a handler that needs it must have kept it from `OnBossTrigger`.
    /// </summary>
    public static readonly GameEvent OnBossIntroEnd = new();
    /// <summary>phase, from 2 on</summary>
    public static readonly GameEvent<int> OnBossPhase = new();
    public static readonly GameEvent OnBossDead = new();
    /// <summary>shown</summary>
    public static readonly GameEvent<bool> OnMapShowHide = new();
    /// <summary>
    /// The name itself isn't passed and has to be looked up.
    /// </summary>
    public static readonly GameEvent OnCurrentLevelPartNameUpdated = new();
    /// <summary>stat, value</summary>
    public static readonly GameEvent<PlayerStats.Stat, float> OnPlayerStatUpdate = new();
    /// <summary>steps, immediate, aligned</summary>
    public static readonly GameEvent<int[], bool, bool> OnAntennasAlignmentPuzzleViewChange = new();
    public static readonly GameEvent OnLootViewerShown = new();
    /// <summary>
    /// Each platform has an event of its own instead of an id, so another platform would need
    /// another field.
    /// </summary>
    public static readonly GameEvent OnPlatformAPowerRestored = new();
    public static readonly GameEvent OnPlatformBPowerRestored = new();
    /// <summary>action, systemId</summary>
    public static readonly GameEvent<string, string> OnConsoleViewActionSuccess = new();
    public static readonly GameEvent OnSSLWCountdownEnd = new();
    public static readonly GameEvent OnSporeGasContact = new();
    /// <summary>reloadTime</summary>
    public static readonly GameEvent<float> OnReloadBarShowRequest = new();
    /// <summary>
    /// Takes no time, unlike the request to show the bar.
    /// </summary>
    public static readonly GameEvent OnReloadBarHideRequest = new();
    public static readonly GameEvent OnCleanBloodsplatRequest = new();
    public static readonly GameEvent OnWoodsElectricitySwitchedOn = new();
    /// <summary>pause</summary>
    public static readonly GameEvent<bool> OnFloatingUIStartPauseRequest = new();
    /// <summary>waveId</summary>
    public static readonly GameEvent<string> OnDailyChallengeWaveStart = new();
    public static readonly GameEvent OnDailyChallengeRecapScreenShown = new();
    public static readonly GameEvent OnDailyChallengeLoreItemUnlocked = new();
    /// <summary>newRecord</summary>
    public static readonly GameEvent<bool> OnDailyChallengeUploadScoreComplete = new();
    /// <summary>seconds</summary>
    public static readonly GameEvent<int> OnAutoEndingLevelCountdown = new();
    /// <summary>
    /// Passes no level: the cheat code writes `GameData.JumpToLevel` first and dispatches half a
    /// second later, so a handler reads the level there.
    /// </summary>
    public static readonly GameEvent OnDebugJumpToLevel = new();
    /// <summary>
    /// `CheatCodes` sends this after its delay; another code matched in the meantime cancels it.
    /// </summary>
    public static readonly GameEvent OnDeleteStatsAndAchievementsRequest = new();
    /// <summary>
    /// This event and the other debug ones below also come from `CheatCodes`, by way of the same
    /// delay, and carry no data.
    /// </summary>
    public static readonly GameEvent OnDebugTestBoss = new();
    public static readonly GameEvent OnDebugTestEndReboot = new();
    public static readonly GameEvent OnDebugTestEndDestruction = new();
    /// <summary>
    /// By the time this is sent, the cheat code has already raised `extraInventorySlots`, so
    /// handlers see the larger inventory.
    /// </summary>
    public static readonly GameEvent OnDebugGetAmmo = new();
    public static readonly GameEvent OnDebugGetCash = new();
    public static readonly GameEvent OnDebugTestWaveLevel5 = new();
    /// <summary>
    /// The code sends the same event each time it is typed, so a handler that switches back and
    /// forth has to keep the state itself.
    /// </summary>
    public static readonly GameEvent OnDebugHideUI = new();
    /// <summary>shown</summary>
    public static readonly GameEvent<bool> OnSteamOverlayShowHide = new();

    /// <summary>Forgets every subscriber: between tests.</summary>
    internal static void Reset()
    {
        // `GetFields` without flags returns public fields only, so a private or internal event
        // would keep its subscribers. Each public field has to hold an object that implements
        // `IClearable`: another type would fail at the cast, and null at the call. The events
        // themselves stay, so references to them remain valid after the reset.
        foreach (var field in typeof(EventManager).GetFields())
            ((IClearable)field.GetValue(null)!).Clear();
    }
}
