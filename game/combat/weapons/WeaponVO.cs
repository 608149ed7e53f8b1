namespace Drossen;

/// A weapon, ranged or melee. Its id is also the name of its class and of its carried model.
public sealed class WeaponVO : CarriedRecord
{
    public string weaponType = "";                      // "shooting" or "melee"
    public string ammoType = "";
    public int averageInitialAmmo;
    public int damageDealt;
    public int bulletForce;
    public float rateOfFire;                            // shots a second; for bolt actions the seconds that the bolt takes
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

    /// As fast as it goes.
    public float shotsPerMinute => Registry<IWeapon>.Is<AbstractAimingWeapon>(id) ? MathF.Round(60 / AbstractAimingWeapon.SecondsPerShot(rateOfFire)) : rateOfFire * 60;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.weapons;
}
