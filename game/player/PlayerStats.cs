/*
 * Serves the player's multipliers from the save data through static properties, while one
 * component instance keeps the changing values up to date. `OnFrame` moves the critical-hit cycle,
 * a coroutine rates the accuracy once a second, and event handlers rate damage taken and crates
 * found. These ratings and the upgrades both go through `UpdateStat`, which writes the save data
 * and then tells the listeners. `TotBonus` and `TotMalus` are worked out from the stored ratings
 * at each read. The critical state and the crate counts are static and not saved.
 */
namespace Drossen;

/// <summary>The volunteer's stats in this run, and what follows from them: critical hits and the share of points.</summary>
public sealed class PlayerStats : Component
{
    public enum Stat
    {
        MAX_HEALTH, MAX_ARMOR, SHOOTING_DAMAGE, MELEE_DAMAGE, CRITICAL_DAMAGE, CRITICAL_CHANCE, RATE_OF_FIRE,
        STAMINA, INVENTORY_SLOT, DEVICES_COOLDOWN_FACTOR, ACCURACY_BONUS_MALUS, DAMAGE_TAKEN_MALUS, EQUIPMENT_FOUND_BONUS,
    }

    /// <summary>
    /// `CRITICAL_CYCLE` is the length of the critical cycle in frames; `ACH_INVENTORY_SLOTS` counts
    /// extra slots, not the whole inventory.
    /// </summary>
    public const int CRITICAL_FRAMES_THRESHOLD = 3, CRITICAL_CYCLE = 100, ACH_INVENTORY_SLOTS = 2;
    /// <summary>The largest bonuses that a new volunteer gets for age and height.</summary>
    public const float
        MAX_START_HEALTH_BONUS_PERC = 25, MAX_START_ARMOR_BONUS_PERC = 25, MAX_START_STAMINA_BONUS_PERC = 25,
        MAX_START_MELEE_DAMAGE_BONUS_PERC = 25, MAX_START_CRITICAL_DAMAGE_BONUS_PERC = 10;
    public const float
        BASE_RUNTIME_CRITICAL_DAMAGE_MULT = 1.3f, MAX_CONSIDERED_DAMAGE_TAKEN = 200, MAX_DAMAGE_TAKEN_MALUS = 0.1f,
        MAX_EQUIPMENT_FOUND_BONUS = 0.1f, MAX_ACCURACY_BONUS_MALUS = 0.1f, UPDATE_ACCURACY_INTERVAL = 1;
    /// <summary>
    /// Turns real seconds into frames of the cycle, so the share of critical time doesn't depend on
    /// the real frame rate. A cycle of 100 lasts about 1.67 seconds.
    /// </summary>
    private const float CRITICAL_FRAMES_A_SECOND = 60;

    private static PlayerStats? _instance;
    /// <summary>
    /// The place in the critical cycle, from 0 up to but not including 100. It keeps fractions,
    /// since a real frame is rarely exactly one sixtieth of a second.
    /// </summary>
    private float _criticalFrame;

    public static PlayerStats Instance => Single.Of(ref _instance, "Objects/Utils/PlayerStats");

    /// <summary>
    /// Looked up at each use and not cached, so the properties follow whichever save is loaded.
    /// </summary>
    private static PlayerStatsVO Stats => GameData.SaveGameData.playerStats;

