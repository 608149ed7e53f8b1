namespace Drossen;

/// The volunteer's stats in this run, and what follows from them: critical hits and the share of points.
public sealed class PlayerStats : Component
{
    public enum STATS
    {
        MAX_HEALTH, MAX_ARMOR, SHOOTING_DAMAGE, MELEE_DAMAGE, CRITICAL_DAMAGE, CRITICAL_CHANCE, RATE_OF_FIRE,
        STAMINA, INVENTORY_SLOT, DEVICES_COOLDOWN_FACTOR, ACCURACY_BONUS_MALUS, DAMAGE_TAKEN_MALUS, EQUIPMENT_FOUND_BONUS,
    }

    public const int CRITICAL_FRAMES_THRESHOLD = 3, CRITICAL_CYCLE = 100, ACH_INVENTORY_SLOTS = 2;
    /// The largest bonuses that a new volunteer gets for age and height.
    public const float
        MAX_START_HEALTH_BONUS_PERC = 25, MAX_START_ARMOR_BONUS_PERC = 25, MAX_START_STAMINA_BONUS_PERC = 25,
        MAX_START_MELEE_DAMAGE_BONUS_PERC = 25, MAX_START_CRITICAL_DAMAGE_BONUS_PERC = 10;
    public const float
        BASE_RUNTIME_CRITICAL_DAMAGE_MULT = 1.3f, MAX_CONSIDERED_DAMAGE_TAKEN = 200, MAX_DAMAGE_TAKEN_MALUS = 0.1f,
        MAX_EQUIPMENT_FOUND_BONUS = 0.1f, MAX_ACCURACY_BONUS_MALUS = 0.1f, UPDATE_ACCURACY_INTERVAL = 1;
    private const float CRITICAL_FRAMES_A_SECOND = 60;

    private static PlayerStats? _instance;
    private float _criticalFrame;

    public static PlayerStats Instance => Single.Of(ref _instance, "Objects/Utils/PlayerStats");

    private static PlayerStatsVO Stats => GameData.saveGameData.playerStats;

    public static float criticalDamageIncr => Stats.criticalDamageIncr;
    public static int criticalChanceFramesIncr => Stats.criticalChanceFramesIncr;
    public static float shootingDamageMult => Stats.shootingDamageMult;
    public static float meleeDamageMult => Stats.meleeDamageMult;
    public static float rateOfFireMult => Stats.rateOfFireMult;
    public static float maxHealthMult => Stats.maxHealthMult;
    public static float maxArmorMult => Stats.maxArmorMult;
    public static float staminaMult => Stats.staminaMult;
    public static int extraInventorySlots => Stats.extraInventorySlots;
    public static float accuracyBonusMalus => Stats.accuracyBonusMalus;
    public static float damageTakenMalus => Stats.damageTakenMalus;
    public static float equipmentFoundBonus => Stats.equipmentFoundBonus;
    public static float accuracy { get => Stats.accuracy; set => Stats.accuracy = value; }
    /// The damage that the player's shots could have dealt, and the damage that they did. Their ratio is the accuracy.
    public static float optimalDamage { get => Stats.optimalDamage; set => Stats.optimalDamage = value; }
    public static float effectiveDamage { get => Stats.effectiveDamage; set => Stats.effectiveDamage = value; }
    public static float damageTaken { get => Stats.damageTaken; set => Stats.damageTaken = value; }

    public static int totCrates { get; private set; }
    public static int cratesFound { get; private set; }
    /// Whether hits in this frame are critical.
    public static bool critical { get; private set; }
    public static float runtimeCriticalDamageMult { get; private set; } = 1;

