namespace Drossen;

/// Charges for a moment, then burns all that its beam touches.
public abstract class LaserRifle(float chargingDuration, float consumeAmmoFrequence, string loop, LaserLook look)
    : StreamWeapon(chargingDuration, consumeAmmoFrequence, loop, "Weapons/laser-end")
{
    private LaserRifleRay? _ray;

    protected override bool IsStreaming => _ray is { executing: true };

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
        _ray ??= Templates.Create<LaserRifleRay>("Objects/WeaponsExtra/LaserRifleRay", Object)!;
        _ray.Init(owner, damageDealt, 1 / _data.rateOfFire, StartDelay, look);
    }

    protected override void StartStream()
    {
        SfxManager.Instance.PlayOneShot(_owner.audioSource, "Weapons/laser-charging");
        _ray!.StartExecution();
    }

    protected override void StopStream() => _ray!.StopExecution();

    protected override void OnConsumed()
    {
        if (!_infiniteAmmo)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_EnergyCells, 1);
    }

    protected override void OnDestroy() => _ray?.Object.Destroy();
}
