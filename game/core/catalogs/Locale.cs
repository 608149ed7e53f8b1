/*
 * Gives the game its texts: one object holds a whole language, and UpgradeVO takes its lists from
 * the one in GameData.Locale. Single texts can be read from their fields or by name through Text,
 * which looks the field up by reflection. Entries with a name and a description stand in lists, in
 * which Find looks for an id. Until a language is loaded the fields hold empty defaults, apart
 * from two texts needed when files are missing. A failed lookup gives an empty text or entry, not
 * null.
 */
namespace Drossen;

/// <summary>All the texts of one language, in the order of its file. The misspelt names are those of the files.</summary>
public sealed class Locale
{
    // Calendar and links
    public string[] monthNames = [];
    /// <summary>
    /// A text starts as an empty string, not null. Text therefore returns it without a warning when
    /// the file gave it no value; the warning is for names that match no text field.
    /// </summary>
    public string fullGameURL = "", qx7DemoURL = "", ostrelURL = "", discordURL = "";

    // Start-up and tutorial
    public string title = "", epilepsyWarning = "", introStory = "", skipIntro = "", presents = "", tutorialText = "", tutorialKeyboardAim = "";
    /// <summary>
    /// A text has to stay a public field. GetField, which Text relies on, finds neither properties
    /// nor private members here, so turning one into a property compiles but breaks the lookup by
    /// name.
    /// </summary>
    public string tutorialKeyboardMelee = "", tutorialJoystickMelee = "";

    // Boxes of the desktop, where the game can't go on; without its files it still has to say that
    public string troubleGraphics = "", troubleFiles = "Files of the game are missing.\n\nStart it in its own folder, with all that came with it.";
    /// <summary>
    /// troubleQuit has a default because the box about missing files still has to offer a way out
    /// when no language could be read. The other texts of this line are empty until then.
    /// </summary>
    public string troubleCrash = "", troubleReading = "", troubleWriting = "", troubleDamaged = "", troubleOpenAlready = "", troubleAgain = "", troubleQuit = "Quit", troubleGoOn = "";

    // Prompts, confirmations and messages during play
    public string openCrateMessage = "", pickupItemMessage = "", newGameConfirmMessage = "", newGamePlusConfirmMessage = "";
    public string newGamePlusDescription = "", newGamePlusResetMessage = "", newGameIronManConfirmMessage = "", newGameIronManDescription = "";
    public string continueTimerConfirm = "", resetNGPlusCounter = "", newAvailable = "", endPrologueContinueTimerConfirm = "", done = "";
    public string employeeID = "", yearsOld = "", empty = "", noMoreAmmo = "", reloadInterrupted = "", shockRifleNoTarget = "", inventoryFull = "";
    public string tearFree = "", antennasTurn = "", abilityCharges = "", takesNoRoom = "", stoneSkin = "";
    public string ammoFull = "", inventory = "", exitTimerConfirm = "", endingDestructionEpilogue = "", endingRebootEpilogue = "";
    public string exitBlockMessage = "", exitGrantedMessage = "", exitUnreadMessage = "", trainPlatformGPSBlockMessage = "", trainPlatformBlockMessage = "";
    public string trainPlatformAExitMessage = "", trainPlatformBExitMessage = "", generatorAMessage = "", generatorBMessage = "";
    public string constructionSiteExitMessage = "", ammoLabel = "", dupeWeaponPickup = "", dupeDetectorAdd = "";
    /// <summary>
    /// The numbers are parts of four separate names, not indices. Text("notGoingBack3") finds the
    /// last one; Text("notGoingBack4") warns and returns an empty string, so a counter that builds
    /// such names must stay within 0 to 3.
    /// </summary>
    public string dupePortableRadioAdd = "", dupeUpgradeBuy = "", maxInventorySlotsReached = "", notGoingBack0 = "", notGoingBack1 = "";
    public string notGoingBack2 = "", notGoingBack3 = "", woodsWrongWay = "", woodsBridgeKeycardMissingMessage = "";
    public string reactorRoomBattery0MissingMessage = "", reactorRoomBattery1MissingMessage = "", caveEngineerKeycardMissingMessage = "";
    public string sslwRoomKeycardMissingMessage = "", woodsDarkPathMessage = "", transportCenterRedKeyMissingMessage = "";
    public string transportCenterBlueKeyMissingMessage = "", remoteDoorMessage = "", doorUnlocked = "", wasteDepotFullMessage = "";