    public static float totBonus => GameData.scoreMultiplier - 1 + (GameData.playingDailyChallenge ? 0 : equipmentFoundBonus) + Math.Max(0, accuracyBonusMalus);
    public static float totMalus => Math.Max(0, -accuracyBonusMalus) + damageTakenMalus;

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnPlayerDamaged.Add(OnPlayerDamaged);
        EventManager.OnEquipmentFound.Add(OnEquipmentFound);
        EventManager.OnLeavingGame.Add(Object.Destroy);
        Run(UpdateAccuracy());
    }

    /// Hits are critical in the first few frames of every hundred, counted at 60 a second.
    protected override void OnFrame()
    {
        _criticalFrame = (_criticalFrame + Time.RealDelta * CRITICAL_FRAMES_A_SECOND) % CRITICAL_CYCLE;
        critical = _criticalFrame < CRITICAL_FRAMES_THRESHOLD - 1 + criticalChanceFramesIncr;
        runtimeCriticalDamageMult = critical ? BASE_RUNTIME_CRITICAL_DAMAGE_MULT + criticalDamageIncr : 1;
    }

    public static void UpdateStat(STATS stat, float value)
    {
        switch (stat)
        {
            case STATS.MAX_HEALTH: Stats.maxHealthMult += value; break;
            case STATS.MAX_ARMOR: Stats.maxArmorMult += value; break;
            case STATS.SHOOTING_DAMAGE: Stats.shootingDamageMult += value; break;
            case STATS.MELEE_DAMAGE: Stats.meleeDamageMult += value; break;
            case STATS.CRITICAL_DAMAGE: Stats.criticalDamageIncr += value; break;
            case STATS.CRITICAL_CHANCE: Stats.criticalChanceFramesIncr += (int)value; break;
            case STATS.RATE_OF_FIRE: Stats.rateOfFireMult += value; break;
            case STATS.STAMINA: Stats.staminaMult += value; break;
            case STATS.INVENTORY_SLOT: AddInventorySlots((int)value); break;
            case STATS.ACCURACY_BONUS_MALUS: Stats.accuracyBonusMalus = value; break;
            case STATS.DAMAGE_TAKEN_MALUS: Stats.damageTakenMalus = value; break;
            case STATS.EQUIPMENT_FOUND_BONUS: Stats.equipmentFoundBonus = value; break;
        }
        EventManager.OnPlayerStatUpdate.Dispatch(stat, value);
    }

    private static void AddInventorySlots(int slots)
    {
        Stats.extraInventorySlots += slots;
        if (Stats.extraInventorySlots == ACH_INVENTORY_SLOTS)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_InventoryMax);
    }

    public float GetAccuracyBonusMalus() => MAX_ACCURACY_BONUS_MALUS * (accuracy - 0.5f);

    private IEnumerator<Wait> UpdateAccuracy()
    {
        while (true)
        {
            yield return Wait.RealSeconds(UPDATE_ACCURACY_INTERVAL);
            accuracy = Math.Min(effectiveDamage / optimalDamage, 1);
            UpdateStat(STATS.ACCURACY_BONUS_MALUS, GetAccuracyBonusMalus());
        }
    }

    /// Counts a beam for the accuracy: once for each interval in which it could have hurt somebody, whether it did or not.
    internal static void CountBeam(int damage, float interval, ref double ratedUntil)
    {
        if (Time.Now < ratedUntil)
            return;
        ratedUntil = Time.Now + interval;
        CountOptimalDamage(damage);
    }

    /// Counts a shot for the accuracy, with the damage that it can deal.
    public static void CountOptimalDamage(int damage)
    {
        optimalDamage += damage;
        GameData.levelStats.optimalDamage += damage;
    }

    private void OnPlayerDamaged(float damage)
    {
        damageTaken = Math.Min(damageTaken + damage, MAX_CONSIDERED_DAMAGE_TAKEN);
        UpdateStat(STATS.DAMAGE_TAKEN_MALUS, MAX_DAMAGE_TAKEN_MALUS * damageTaken / MAX_CONSIDERED_DAMAGE_TAKEN);
    }

    private void OnLevelStart() => Run(CountCrates());

    private static IEnumerator<Wait> CountCrates()
    {
        yield return Wait.EndOfFrame;
        totCrates = Scenes.All<Crate>().Count;
        cratesFound = 0;
        UpdateStat(STATS.EQUIPMENT_FOUND_BONUS, 0);
    }

    private void OnEquipmentFound()
    {
        cratesFound++;
        UpdateStat(STATS.EQUIPMENT_FOUND_BONUS, totCrates > 0 ? MAX_EQUIPMENT_FOUND_BONUS * cratesFound / totCrates : 0);
    }
}
