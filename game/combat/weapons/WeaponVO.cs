namespace Drossen;

/// <summary>A weapon, ranged or melee. Its id is also the name of its class and of its carried model.</summary>
public sealed class WeaponVO : CarriedRecord
{
    public string weaponType = "";                      // "shooting" or "melee"
    public string ammoType = "";
    public int averageInitialAmmo;
    public int damageDealt;
    public int bulletForce;
    public float rateOfFire;                            // shots a second; for bolt actions the seconds that the bolt takes
    public float blowsPerShot = 1;                      // bursts, barrels side by side, flames
    public float roundsPerSecond;                       // of beams and jets, which don't spend one for each blow
    public float maxShootingRandomness;                 // degrees to either side
    public float vibrationForce;
    public int eligibleForInitialEquipmentMinLevel;     // -1: never
    public List<float> eligibleForInitialEquipmentRarity = [];      // for each level; 1: never
    public bool eligibleForInitialEquipmentNGPlusIronMan;
    public int clipSize;
    public float reloadTime;
    public bool singleRoundReload;
    public string reloadSfx = "";
    public int hitForce;
    public float swingDuration;
    public float range;
    public float jammingProbability;
    public float swapTime;

    /// <summary>The rate of fire without reloads.</summary>
    public float ShotsPerMinute => Registry<IWeapon>.Is<AbstractAimingWeapon>(id) ? MathF.Round(60 / AbstractAimingWeapon.SecondsPerShot(rateOfFire)) : rateOfFire * 60;

    /// <summary>The average in a long fight, reloads included.</summary>
    public float DamagePerSecond
    {
        get
        {
            if (weaponType == "melee")
                return damageDealt * PlayerMelee.BlowsPerSecond(swingDuration);
            float blows = ShotsPerMinute / 60 * blowsPerShot, clip = clipSize / (roundsPerSecond > 0 ? roundsPerSecond : blows);
            return damageDealt * blows * clip / (clip + reloadTime);
        }
    }

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.weapons;
}
