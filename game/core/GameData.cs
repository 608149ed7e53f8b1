namespace Drossen;

/// <summary>The global state of the game. This file has the saved records and the current run; catalogs, settings and the attempt at a level are in files of their own.</summary>
public static partial class GameData
{
    private const float HARD_BLOW_ON_MEDIUM = 0.8f;

    public enum DifficultyLevel { EASY, MEDIUM, HARD, NIGHTMARE, NEW_GAME_PLUS, IRON_MAN }
    public enum Ending { DESTRUCTION, REBOOT }

    // What holds for the whole process (see Edition too), and constants
    public static bool SteamVersion;
    public static bool StartingFromStartScreen;
    public const float PROJECTILES_HEIGHT_FROM_GROUND = 2;
    public const int TOT_PLAYER_MESH_VARIANTS = 4;
    /// <summary>The player can't be hurt.</summary>
    public static bool Iddqd;
    public static bool UiHidden;

    // Saved records
    public static SaveGameDataVO SaveGameData = new();
    public static SingleRunStatsDataVO SingleRunStatsData = new();
    public static UnlockedItemsDataVO UnlockedItemsData = new();
    public static PersistentAchDataVO PersistentAchData = new();
    public static DefeatedBossesDataVO DefeatedBossesData = new();
    public static CompendiumProgressDataVO CompendiumProgressData = new();

    // The run
    public static bool InBetweenLevels;
    public static DateTime Date;
    public static bool RedoingIntro;
    public static LevelPartsCombination CurrentCombination = null!;
    public static GeneratedLevelData? GeneratedLevelData;
    public static bool PlayingDailyChallenge;
    public static float DamageReceivedMultiplier;
    public static float DamageDealtMultiplier;
    public static float ScoreMultiplier;
    public static List<string>? NewAvailableAbilities;
    public static List<string>? AlreadyAvailableAbilitiesIds { get; private set; }

    /// <summary>The last level of the run is completed; ending and report follow.</summary>
    public static bool GameComplete => SaveGameData.finalScene != "";

    /// <summary>How many volunteers are left, including the current one; none if their number is not limited.</summary>
    public static int? VolunteersLeft =>
        PlayingDailyChallenge ? 1 : SaveGameData.ironMan ? SaveGameData.ironManVolunteersLeft : SaveGameData.ngPlus ? SaveGameData.ngPlusVolunteersLeft : null;

    /// <summary>Remembers something that the volunteer has found out, so that his successors know it too. Forgotten when the level is completed.</summary>
    internal static void Learn(string thing)
    {
        if (SaveGameData != null && !Knows(thing))
            SaveGameData.knownThings.Add(thing);
    }

    internal static bool Knows(string thing) => SaveGameData?.knownThings.Contains(thing) == true;

    public static bool HasModifier(string id) => SaveGameData.gameplayModifiers.Contains(id);

    public static bool IsSteamDeck => Edition.IsHandheld || SteamVersion && IStorefront.Current is { IsHandheld: true };

    /// <summary>Setting it also sets the three multipliers. These are not saved: set it again when a run is started or continued.</summary>
    public static DifficultyLevel Difficulty
    {
        get => SaveGameData.difficulty;
        set
        {
            SaveGameData.difficulty = value;
            if (FactorsOf(value) is { } f)
                (DamageReceivedMultiplier, DamageDealtMultiplier, ScoreMultiplier) = f;
        }
    }

    /// <summary>The factor on the damage of announced attacks: see `Blow.IsHard`.</summary>
    internal static float HardBlowMultiplier => PlayingDailyChallenge ? DamageReceivedMultiplier : HardBlowFactor(Difficulty, DamageReceivedMultiplier);

    internal static float HardBlowFactor(DifficultyLevel value, float received) => value == DifficultyLevel.MEDIUM ? HARD_BLOW_ON_MEDIUM : received;