    // Stat and bonus labels
    public string shootingDamage = "", meleeDamage = "", criticalDamageIncr = "", criticalChance = "", rateOfFire = "", stamina = "";
    public string weaponJammed = "", weaponUnjammed = "", critical = "", difficultyMult = "", accuracy = "", accuracyBonusMalus = "", damageTakenMalus = "";
    public string totMalus = "", equipmentFoundBonus = "", totBonus = "", finalMalusBonusDiff = "";

    // Key-hint and command labels
    public string confirm = "", back = "", equipPrimary = "", equipSecondary = "", unequip = "", resetNewGamePlusCycles = "", changePage = "";
    public string change = "", nextPage = "", prevPageNextPage = "", continueLabel = "", leaderboardSwitch = "", equip = "", drop = "", mapMove = "";
    public string mapZoom = "", mapSignalStrength = "", mapDetail = "", mapTooltipHint = "", mapYou = "", mapTask = "", mapExit = "", mapLock = "", mapKey = "";
    public string keyOnMap = "", codeMissing = "", mapStation = "", mapUnseen = "", lockOnMap = "", upgradesBuy = "", equipped = "", putOn = "", noGunForIt = "", moreNextTime = "", male = "", female = "";
    public string transactionError = "", insufficientFunds = "", pressAnyKey = "", pressAnyMouseButton = "", pressAnyButton = "", tiltAnyStick = "";

    // Pause menu, heads-up display and view labels
    public string startDailyChallenge = "", pauseMenuResume = "", pauseMenuExit = "", pauseMenuExitNote = "", pauseMenuExitFirstNote = "";
    public string levelStatsExitNote = "", lastReport = "", lastReportNames = "", pauseMenuTerminateVolunteer = "";
    public string pauseMenuTerminateVolunteerQuestion = "", pauseMenuTerminateLastVolunteerQuestion = "", pauseMenuTerminateVolunteerProceed = "";
    public string pauseMenuStatsLabel = "", objectivesLabel = "";
    /// <summary>
    /// ironManVoluteerDead is looked up letter for letter. A template that asks for
    /// ironManVolunteerDead gets an empty text, so the spelling can change only together with that
    /// in files and templates.
    /// </summary>
    public string objectiveComplete = "", volunteers = "", allVolunteersDead = "", ironManVoluteerDead = "", obituaryLabel = "", obituary = "";
    public string deathByAccident = "", deathByRadiation = "", deathByBleeding = "", deathByRequest = "", deathByUnlisted = "", deathBySteam = "";
    public string deathByLaser = "", deathByWallGun = "", deathByExplosion = "", deathByOwnExplosive = "", deathByBarrel = "", deathByMachine = "", deathByFurnace = "", deathByFall = "";
    public string gameUIWeaponsLabel = "";
    public string gameUIAbilitiesLabel = "", gameUIAutoEndingLevelCountdownLabel = "", afterEndGameOnlyLabel = "";
    public string lootViewerEmptyLabel = "", lootableCash = "", numericPadViewTitle = "", upgradesViewOutOfStock = "", upgradesViewHint = "", accessUpgradeStation = "";

    // Puzzle and console texts
    public string alignementPuzzleTitle = "", alignementPuzzleDisalignement = "", alignementPuzzleMove = "", alignementPuzzleChange = "";
    public string useConsoleMessage = "", useSSLWFinalSwitchMessage = "", flushPuzzleMove = "", flushPuzzleToggle = "", flushPuzzleTitle = "";
    public string flushPuzzleDescription = "", flushPuzzleUnauthorized = "", flushPuzzleAuthorized = "", flushPuzzleLeave = "", warehousePuzzleTitle = "";
    public string warehousePuzzleMove = "";
    public string warehousePuzzleRiddle = "", sslwPuzzleTitle = "", sslwPuzzleDescription = "", generatorPort = "", generatorPortNumbers = "";
    /// <summary>
    /// The numbers in the sslwPower names are 0, 50, 100 and, on the next line, 150, not a running
    /// count. A name built from an index, such as sslwPower1, matches no field.
    /// </summary>
    public string inspectMessage = "", useValveMessage = "", sslwNotPoweredMessage = "", sslwPower0 = "", sslwPower50 = "", sslwPower100 = "";
    public string sslwPower150 = "", sslwPowerAlreadyDirectedFromPort = "", sslwPowerIsNotDirectedFromPort = "";
    /// <summary>
    /// Lists are outside the reach of Text: the field is found, but its value is no string, so Text
    /// warns and returns an empty one. Read these lists directly.
    /// </summary>
    public List<string> consoleViewWelcomeMessages = [];
    public List<string> consoleViewHelpList = [];
    public string consoleViewCommandNotFound = "", consoleViewDirectoryNotFound = "", consoleViewFileNotFound = "", consoleViewSystemNotFound = "";
    public string consoleViewResetInvalidId = "", consoleViewDirPowerInvalidPort = "", consoleViewUndirPowerInvalidPort = "";
    public string consoleViewFileCorrupted = "";

