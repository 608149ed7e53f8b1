/*
 * Holds a volunteer's stats. The multipliers start at 1, which changes nothing, the increments and
 * penalties at 0. EnlistVolunteer puts a new object in place, so bonuses don't carry over to the
 * next volunteer.
 */
namespace Drossen;

public sealed class PlayerStatsVO
{
    public float criticalDamageIncr;
    public int criticalChanceFramesIncr;
    public float shootingDamageMult = 1;
    public float meleeDamageMult = 1;
    public float rateOfFireMult = 1;
    public float maxHealthMult = 1;
    public float maxArmorMult = 1;
    public float staminaMult = 1;
    public int extraInventorySlots;
    public float accuracyBonusMalus;
    public float accuracy = 1;
    public float optimalDamage = 1;
    public float effectiveDamage = 1;
    public float damageTaken;
    public float damageTakenMalus;
    public float equipmentFoundBonus;
}
