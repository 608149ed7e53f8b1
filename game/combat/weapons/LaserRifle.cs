namespace Drossen;

/// Fires a beam as long as its trigger is held and its cells last.
public abstract class LaserRifle(float chargingDuration, float consumeAmmoFrequence, string loop) : AbstractWeapon
{
    private const float VIBRATION_DURATION = 0.2f, SHAKE_DURATION = 0.15f;

    private LaserRifleRay? _ray;
    private Routine? _soundCo, _consumeAmmoCo;

    /// Of the beam, the glow along it and the flash at the muzzle.
    private protected abstract LaserLook Look { get; }

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        hideShootingLine = true;
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
        _ray ??= Templates.Create<LaserRifleRay>("Objects/WeaponsExtra/LaserRifleRay", Object)!;
        _ray.Init(owner, damageDealt, 1 / _data.rateOfFire, chargingDuration, Look);
    }

    public override void PullTrigger()
    {
        base.PullTrigger();
        if (!HasRound)
            return;
        SfxManager.Instance.PlayOneShot(_owner.audioSource, "Weapons/laser-charging");
        _soundCo = Run(Hum());
        _ray!.StartExecution();
        if (IsPlayers)
            _consumeAmmoCo = Run(ConsumeAmmo());
    }

    /// The beam does it all.
    protected override void Shoot() { }

    public override void ReleaseTrigger()
    {
        base.ReleaseTrigger();
        if (_ray is not { executing: true })
            return;
        _owner.audioSource.Loop = false;
        SfxManager.Instance.Stop(_owner.audioSource);
        SfxManager.Instance.PlayOneShot(_owner.audioSource, "Weapons/laser-end");
        Stop(_soundCo);
        Stop(_consumeAmmoCo);
        _ray.StopExecution();
    }

    private IEnumerator<Wait> Hum()
    {
        yield return Wait.Seconds(chargingDuration);
        SfxManager.Instance.Play(_owner.audioSource, loop, loop: true);
    }

    private IEnumerator<Wait> ConsumeAmmo()
    {
        yield return Wait.Seconds(chargingDuration);
        while (true)
        {
            Controls.Vibrate(0, _data.vibrationForce, VIBRATION_DURATION);
            EventManager.OnShakeRequest.Dispatch(_data.vibrationForce * 2, SHAKE_DURATION);
            if (!_infiniteAmmo)
                SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_EnergyCells, 1);
            Spend();
            if (!HasRound)
                ReleaseTrigger();
            yield return Wait.Seconds(consumeAmmoFrequence);
        }
    }

    protected override void OnDestroy()
    {
        if (IsAlive(_ray))
            _ray!.Object.Destroy();
    }
}