    public static float CriticalDamageIncr => Stats.criticalDamageIncr;
    public static int CriticalChanceFramesIncr => Stats.criticalChanceFramesIncr;
    public static float ShootingDamageMult => Stats.shootingDamageMult;
    public static float MeleeDamageMult => Stats.meleeDamageMult;
    public static float RateOfFireMult => Stats.rateOfFireMult;
    public static float MaxHealthMult => Stats.maxHealthMult;
    public static float MaxArmorMult => Stats.maxArmorMult;
    public static float StaminaMult => Stats.staminaMult;
    public static int ExtraInventorySlots => Stats.extraInventorySlots;
    public static float AccuracyBonusMalus => Stats.accuracyBonusMalus;
    public static float DamageTakenMalus => Stats.damageTakenMalus;
    public static float EquipmentFoundBonus => Stats.equipmentFoundBonus;
    public static float Accuracy { get => Stats.accuracy; set => Stats.accuracy = value; }
    /// <summary>The damage that the player's shots could have dealt, and the damage that they did. Their ratio is the accuracy.</summary>
    public static float OptimalDamage { get => Stats.optimalDamage; set => Stats.optimalDamage = value; }
    /// <summary>
    /// This class only reads it, to rate the accuracy; whoever adds to it must do so in the same
    /// unit as `OptimalDamage`.
    /// </summary>
    public static float EffectiveDamage { get => Stats.effectiveDamage; set => Stats.effectiveDamage = value; }
    public static float DamageTaken { get => Stats.damageTaken; set => Stats.damageTaken = value; }

    public static int TotCrates { get; private set; }
    public static int CratesFound { get; private set; }
    /// <summary>Whether hits in this frame are critical.</summary>
    public static bool Critical { get; private set; }
    /// <summary>
    /// Stays 1 outside critical frames, so damage can be multiplied by it without asking `Critical`
    /// first.
    /// </summary>
    public static float RuntimeCriticalDamageMult { get; private set; } = 1;

