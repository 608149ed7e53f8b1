/*
 * Creates the state for a new run or for the next volunteer of the same run. DeleteSavedGameData
 * builds a fresh save and hands it to BeginRun; SaveGameAfterGameOver keeps the save and first
 * records the body. Both paths go through EnlistVolunteer, which draws identity, stats and
 * equipment, and end with SaveGame. The helpers work on GameData.SaveGameData, so the run has to
 * be set there before they are called.
 */
namespace Drossen;

/// <summary>Starts runs and equips new volunteers. Keep the order of the random draws: seeded runs depend on it.</summary>
public static partial class SaveManager
{
    public const float NG_PLUS_INITIAL_EQUIPMENT_GADGET_PROBABILITY = 0.75f, NG_PLUS_INITIAL_BETTER_WEAPON_PROBABILITY = 0.75f;
    private const string FALLBACK_SHOOTING_WEAPON = "PumpActionShotgunCal12", FALLBACK_MELEE_WEAPON = "Crowbar";

    public static DateTime GetStartDate() => new(1976, 7, 19, 15, 45, 21);

    /// <summary>Starts a new run. Permanent progress and the chosen modifiers stay.</summary>
    public static void DeleteSavedGameData()
    {
        var ended = GameData.SaveGameData;
        // ngPlus and ironMan are not copied and stay false, so the first volunteer is equipped by
        // the ordinary rules.
        BeginRun(new()
        {
            kills = ended.kills,
            roundsFired = ended.roundsFired,
            deaths = ended.deaths,
            ngPlusAvailable = ended.ngPlusAvailable,
            ngCounter = ended.ngCounter,
            ironManAvailable = ended.ironManAvailable,
            ironManCompleted = ended.ironManCompleted,
            gameplayModifiers = [.. ended.gameplayModifiers],
        });
        GameData.SaveGameData.ngPlusVolunteersLeft = GameData.GetNGPlusVolunteersLeft();
        SaveGame();
    }

    private static void BeginRun(SaveGameDataVO run)
    {
        // Has to come first, because EnlistVolunteer takes the run from GameData.
        GameData.SaveGameData = run;
        EnlistVolunteer(modelKnown: true);
        GameData.Date = GetStartDate();
        GameData.StartRun(run);
    }

    /// <summary>Called after a death: leaves the body in the level and creates the next volunteer.</summary>
    public static void SaveGameAfterGameOver()
    {
        var run = GameData.SaveGameData;
        // The body is filled before EnlistVolunteer overwrites the inventory, cash and upgrades it
        // is made from.
        run.previousDeadPlayerData = new()
        {
            employeeData = run.employeeData,
            stuff = GameData.HasModifier("FullEquipmentRecovery") ? GenerateFullPreviousDeadBodyStuff() : GeneratePartialPreviousDeadBodyStuff(),
            levelPartName = GameData.CurrentLevelPartName ?? "",
        };
        run.casualties.Add(run.employeeData);
        EnlistVolunteer(modelKnown: false);
        GameData.Date = GameData.Date.AddHours(Rng.Range(24, 72)).AddSeconds(Rng.Range(1, 999));
        SaveGame();
    }

    /// <summary>
    /// Order matters here: identity comes before the bonuses, which depend on age and height, and
    /// the bonuses before health, which depends on maxHealthMult. A factor of 1 gives 100 health.
    /// </summary>
    internal static void EnlistVolunteer(bool modelKnown)
    {
        var run = GameData.SaveGameData;
        run.employeeData = EmployeeDataGenerator.GetNewEmployeeData();
        run.playerStats = new();
        if (GameData.HasModifier("RandomStartingStats"))
            UpdatePlayerStatsWithDynamicStartingValues();
        run.health = Misc.Ceiling(run.playerStats.maxHealthMult * 100);
        run.armor = run.cash = 0;
        run.upgradedStats = [];
        run.playerModelIndex = modelKnown ? Rng.Range(0, GameData.TOT_PLAYER_MESH_VARIANTS) : -1;
        run.inventoryItems = GenerateRandomEquipment();
        run.equippedShootingWeapon = run.inventoryItems.Find(item => item.itemType == InventoryLootItemVO.ItemType.SHOOTING_WEAPON);
        run.equippedMeleeWeapon = run.inventoryItems.Find(item => item.itemType == InventoryLootItemVO.ItemType.MELEE_WEAPON);
        // A gadget drawn as starting equipment lies in the inventory but isn't in hand.
        run.equippedGadget = null;
    }

    internal static List<InventoryLootItemVO> GenerateRandomEquipment()
    {
        string shooting = PickWeapon("shooting", FALLBACK_SHOOTING_WEAPON);
        List<InventoryLootItemVO> items = [new(InventoryLootItemVO.ItemType.SHOOTING_WEAPON, shooting, 0), GenerateRandomAmmoQuantity(shooting)];
        items.Add(new(InventoryLootItemVO.ItemType.MELEE_WEAPON, PickWeapon("melee", FALLBACK_MELEE_WEAPON), 0));
        // Outside hard mode the && stops before Rng.Value, so no random number is used up.
        if (HardMode && Rng.Value <= NG_PLUS_INITIAL_EQUIPMENT_GADGET_PROBABILITY)
        {
            var gadget = Rng.Pick(GameData.GadgetsData.gadgets.FindAll(x => x.eligibleForInitialEquipmentNGPlusIronMan));
            Log.Info($"RANDOM GADGET: {gadget.id}");
            items.Add(new(InventoryLootItemVO.ItemType.GADGET, gadget.id, gadget.ngPlusIronManStartingAmount));
        }
        return items;
    }

    private static bool HardMode => GameData.SaveGameData.ngPlus || GameData.SaveGameData.ironMan;

