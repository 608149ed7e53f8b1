/*
 * Connects the stream weapon's trigger and ammunition to a LaserRifleRay, which does the aiming,
 * drawing and burning. Init creates the ray once and sets it up anew on each call; StartStream and
 * StopStream then switch it on and off. Ammunition and damage run on separate clocks:
 * consumeAmmoInterval for the one, the record's rate of fire for the other.
 */
namespace Drossen;

/// <summary>Charges for a moment, then burns all that its beam touches.</summary>
public abstract class LaserRifle(float chargingDuration, float consumeAmmoInterval, string loop, LaserLook look)
    : StreamWeapon(chargingDuration, consumeAmmoInterval, loop, "Weapons/laser-end")
{
    internal bool _ignoreOtherEnemies;
    internal int _enemiesFactor = 1;
    private LaserRifleRay? _ray;

    protected virtual bool ContributesToAccuracy => true;
    protected virtual string RayTemplate => "LaserRifleRay";

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
        _ray ??= Templates.Create<LaserRifleRay>("Objects/WeaponsExtra/" + RayTemplate, Object)!;
        (_ray.IgnoreOtherEnemies, _ray._enemiesFactor) = (_ignoreOtherEnemies, _enemiesFactor);
        // The rate becomes seconds between ticks: a rateOfFire of 10 burns every 0.1 seconds.
        _ray.Init(owner, DamageDealt, 1 / _data.rateOfFire, StartDelay, ContributesToAccuracy, look);
    }

    protected override void StartStream()
    {
        if (!_mute)
            SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/laser-charging", Volume);
        _ray!.StartExecution();
    }

    protected override void StopStream() => _ray!.StopExecution();

    protected override void Consume()
    {
        base.Consume();
        CountEnergyCell();
    }

    protected override void OnDestroy() => _ray?.Object.Destroy();
}
