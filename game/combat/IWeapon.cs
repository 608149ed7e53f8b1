namespace Drossen;

/// A ranged weapon as its owner sees it.
public interface IWeapon
{
    GameEvent OnShoot { get; }
    GameEvent OnReloadStart { get; }
    GameEvent OnReloadEnd { get; }
    GameEvent OnReloadInterrupted { get; }
    /// Shots per second.
    float RateOfFire { get; }
    /// What the owner carries for it, the clip included; -1 is unlimited.
    int Ammo { get; }
    int DamageDealt { get; }
    float BulletForce { get; }
    /// Its class name, and the key of its record.
    string Id { get; }
    bool TriggerPulled { get; }
    /// A bolt-action rifle in its aimed, slowed-time state.
    bool Aiming { get; }
    bool BoltActionInProgress { get; }
    /// The owner hides its aiming line while the trigger is held.
    bool HideShootingLine { get; }
    int ClipSize { get; }
    float ReloadTime { get; }
    int AmmoInClip { get; }
    bool Reloading { get; }
    bool SingleRoundReload { get; }
    float JammingProbability { get; }
    float SwapTime { get; }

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
