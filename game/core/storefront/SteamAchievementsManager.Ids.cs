/*
 * Declares the ids of achievements and statistics as constants and gathers them in two tables,
 * ACHIEVEMENTS and STATS. OnCreate turns the tables into the dictionaries Achievements and Stats,
 * keyed by these ids. UnlockAchievement and IncreaseStat look an id up there, and the same string
 * later goes to the storefront. A new entry therefore needs a constant, a table row and the same
 * name at the storefront. The rows may stand in any order, since they are only looked up by id or
 * walked through as a whole.
 */
namespace Drossen;

/// <summary>Each id holds its own name, which is also the storefront's.</summary>
public sealed partial class SteamAchievementsManager
{
    /// <summary>
    /// nameof yields the identifier as text, so Ach_Train holds "Ach_Train", and a name that
    /// doesn't exist fails to compile. Renaming a constant also changes the string that goes to
    /// GiveAchievement and HasAchievement, so a rename in the code alone cuts the tie to the
    /// storefront's entry.
    /// </summary>
    public const string
        Ach_Deaths1 = nameof(Ach_Deaths1), Ach_LevelComplete0 = nameof(Ach_LevelComplete0), Ach_HandKill = nameof(Ach_HandKill),
        Ach_UseGadget = nameof(Ach_UseGadget), Ach_UseAbility = nameof(Ach_UseAbility), Ach_CompleteNightmare = nameof(Ach_CompleteNightmare),
        Ach_CompleteHard = nameof(Ach_CompleteHard), Ach_CompleteMedium = nameof(Ach_CompleteMedium), Ach_CompleteEasy = nameof(Ach_CompleteEasy),
        Ach_HandKillInTime = nameof(Ach_HandKillInTime), Ach_NoDamageLevelNightmare = nameof(Ach_NoDamageLevelNightmare),
        Ach_MeleeOnlyLevel = nameof(Ach_MeleeOnlyLevel), Ach_ZuzeKillWithMonoliths = nameof(Ach_ZuzeKillWithMonoliths),
        Ach_AllDrones = nameof(Ach_AllDrones), Ach_ConstructionSite = nameof(Ach_ConstructionSite), Ach_Caves = nameof(Ach_Caves),
        Ach_NorthWingBuildingB = nameof(Ach_NorthWingBuildingB), Ach_EndingDestruction = nameof(Ach_EndingDestruction),
        Ach_EndingReboot = nameof(Ach_EndingReboot), Ach_BothPlatforms = nameof(Ach_BothPlatforms), Ach_Forged = nameof(Ach_Forged),
        Ach_Zuze = nameof(Ach_Zuze), Ach_Eye = nameof(Ach_Eye), Ach_Heart = nameof(Ach_Heart), Ach_Brain = nameof(Ach_Brain),
        Ach_BargeNoDeath = nameof(Ach_BargeNoDeath), Ach_InventoryMax = nameof(Ach_InventoryMax), Ach_Ring = nameof(Ach_Ring),
        Ach_NoSpecialMask = nameof(Ach_NoSpecialMask), Ach_SeriousStuff = nameof(Ach_SeriousStuff), Ach_Thrifty = nameof(Ach_Thrifty),
        Ach_HealthArmor = nameof(Ach_HealthArmor), Ach_Radioactive = nameof(Ach_Radioactive), Ach_OtherSide = nameof(Ach_OtherSide),
        Ach_Accuracy = nameof(Ach_Accuracy), Ach_ZuzeNoDamage = nameof(Ach_ZuzeNoDamage), Ach_Carpenter = nameof(Ach_Carpenter),
        Ach_QualityNotQuantity = nameof(Ach_QualityNotQuantity), Ach_AxeKillsInARow = nameof(Ach_AxeKillsInARow), Ach_XRay = nameof(Ach_XRay),
        Ach_RocketSelfKill = nameof(Ach_RocketSelfKill), Ach_Train = nameof(Ach_Train), Ach_NGPlus = nameof(Ach_NGPlus);