    /// <summary>
    /// The accuracy rating has a sign: its positive part counts here, its negative part in
    /// `TotMalus`, so it is never in both. With a score multiplier of 1.2, 0.05 for equipment and
    /// 0.03 for accuracy, the bonus is 0.28; in a daily challenge the equipment is left out and it
    /// is 0.23.
    /// </summary>
    public static float TotBonus => GameData.ScoreMultiplier - 1 + (GameData.PlayingDailyChallenge ? 0 : EquipmentFoundBonus) + Math.Max(0, AccuracyBonusMalus);
    public static float TotMalus => Math.Max(0, -AccuracyBonusMalus) + DamageTakenMalus;

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnPlayerDamaged.Add(OnPlayerDamaged);
        EventManager.OnEquipmentFound.Add(OnEquipmentFound);
        EventManager.OnLeavingGame.Add(Object.Destroy);
        Run(UpdateAccuracy());
    }

    /// <summary>Hits are critical in the first few frames of every hundred, counted at 60 a second.</summary>
    protected override void OnFrame()
    {
        _criticalFrame = (_criticalFrame + Time.RealDelta * CRITICAL_FRAMES_A_SECOND) % CRITICAL_CYCLE;
        // With an increase of 0 the limit is 2, so 2% of the cycle is critical; each further frame
        // adds one percent.
        Critical = _criticalFrame < CRITICAL_FRAMES_THRESHOLD - 1 + CriticalChanceFramesIncr;
        RuntimeCriticalDamageMult = Critical ? BASE_RUNTIME_CRITICAL_DAMAGE_MULT + CriticalDamageIncr : 1;
    }

    /// <summary>
    /// Upgrades are added to what is there, but the last three stats are ratings worked out afresh
    /// each time, so they replace the old value. Listeners hear of it after the change and get the
    /// value as passed: the increase for an upgrade, the new rating for the others.
    /// </summary>
    public static void UpdateStat(Stat stat, float value)
    {
        switch (stat)
        {
            case Stat.MAX_HEALTH: Stats.maxHealthMult += value; break;
            case Stat.MAX_ARMOR: Stats.maxArmorMult += value; break;
            case Stat.SHOOTING_DAMAGE: Stats.shootingDamageMult += value; break;
            case Stat.MELEE_DAMAGE: Stats.meleeDamageMult += value; break;
            case Stat.CRITICAL_DAMAGE: Stats.criticalDamageIncr += value; break;
            // The cast drops the fraction: 1.9 adds one frame, 0.9 none.
            case Stat.CRITICAL_CHANCE: Stats.criticalChanceFramesIncr += (int)value; break;
            case Stat.RATE_OF_FIRE: Stats.rateOfFireMult += value; break;
            case Stat.STAMINA: Stats.staminaMult += value; break;
            case Stat.INVENTORY_SLOT: AddInventorySlots((int)value); break;
            case Stat.ACCURACY_BONUS_MALUS: Stats.accuracyBonusMalus = value; break;
            case Stat.DAMAGE_TAKEN_MALUS: Stats.damageTakenMalus = value; break;
            case Stat.EQUIPMENT_FOUND_BONUS: Stats.equipmentFoundBonus = value; break;
        }
        EventManager.OnPlayerStatUpdate.Dispatch(stat, value);
    }

    private static void AddInventorySlots(int slots)
    {
        Stats.extraInventorySlots += slots;
        // Compared after adding, so with single slots from 0 the second one unlocks the
        // achievement.
        if (Stats.extraInventorySlots == ACH_INVENTORY_SLOTS)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_InventoryMax);
    }

    /// <summary>
    /// Half the shots' damage landed is neutral. Accuracy 1 gives 0.05, 0.8 gives 0.03 and 0 gives
    /// -0.05.
    /// </summary>
    public float GetAccuracyBonusMalus() => MAX_ACCURACY_BONUS_MALUS * (Accuracy - 0.5f);

    private IEnumerator<Wait> UpdateAccuracy()
    {
        while (true)
        {
            // Counted in real time, so slow motion doesn't delay the rating.
            yield return Wait.RealSeconds(UPDATE_ACCURACY_INTERVAL);
            // Capped at 1, because a hit may deal more than was counted as possible for the shot.
            Accuracy = Math.Min(EffectiveDamage / OptimalDamage, 1);
            UpdateStat(Stat.ACCURACY_BONUS_MALUS, GetAccuracyBonusMalus());
        }
    }

    /// <summary>Counts a beam for the accuracy: once for each interval in which it could have hurt somebody, whether it did or not.</summary>
    internal static void CountBeam(int damage, float interval, ref double ratedUntil)
    {
        // The caller keeps `ratedUntil` between calls, one for each beam. With an interval of
        // 0.25, a call at 10 counts and those before 10.25 don't, so a beam may call this in every
        // frame.
        if (Time.Now < ratedUntil)
            return;
        ratedUntil = Time.Now + interval;
        CountOptimalDamage(damage);
    }

    /// <summary>Counts a shot for the accuracy, with the damage that it can deal.</summary>
    public static void CountOptimalDamage(int damage)
    {
        // Kept twice: for the whole run, which the accuracy uses, and for the statistics of this
        // level.
        OptimalDamage += damage;
        GameData.LevelStats.OptimalDamage += damage;
    }

    private void OnPlayerDamaged(float damage)
    {
        // Beyond 200 more damage costs nothing further. 50 taken gives a malus of 0.025, 200 gives
        // the full 0.1.
        DamageTaken = Math.Min(DamageTaken + damage, MAX_CONSIDERED_DAMAGE_TAKEN);
        UpdateStat(Stat.DAMAGE_TAKEN_MALUS, MAX_DAMAGE_TAKEN_MALUS * DamageTaken / MAX_CONSIDERED_DAMAGE_TAKEN);
    }

    private void OnLevelStart() => Run(CountCrates());

    private static IEnumerator<Wait> CountCrates()
    {
        // By the end of the frame, crates that other code creates earlier in the frame exist too
        // and are counted.
        yield return Wait.EndOfFrame;
        TotCrates = Scenes.All<Crate>().Count;
        CratesFound = 0;
        // Clears the bonus of the level before, which would otherwise stay in the save until the
        // first find.
        UpdateStat(Stat.EQUIPMENT_FOUND_BONUS, 0);
    }

    private void OnEquipmentFound()
    {
        CratesFound++;
        // The share of crates found, times 0.1: one of four gives 0.025. A level without crates
        // gives 0 instead of a division by zero.
        UpdateStat(Stat.EQUIPMENT_FOUND_BONUS, TotCrates > 0 ? MAX_EQUIPMENT_FOUND_BONUS * CratesFound / TotCrates : 0);
    }
}
