namespace Drossen;

public sealed partial class PlayerStats : Component
{
    public enum STATS
    {
        MAX_HEALTH, MAX_ARMOR, SHOOTING_DAMAGE, MELEE_DAMAGE, CRITICAL_DAMAGE, CRITICAL_CHANCE, RATE_OF_FIRE,
        STAMINA, INVENTORY_SLOT, DEVICES_COOLDOWN_FACTOR, ACCURACY_BONUS_MALUS, DAMAGE_TAKEN_MALUS, EQUIPMENT_FOUND_BONUS,
    }

    private static PlayerStats? _instance;

    public static PlayerStats Instance => Single.Of(ref _instance);
    /// Of this attempt, 0 to 1.
    public static float accuracy => GameData.sessionPlayerStats.accuracy;

    /// What age and height may add at the start.
    public const float MAX_START_HEALTH_BONUS_PERC = 25, MAX_START_ARMOR_BONUS_PERC = 25, MAX_START_STAMINA_BONUS_PERC = 25;
    public const float MAX_START_MELEE_DAMAGE_BONUS_PERC = 25, MAX_START_CRITICAL_DAMAGE_BONUS_PERC = 10;
}