    // Loot containers and interaction prompts
    public string crateType0 = "", crateType1 = "", crewLocker = "", droppedItems = "", strayCatItemBox = "", strokeCatMessage = "", lootableBody = "", suppliesBox = "";
    public string dailyChallengeSupplyBox = "", useMachineGunTurretMessage = "", useSwitchMessage = "", sitDownMessage = "", answerMessage = "", searchMessage = "";
    public string searchDroppedBoxMessage = "", useCoverMessage = "", radioMicrophoneSwitchMessage = "", radioHeard = "", takeRadio = "";
    public string previousDeadPlayer = "", recoverPreviousDeadPlayerStuff = "";
    public string contentEncrypted = "", abilityNotRevealed = "";

    // Main-menu entries
    public string menuNGIronMan = "", menuNGPlus = "", menuContinueGame = "", menuNewGame = "", menuDailyChallenge = "", menuTutorial = "";
    /// <summary>
    /// Capitals count in the lookup by name: highScoresLockedLabel has a large S where
    /// menuHighscores has a small one, and Text("highscoresLockedLabel") finds nothing.
    /// </summary>
    public string menuGameplayModifiers = "", menuAbilities = "", menuItems = "", menuCompendium = "", menuHighscores = "", highScoresLockedLabel = "", menuOptions = "";
    public string menuCredits = "", menuIntro = "", menuExit = "", menuWishlist = "", menuWishlistOstrel = "", menuPlayQX7Demo = "", menuDiscord = "";
    public string menuBackToStartScreen = "";

    // Screen titles, credits, leaderboards and loading
    public string dailyChallengeTitle = "", abilitiesTitle = "", abilitiesHint = "", itemsTitle = "", compendiumTitle = "", gameplayModifiersTitle = "";
    public string creditsTitle = "";
    public string creditsCodeGraphicsStoryLabel = "", creditsContactsLabel = "", creditsThanksLabel = "", optionsTitle = "", leaderboardTitle = "";
    public string dailyChallengeleaderboardTitle = "", leaderboardUsername = "", leaderboardScore = "", leaderboardKills = "", leaderboardDeaths = "";
    public string leaderboardRoundsFired = "", leaderboardLoading = "", levelLoadingLabel = "", dataDiskFoundLabel = "";

    // Options screen
    public string optionsResolution = "", optionsQuality = "", optionsMusicVolume = "", optionsSfxVolume = "", optionsControlsKM = "";
    public string optionsControlsJ = "", optionsControlsJNotAvailable = "", optionsLanguage = "", optionsLanguageNotAvailable = "";
    public string optionsControllerVibrationMult = "", optionsUICameraShakeForce = "", optionsRunInBackground = "", optionsWindowMode = "";
    public string optionsVSync = "", optionsFramerate = "", optionsNumbersIndicator = "", optionsEnemiesHealthBar = "", optionsScanlines = "";
    public string optionsPixelationAmount = "", optionsUIEffects = "", optionsUISize = "", optionsZoomType = "", optionsBloodColor = "";
    public string optionsUISizeOriginal = "", optionsUISizeMedium = "", optionsUISizeBig = "", optionsZoomTypeOriginal = "";
    public string optionsZoomTypeManual = "", optionsBloodColorOriginal = "", optionsBloodColorDarker = "", optionsQualityVeryLow = "";
    public string optionsQualityLow = "", optionsQualityMedium = "", optionsQualityHigh = "", optionsQualityVeryHigh = "", optionsQualityUltra = "";
    public string optionsUICameraShakeNone = "", optionsUICameraShakeLow = "", optionsUICameraShakeMedium = "", optionsUICameraShakeStrong = "";
    public string optionsValueOn = "", optionsValueOff = "", optionsValueLow = "", optionsValueNormal = "", optionsValueFullscreen = "";
    public string optionsValueBorderless = "", optionsValueWindowed = "", optionsReminder = "";

