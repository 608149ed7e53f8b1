namespace Drossen;

/// A ranged weapon as its owner sees it.
public interface IWeapon
{
    GameEvent OnShoot { get; }
    GameEvent OnReloadStart { get; }
    GameEvent OnReloadEnd { get; }
    GameEvent OnReloadInterrupted { get; }
    /// Shots per second.
    float rateOfFire { get; }
    /// What the owner carries for it, the clip included; -1 is unlimited.
    int ammo { get; }
    int damageDealt { get; }
    float bulletForce { get; }
    /// Its class name, and the key of its record.
    string id { get; }
    bool triggerPulled { get; }
    /// A bolt-action rifle in its aimed, slowed-time state.
    bool aiming { get; }
    bool boltActionInProgress { get; }
    /// The owner hides its aiming line while the trigger is held.
    bool hideShootingLine { get; }
    int clipSize { get; }
    float reloadTime { get; }
    int ammoInClip { get; }
    bool reloading { get; }
    bool singleRoundReload { get; }
    float jammingProbability { get; }
    float swapTime { get; }

    void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon);
    void PullTrigger();
    void ReleaseTrigger();
    void Aim();
    void TargetConfirm();
    /// Reads the owner's rounds from the inventory again.
    void CheckForAmmoUpdate();
    void Reload();
    void InterruptReload();
    /// Seconds that the reload about to start will take.
    float GetReloadTime();
}