    /// <summary>
    /// The same strings serve IncreaseStat here and GetStat and SetStat at the storefront. An id
    /// passed to IncreaseStat needs a row in STATS, or the lookup throws KeyNotFoundException. That
    /// happens only with a storefront, because SteamVersion is tested first, so a run without one
    /// doesn't reveal a missing row.
    /// </summary>
    public const string
        Stat_Kills = nameof(Stat_Kills), Stat_Deaths = nameof(Stat_Deaths), Stat_RoundsFired = nameof(Stat_RoundsFired),
        Stat_UpgradesCost = nameof(Stat_UpgradesCost), Stat_ItemsFound = nameof(Stat_ItemsFound), Stat_ZombiesKills = nameof(Stat_ZombiesKills),
        Stat_SpidersKills = nameof(Stat_SpidersKills), Stat_MiniSpidersKills = nameof(Stat_MiniSpidersKills),
        Stat_AxeKillings = nameof(Stat_AxeKillings), Stat_MacheteKillings = nameof(Stat_MacheteKillings),
        Stat_SecretRooms = nameof(Stat_SecretRooms), Stat_PortableRadios = nameof(Stat_PortableRadios), Stat_Crates = nameof(Stat_Crates),
        Stat_DataDisks = nameof(Stat_DataDisks), Stat_ShootingDrossenKills = nameof(Stat_ShootingDrossenKills),
        Stat_EyesKills = nameof(Stat_EyesKills), Stat_Invertebrates = nameof(Stat_Invertebrates), Stat_Scissors = nameof(Stat_Scissors),
        Stat_EnergyCells = nameof(Stat_EnergyCells), Stat_ElectricDamage = nameof(Stat_ElectricDamage), Stat_FireDamage = nameof(Stat_FireDamage),
        Stat_NailsDamage = nameof(Stat_NailsDamage), Stat_PrecisionKills = nameof(Stat_PrecisionKills), Stat_Cash = nameof(Stat_Cash),
        Stat_UsedDevices = nameof(Stat_UsedDevices), Stat_UsedGadgets = nameof(Stat_UsedGadgets), Stat_FoundMelee = nameof(Stat_FoundMelee),
        Stat_FoundShooting = nameof(Stat_FoundShooting), Stat_PlantObjectKill = nameof(Stat_PlantObjectKill);

    /// <summary>
    /// Only ids in this list get a SteamAchievementVO. A constant left out still compiles, but
    /// UnlockAchievement throws KeyNotFoundException for it when there is a storefront. An id
    /// listed twice makes ToDictionary throw in OnCreate, with or without a storefront, since the
    /// dictionaries are built before that check.
    /// </summary>
    private static readonly string[] ACHIEVEMENTS =
    [
        Ach_Deaths1, Ach_LevelComplete0, Ach_CompleteNightmare, Ach_CompleteHard, Ach_CompleteMedium, Ach_CompleteEasy, Ach_HandKill, Ach_UseGadget,
        Ach_UseAbility, Ach_HandKillInTime, Ach_MeleeOnlyLevel, Ach_NoDamageLevelNightmare, Ach_ZuzeKillWithMonoliths, Ach_AllDrones,
        Ach_ConstructionSite, Ach_Caves, Ach_NorthWingBuildingB, Ach_EndingDestruction, Ach_EndingReboot, Ach_BothPlatforms, Ach_Forged, Ach_Zuze,
        Ach_Eye, Ach_Heart, Ach_Brain, Ach_BargeNoDeath, Ach_InventoryMax, Ach_Ring, Ach_NoSpecialMask, Ach_SeriousStuff, Ach_Thrifty,
        Ach_HealthArmor, Ach_Radioactive, Ach_OtherSide, Ach_Accuracy, Ach_ZuzeNoDamage, Ach_Carpenter, Ach_QualityNotQuantity, Ach_AxeKillsInARow,
        Ach_XRay, Ach_RocketSelfKill, Ach_Train, Ach_NGPlus,
    ];

    /// <summary>All statistics, with the largest value that can be added to each at once.</summary>
    private static readonly (string Id, int MaxValue)[] STATS =
    [
        (Stat_Kills, 2000), (Stat_RoundsFired, 5000), (Stat_Deaths, 10), (Stat_UpgradesCost, 10000), (Stat_ItemsFound, 120), (Stat_SpidersKills, 30),
        (Stat_ZombiesKills, 1000), (Stat_MiniSpidersKills, 900), (Stat_AxeKillings, 500), (Stat_MacheteKillings, 400), (Stat_SecretRooms, 20),
        (Stat_PortableRadios, 3), (Stat_Crates, 500), (Stat_DataDisks, 4), (Stat_ShootingDrossenKills, 100), (Stat_EyesKills, 200),
        (Stat_Invertebrates, 15), (Stat_Scissors, 5), (Stat_EnergyCells, 500), (Stat_ElectricDamage, 15000), (Stat_FireDamage, 15000),
        (Stat_NailsDamage, 30000), (Stat_PrecisionKills, 100), (Stat_Cash, 50000), (Stat_UsedDevices, 10), (Stat_UsedGadgets, 10),
        (Stat_FoundMelee, 10), (Stat_FoundShooting, 20), (Stat_PlantObjectKill, 10),
    ];
}