    // Difficulty and run labels
    public string selectDifficulty = "", easy = "", medium = "", hard = "", nightmare = "", easyDescription = "", mediumDescription = "", hardDescription = "";
    public string nightmareDescription = "", damageReceivedFactor = "", damageWarnedFactor = "", damageDealtFactor = "", wastedAmmo = "", newGamePlus = "", ironMan = "";
    public string endPrologueMessage = "";

    // Statistics screens
    public string levelStatsTitle = "", levelStatsTotalTime = "", levelStatsKills = "", levelStatsRoundsFired = "", levelStatsAccuracy = "";
    public string singleRunStatsTitle = "", singleRunStatsTotalTime = "", singleRunStatsStartDate = "", singleRunStatsEndDate = "";
    public string femaleVolunteersDeceased = "", maleVolunteersDeceased = "", singleRunStatsRoundsFired = "", singleRunStatsTotKills = "";
    public string singleRunStatsAccuracy = "", singleRunStatsDifficulty = "", radiationLevel = "", bleeding = "", finalStatsHoldToExit = "", finalStatsVacancies = "";

    // Action names for the rebinding screens
    public string controls_MoveHorizontal = "", controls_MoveVertical = "", controls_MoveForward = "", controls_MoveBackward = "";
    /// <summary>
    /// The prefix controls_ belongs to the field name. Code that starts from a bare action name,
    /// such as Dash, has to put it in front: Text("controls_Dash").
    /// </summary>
    public string controls_MoveLeft = "", controls_MoveRight = "", controls_Dash = "", controls_ExecutePrimaryAbility = "";
    public string controls_ExecuteSecondaryAbility = "", controls_Use = "", controls_Run = "", controls_ShowHideMap = "", controls_Inventory = "";
    public string controls_UseGadget = "", controls_Shoot = "", controls_Aim = "", controls_AimLesson = "", controls_DropInventoryItem = "", controls_Reload = "";
    public string controls_JoystickLookHorizontal = "", controls_JoystickLookVertical = "", controls_JoystickMelee = "";
    public string controls_ManualZoomButtonIn = "", controls_ManualZoomButtonOut = "";

    // Hold-to-confirm buttons and the simple console views
    public string reset = "", hold = "", progress = "", transportCenterSimpleConsoleViewTitle = "", transportCenterSimpleConsoleViewStatusLabel = "";
    public string transportCenterSimpleConsoleViewReset = "", transportCenterSimpleConsoleViewUncalibratedStatus = "";
    public string transportCenterSimpleConsoleViewCalibratedStatus = "", sslwCenterAngledSimpleConsoleViewTitle = "";
    public string sslwCenterAngledSimpleConsoleViewConnectPort = "", sslwCenterAngledSimpleConsoleViewMissingPort = "";
    /// <summary>
    /// These four power texts are separate from sslwPower0 to sslwPower150. New wording in one
    /// group doesn't reach the other, so change both where they should agree.
    /// </summary>
    public string sslwCenterAngledSimpleConsoleViewPower0 = "", sslwCenterAngledSimpleConsoleViewPower50 = "";
    public string sslwCenterAngledSimpleConsoleViewPower100 = "", sslwCenterAngledSimpleConsoleViewPower150 = "";
    public string sslwCenterAngledSimpleConsoleViewPowerExceedWarning = "";

