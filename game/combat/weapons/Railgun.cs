/*
 * Puts a delay of one second between the call to Shoot and the inherited shot, which ends in Fire.
 * Releasing the trigger earlier cancels the charge, so it has to be held throughout. The flag
 * _chargingShot tells OnFrame to keep the glow at the muzzle and ReleaseTrigger whether there is a
 * charge to break off.
 */
namespace Drossen;

/// <summary>Charges before each shot. Its slug stops at nothing.</summary>
public sealed class Railgun : AbstractWeapon
{
    private const float CHARGE_SHOT_DURATION = 1;
    private const int AMMO_PER_SHOT = 15;

    private Routine? _delayedShoot;
    private bool _chargingShot;
    private SceneObject? _glow;

    /// <summary>
    /// With 14 rounds left the gun already counts as spent.
    /// </summary>
    internal override int RoundsPerShot => AMMO_PER_SHOT;

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
        _glow ??= Templates.Create("Objects/WeaponsExtra/RailgunCharge", Object);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_chargingShot && _glow != null)
            _glow.Transform.Position = _owner.ShootStartPoint.Position;
    }

    protected override void Shoot()
    {
        // A new call restarts the charge instead of adding a second shot.
        Stop(_delayedShoot);
        _delayedShoot = Run(DelayedShoot());
    }

    private IEnumerator<Wait> DelayedShoot()
    {
        _chargingShot = true;
        _glow?.Get<ParticleSystem>()!.Play();
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/laser-charging");
        yield return Wait.Seconds(CHARGE_SHOT_DURATION);
        // Cleared before the shot, so a release afterwards doesn't play the sound of a broken-off
        // charge.
        _chargingShot = false;
        base.Shoot();
    }

    protected override void Fire()
    {
        Take<RailgunBullet>("RailgunBullet")?.Init(_owner, DamageDealt, _maxShootingRandomness, BulletForce);
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/railgun-shot", 1.15f);
    }

    public override void ReleaseTrigger()
    {
        base.ReleaseTrigger();
        Stop(_delayedShoot);
        if (!_chargingShot)
            return;
        _chargingShot = false;
        _glow?.Get<ParticleSystem>()!.Clear();
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/railgun-end");
    }

    protected override void OnDestroy() => _glow?.Destroy();
}
