namespace Drossen;

/// <summary>A ranged weapon as its owner sees it.</summary>
public interface IWeapon
{
    GameEvent OnShoot { get; }
    GameEvent OnReloadStart { get; }
    GameEvent OnReloadEnd { get; }
    GameEvent OnReloadInterrupted { get; }
    /// <summary>Shots per second.</summary>
    float RateOfFire { get; }
    /// <summary>What the owner carries for it, the clip included; -1 is unlimited.</summary>
    int Ammo { get; }
    int DamageDealt { get; }
    float BulletForce { get; }
    /// <summary>Its class name, and the key of its record.</summary>
    string Id { get; }
    bool TriggerPulled { get; }
    /// <summary>A bolt-action rifle in its aimed, slowed-time state.</summary>
    bool Aiming { get; }
    bool BoltActionInProgress { get; }
    /// <summary>The owner hides its aiming line while the trigger is held.</summary>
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
    /// <summary>Reads the owner's rounds from the inventory again.</summary>
    void CheckForAmmoUpdate();
    void Reload();
    void InterruptReload();
    /// <summary>Seconds that the reload about to start will take.</summary>
    float GetReloadTime();
}