    // Daily challenge
    public string dailyChallengeLockedLabel = "", dailyChallengeRoom0Name = "", dailyChallengeRoom1Name = "", dailyChallengeRoom2Name = "";
    /// <summary>
    /// Rooms count from 0, so the five names end with Room4. A sixth room needs a new field here
    /// besides its text in the file.
    /// </summary>
    public string dailyChallengeRoom3Name = "", dailyChallengeRoom4Name = "", loadoutLabel = "", buffsDebuffsLabel = "", healthLabel = "";
    public string armorLabel = "", dailyChallengeLoreItemUnlocked = "", dailyChallengeNewRecord = "", dailyChallengeWave = "";
    public string dailyChallengeRecapWavesLabel = "", dailyChallengeRecapCauseLabel = "", dailyChallengeOwnDays = "", dailyChallengeToday = "";
    public string dailyChallengeBest = "", dailyChallengeReward = "";
    /// <summary>
    /// These entries carry no ids, so position alone tells one from another. Insert or reorder them
    /// in one language, and a reader that goes by index shows different texts there.
    /// </summary>
    public List<string> dailyChallengeStats = [];

    // Weapon statistics labels
    public string damageDealtLabel = "", damagePerSecondLabel = "", bulletForceLabel = "", rateOfFireLabel = "", maxShootingRandomnessLabel = "", clipSizeLabel = "";
    public string reloadTimeLabel = "", swingDurationLabel = "", rangeLabel = "";

    // Structured lists
    public List<LocaleLevelVO> levels = [];
    /// <summary>
    /// Such a list can be handed to Find, which searches that one only. An id therefore has to be
    /// unique within its own list, not across all of them.
    /// </summary>
    public List<LocaleNameDescriptionVO> items = [];
    /// <summary>
    /// UpgradeVO uses this one list for both MELEE_WEAPON and SHOOTING_WEAPON, so the two kinds
    /// share one set of ids.
    /// </summary>
    public List<LocaleNameDescriptionVO> weapons = [];
    /// <summary>
    /// UpgradeVO picks this list for the type GADGET, consumables for CONSUMABLE and ammo for AMMO.
    /// A type it doesn't know gets no list from here, and the offer is then named and described as
    /// ???.
    /// </summary>
    public List<LocaleNameDescriptionVO> gadgets = [];
    public List<LocaleNameDescriptionVO> consumables = [];
    public List<LocaleNameDescriptionVO> keyItems = [];
    public List<LocaleNameDescriptionVO> ammo = [];
    public List<LocaleNameDescriptionVO> abilities = [];
    /// <summary>
    /// The texts of offers whose category is STAT. UpgradeVO checks the category first, so for
    /// these upgradeType has no say in the choice of list.
    /// </summary>
    public List<LocaleNameDescriptionVO> upgradesOnly = [];
    public List<LocaleNameDescriptionVO> compendium = [];
    public List<LocaleNameDescriptionVO> gameplayModifiers = [];
    /// <summary>
    /// Start and end messages are two independent lists of bare strings. Nothing here pairs them or
    /// keeps their lengths equal, so check an index against the Count of the list it is used on.
    /// </summary>
    public List<string> wavesStartMessages = [];
    public List<string> wavesEndMessages = [];

    /// <summary>
    /// One shared object stands for every miss. Treat it as read-only: the field is static, so a
    /// name written into it would turn up in later failed searches, whatever the language.
    /// </summary>
    private static readonly LocaleNameDescriptionVO _none = new();

    /// <summary>The first entry with this id; an empty one where there is none.</summary>
    public static LocaleNameDescriptionVO Find(List<LocaleNameDescriptionVO> list, string id)
    {
        // Goes from the front and compares ids exactly, capitals included. With two entries of the
        // same id the earlier one wins and the later is never returned. An empty list leads to the
        // fallback; a null list throws.
        foreach (LocaleNameDescriptionVO entry in list)
            if (entry.id == id)
                return entry;
        // Callers can read name and description without a null check, but a missing id passes
        // without a warning, unlike a missing field in Text. To notice one, look at the id of the
        // result, which is empty.
        return _none;
    }

    /// <summary>The text of the field with this name: templates say by it what they show.</summary>
    public string Text(string field)
    {
        // GetField gives null for an unknown name, the ?. carries that on, and the pattern then
        // fails; it fails as well for arrays and lists. So "title" returns its text, while
        // "levels" is refused though the field exists. A null name makes GetField throw.
        if (typeof(Locale).GetField(field)?.GetValue(this) is string text)
            return text;
        // The message names the field asked for, which helps to find a misspelt template.
        Log.WarnOnce($"There is no text {field}.");
        return "";
    }
}