    private static string PickWeapon(string weaponType, string fallback)
    {
        var eligible = GameData.WeaponsData.weapons.FindAll(weapon => IsEligible(weapon, weaponType));
        // The fallback serves when no weapon passed its draw, and takes no further random pick.
        return eligible.Count == 0 ? fallback : Rng.Pick(eligible).id;
    }

    /// <summary>Draws for every weapon, of whatever type.</summary>
    private static bool IsEligible(WeaponVO weapon, string weaponType)
    {
        int level = GameData.SaveGameData.level;
        // Drawn for each weapon before its type is looked at. Moving this behind the type check
        // would shift the random numbers that follow.
        float draw = Rng.Value;
        // If this second draw is 0.75 or more, the ordinary rule below applies, with the first
        // draw.
        if (HardMode && Rng.Value < NG_PLUS_INITIAL_BETTER_WEAPON_PROBABILITY)
            return weapon.weaponType == weaponType && weapon.eligibleForInitialEquipmentNGPlusIronMan;
        // Rarity is a threshold: at 0.7 only draws above it pass, about three in ten. A level
        // beyond the end of the list counts as rarity 0.
        return weapon.weaponType == weaponType
            && weapon.eligibleForInitialEquipmentMinLevel != -1
            && level >= weapon.eligibleForInitialEquipmentMinLevel
            && draw > weapon.eligibleForInitialEquipmentRarity.ElementAtOrDefault(level);
    }

    internal static InventoryLootItemVO GenerateRandomAmmoQuantity(string weaponId)
    {
        // The id must exist: the ! only silences the compiler, and a null weapon would throw
        // below.
        var weapon = GameData.GetWeaponData(weaponId)!;
        float increment = GameData.LevelData?.startingAmmoPercIncr ?? 0;
        // With averageInitialAmmo 40 and no increment the bounds are 30 and 40; an increment of
        // 0.25 makes them 40 and 50.
        int low = (int)MathF.Floor((0.75f + increment) * weapon.averageInitialAmmo), high = (int)MathF.Floor((1 + increment) * weapon.averageInitialAmmo);
        return new(InventoryLootItemVO.ItemType.AMMO, weapon.ammoType, Rng.Range(low, high));
    }

    /// <summary>Bonuses by age and height: the young are healthy and quick, the old tough; the tall hit harder, the small have more stamina.</summary>
    internal static void UpdatePlayerStatsWithDynamicStartingValues()
    {
        const float PI = MathF.PI;
        var stats = GameData.SaveGameData.playerStats;
        // The last argument is the stretch of the curve, in radians, from lowest to highest age.
        // Health begins at the sine of PI / 2, the full bonus, and ends at that of 5 PI / 4, a
        // penalty of about 0.7 of it.
        stats.maxHealthMult += ByAge(PI / 2, PlayerStats.MAX_START_HEALTH_BONUS_PERC, 3 * PI / 4);
        stats.maxArmorMult += ByAge(-PI / 2, PlayerStats.MAX_START_ARMOR_BONUS_PERC, PI);
        stats.meleeDamageMult += ByAge(PI / 4, PlayerStats.MAX_START_MELEE_DAMAGE_BONUS_PERC * 0.4f, PI);
        // Height has 60 percent of the melee bonus and age 40, so together they stay within the
        // maximum.
        stats.meleeDamageMult += ByHeight(-PI / 2, PlayerStats.MAX_START_MELEE_DAMAGE_BONUS_PERC * 0.6f, PI);
        stats.staminaMult += ByAge(PI / 2, PlayerStats.MAX_START_STAMINA_BONUS_PERC * 0.5f, PI);
        stats.staminaMult += ByHeight(PI / 2, PlayerStats.MAX_START_STAMINA_BONUS_PERC * 0.5f, PI);
        // Practically nothing at both ends of the age range, the most in the middle.
        stats.criticalDamageIncr += ByAge(0, PlayerStats.MAX_START_CRITICAL_DAMAGE_BONUS_PERC, PI);
        stats.criticalChanceFramesIncr = Rng.Range(-2, 8);

        static float ByAge(float start, float maxBonusPerc, float range) =>
            GetValueOnSinCurve(GameData.SaveGameData.employeeData.age, EmployeeDataGenerator.MIN_AGE, EmployeeDataGenerator.MAX_AGE, start, maxBonusPerc, range);

        // Both sexes share one scale of height.
        static float ByHeight(float start, float maxBonusPerc, float range) =>
            GetValueOnSinCurve(GameData.SaveGameData.employeeData.height, EmployeeDataGenerator.MIN_FEMALE_HEIGHT, EmployeeDataGenerator.MAX_MALE_HEIGHT, start, maxBonusPerc, range);
    }

    /// <summary>
    /// Scales the value to 0 to 1, maps it onto the curve and multiplies by the bonus as a
    /// fraction. With a bonus of 20, start -PI / 2 and range PI, the minimum gives -0.2, the middle
    /// 0 and the maximum 0.2. Nothing is clamped.
    /// </summary>
    private static float GetValueOnSinCurve(float attributeValue, float minValue, float maxValue, float startingPointOnSinCurve, float maxBonusPerc, float range) =>
        maxBonusPerc / 100 * MathF.Sin((attributeValue - minValue) / (maxValue - minValue) * range + startingPointOnSinCurve);

    /// <summary>Remembers an upgrade so that it can be left on the body. It doesn't apply it.</summary>
    public static void StoreUpgradedStat(string id, string upgradeType, float value) =>
        GameData.SaveGameData.upgradedStats.Add(new(InventoryLootItemVO.ItemType.LOOTABLE_UPGRADED_STAT, id, upgradeType, value));
}