    /// <summary>The factors of a difficulty on the damage received, the damage dealt and the score.</summary>
    public static (float Received, float Dealt, float Score)? FactorsOf(DifficultyLevel value)
    {
        int cycle = Math.Max(1, SaveGameData.ngCounter);
        return value switch
        {
            DifficultyLevel.EASY => (0.12f, 1.65f, 1),
            DifficultyLevel.MEDIUM => (0.3f, 1.4f, 1.07f),
            DifficultyLevel.HARD => (0.85f, 1, 1.15f),
            DifficultyLevel.NIGHTMARE => (1.3f, 0.95f, 1.25f),
            DifficultyLevel.NEW_GAME_PLUS => (1.4f * NGPlusDamageReceivedScale(cycle), 0.95f * NGPlusDamageDealtScale(cycle), 1.3f * NGPlusScoreScale(cycle)),
            DifficultyLevel.IRON_MAN => (1.8f, 1.8f, 1.35f),
            _ => null,
        };
    }

    public static float NGPlusDamageReceivedScale(int counter) => 1 - 1 / MathF.Pow(counter, 0.45f) + 1;
    public static float NGPlusDamageDealtScale(int counter) => 1 / MathF.Pow(counter, 0.7f) * (1 - 0.6f) + 0.6f;
    public static float NGPlusScoreScale(int counter) => (1 - 1 / MathF.Pow(counter, 0.45f)) * (1.3f - 1) + 1;

    public static int GetNGPlusVolunteersLeft() => SaveGameData.ngCounter is >= 1 and <= 4 ? 6 - SaveGameData.ngCounter : 1;

    /// <summary>Sets the run that is played from now on, which is not always the saved one: daily challenges, tests and tools have runs of their own.</summary>
    public static void StartRun(SaveGameDataVO run)
    {
        SaveGameData = run;
        Difficulty = run.difficulty;
    }

    /// <summary>Resets everything as at the first start of the game, with a run that has reached this level.</summary>
    internal static void StartAnew(int level = 0, DifficultyLevel difficulty = DifficultyLevel.HARD)
    {
        (UnlockedItemsData, PersistentAchData, CompendiumProgressData, SingleRunStatsData, DefeatedBossesData) = (new(), new(), new(), new(), new());
        StartRun(new() { level = level, difficulty = difficulty });
        Date = SaveManager.GetStartDate();
    }

    public static bool IsAbilityUnlocked(string id) => SaveGameData.unlockedAbilities.Contains(id);
    public static bool IsShieldingAbilityInProgress() => AbilityInProgressId == "Shield";
    public static bool IsItemUnlocked(string id) => UnlockedItemsData.items.Contains(id);
    public static bool IsBossAlreadyDefeated(string id) => !Edition.KeepsBosses && DefeatedBossesData.bosses.Contains(id);

    public static void IncrementCompendiumProgress(string id)
    {
        if (CompendiumProgressData.items.Find(x => x.id == id) is { } entry)
            entry.killed++;
        else
            Log.WarnOnce($"The compendium has no {id}.");
    }

    public static bool IsCompendiumEnemyUnlocked(string id) =>
        CompendiumProgressData.items.Find(x => x.id == id) is { } entry
        && CompendiumData.items.Find(x => x.id == id) is { } record
        && entry.killed >= record.unlockTarget;

    /// <summary>Called at the start of a run: abilities that can be afforded don't count as new.</summary>
    public static void InitAlreadyAvailableAbilities()
    {
        AlreadyAvailableAbilitiesIds = [];
        foreach (var ability in AbilitiesData.abilities)
            if (SaveGameData.cash >= ability.price)
                AlreadyAvailableAbilitiesIds.Add(ability.id);
        NewAvailableAbilities = [];
    }

    /// <summary>Called after a level: finds abilities that it has made available.</summary>
    public static void CheckForNewAbilitiesAvailable()
    {
        AlreadyAvailableAbilitiesIds ??= [];
        NewAvailableAbilities ??= [];
        foreach (var ability in AbilitiesData.abilities)
            if (ability.revealAtLevel <= SaveGameData.level && !AlreadyAvailableAbilitiesIds.Contains(ability.id))
            {
                AlreadyAvailableAbilitiesIds.Add(ability.id);
                NewAvailableAbilities.Add(ability.id);
            }
    }
}
