namespace Drossen;

/// The global state of the game. This file has the saved records and the current run; catalogs, settings and the attempt at a level are in files of their own.
public static partial class GameData
{
    private const float HARD_BLOW_ON_MEDIUM = 0.8f;

    public enum DIFFICULTIES { EASY, MEDIUM, HARD, NIGHTMARE, NEW_GAME_PLUS, IRON_MAN }
    public enum ENDING { DESTRUCTION, REBOOT }

    // What holds for the whole process (see Edition too), and constants
    public static bool STEAM_VERSION;
    public static bool STARTING_FROM_START_SCREEN;
    public const float projectilesHeightFromGround = 2;
    public const int TOT_PLAYER_MESH_VARIANTS = 4;
    /// The player can't be hurt.
    public static bool IDDQD;
    public static bool UI_HIDDEN;

    // Saved records
    public static SaveGameDataVO saveGameData = new();
    public static SingleRunStatsDataVO singleRunStatsData = new();
    public static UnlockedItemsDataVO unlockedItemsData = new();
    public static PersistentAchDataVO persistentAchData = new();
    public static DefeatedBossesDataVO defeatedBossesData = new();
    public static CompendiumProgressDataVO compendiumProgressData = new();

    // The run
    public static bool inBetweenLevels;
    public static DateTime date;
    public static bool redoingIntro;
    public static LevelPartsCombination currentCombination = null!;
    public static GeneratedLevelData? generatedLevelData;
    public static bool playingDailyChallenge;
    public static float damageReceivedMultiplier;
    public static float damageDealtMultiplier;
    public static float scoreMultiplier;
    public static List<string>? newAvailableAbilities;
    public static List<string>? alreadyAvailableAbilitiesIds { get; private set; }

    /// The last level of the run is completed; ending and report follow.
    public static bool gameComplete => saveGameData.finalScene != "";

    /// How many volunteers are left, including the current one; none if their number is not limited.
    public static int? volunteersLeft =>
        playingDailyChallenge ? 1 : saveGameData.ironMan ? saveGameData.ironManVolunteersLeft : saveGameData.ngPlus ? saveGameData.ngPlusVolunteersLeft : null;

    /// Remembers something that the volunteer has found out, so that his successors know it too. Forgotten when the level is completed.
    internal static void Learn(string thing)
    {
        if (saveGameData != null && !Knows(thing))
            saveGameData.knownThings.Add(thing);
    }

    internal static bool Knows(string thing) => saveGameData?.knownThings.Contains(thing) == true;

    public static bool HasModifier(string id) => saveGameData.gameplayModifiers.Contains(id);

    public static bool IS_STEAM_DECK => Edition.IsHandheld || STEAM_VERSION && IStorefront.Current is { IsHandheld: true };

    /// Setting it also sets the three multipliers. These are not saved: set it again when a run is started or continued.
    public static DIFFICULTIES difficulty
    {
        get => saveGameData.difficulty;
        set
        {
            saveGameData.difficulty = value;
            if (FactorsOf(value) is { } f)
                (damageReceivedMultiplier, damageDealtMultiplier, scoreMultiplier) = f;
        }
    }

    /// The factor on the damage of announced attacks: see `Blow.IsHard`.
    internal static float HardBlowMultiplier => playingDailyChallenge ? damageReceivedMultiplier : HardBlowFactor(difficulty, damageReceivedMultiplier);

    internal static float HardBlowFactor(DIFFICULTIES value, float received) => value == DIFFICULTIES.MEDIUM ? HARD_BLOW_ON_MEDIUM : received;

    /// The factors of a difficulty on the damage received, the damage dealt and the score.
    public static (float Received, float Dealt, float Score)? FactorsOf(DIFFICULTIES value)
    {
        int cycle = Math.Max(1, saveGameData.ngCounter);
        return value switch
        {
            DIFFICULTIES.EASY => (0.12f, 1.65f, 1),
            DIFFICULTIES.MEDIUM => (0.3f, 1.4f, 1.07f),
            DIFFICULTIES.HARD => (0.85f, 1, 1.15f),
            DIFFICULTIES.NIGHTMARE => (1.3f, 0.95f, 1.25f),
            DIFFICULTIES.NEW_GAME_PLUS => (1.4f * NGPlusDamageReceivedScale(cycle), 0.95f * NGPlusDamageDealtScale(cycle), 1.3f * NGPlusScoreScale(cycle)),
            DIFFICULTIES.IRON_MAN => (1.8f, 1.8f, 1.35f),
            _ => null,
        };
    }

    public static float NGPlusDamageReceivedScale(int counter) => 1 - 1 / MathF.Pow(counter, 0.45f) + 1;
    public static float NGPlusDamageDealtScale(int counter) => 1 / MathF.Pow(counter, 0.7f) * (1 - 0.6f) + 0.6f;
    public static float NGPlusScoreScale(int counter) => (1 - 1 / MathF.Pow(counter, 0.45f)) * (1.3f - 1) + 1;

    public static int GetNGPlusVolunteersLeft() => saveGameData.ngCounter is >= 1 and <= 4 ? 6 - saveGameData.ngCounter : 1;

    /// Sets the run that is played from now on, which is not always the saved one: daily challenges, tests and tools have runs of their own.
    public static void StartRun(SaveGameDataVO run)
    {
        saveGameData = run;
        difficulty = run.difficulty;
    }

    /// Resets everything as at the first start of the game, with a run that has reached this level.
    internal static void StartAnew(int level = 0, DIFFICULTIES difficulty = DIFFICULTIES.HARD)
    {
        (unlockedItemsData, persistentAchData, compendiumProgressData, singleRunStatsData, defeatedBossesData) = (new(), new(), new(), new(), new());
        StartRun(new() { level = level, difficulty = difficulty });
        date = SaveManager.GetStartDate();
    }

    public static bool IsAbilityUnlocked(string id) => saveGameData.unlockedAbilities.Contains(id);
    public static bool IsShieldingAbilityInProgress() => abilityInProgressId == "Shield";
    public static bool IsItemUnlocked(string id) => unlockedItemsData.items.Contains(id);
    public static bool IsBossAlreadyDefeated(string id) => !Edition.KeepsBosses && defeatedBossesData.bosses.Contains(id);

    public static void IncrementCompendiumProgress(string id)
    {
        if (compendiumProgressData.items.Find(x => x.id == id) is { } entry)
            entry.killed++;
        else
            Log.WarnOnce($"The compendium has no {id}.");
    }

    public static bool IsCompendiumEnemyUnlocked(string id) =>
        compendiumProgressData.items.Find(x => x.id == id) is { } entry
        && compendiumData.items.Find(x => x.id == id) is { } record
        && entry.killed >= record.unlockTarget;

    /// Called at the start of a run: abilities that can be afforded don't count as new.
    public static void InitAlreadyAvailableAbilities()
    {
        alreadyAvailableAbilitiesIds = [];
        foreach (var ability in abilitiesData.abilities)
            if (saveGameData.cash >= ability.price)
                alreadyAvailableAbilitiesIds.Add(ability.id);
        newAvailableAbilities = [];
    }

    /// Called after a level: finds abilities that it has made available.
    public static void CheckForNewAbilitiesAvailable()
    {
        alreadyAvailableAbilitiesIds ??= [];
        newAvailableAbilities ??= [];
        foreach (var ability in abilitiesData.abilities)
            if (ability.revealAtLevel <= saveGameData.level && !alreadyAvailableAbilitiesIds.Contains(ability.id))
            {
                alreadyAvailableAbilitiesIds.Add(ability.id);
                newAvailableAbilities.Add(ability.id);
            }
    }
}
