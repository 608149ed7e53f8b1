namespace Drossen;

/// <summary>Needs no aim: its lightning finds enemies by itself.</summary>
public sealed class ShockRifle() : StreamWeapon(0, 0.1f, "Weapons/shockrifle-loop")
{
    private ShockRifleRay? _ray;

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
        if (_ray == null)
        {
            _ray = Templates.Create<ShockRifleRay>("Objects/WeaponsExtra/ShockRifleRay", Object)!;
            _ray.OnNoTargetConfirmed.Add(OnNoTargetConfirmed);
        }
        _ray.Init(owner, DamageDealt, 1 / _data.rateOfFire);
    }

    protected override void StartStream() => _ray!.StartSearchingEnemies();
    protected override void StopStream() => _ray!.StopSearchingEnemies();

    /// <summary>Vibrates steadily, without the shake of single shots.</summary>
    protected override void Consume()
    {
        Controls.Vibrate(0, _data.vibrationForce, VIBRATION_DURATION);
        Take(1);
        CountEnergyCell();
    }

    private void OnNoTargetConfirmed()
    {
        Silence();
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/shockrifle-no-target");
        EventManager.OnFloatingNotificationRequest.Dispatch(GameData.Locale.shockRifleNoTarget, _owner.Object, false);
    }

    /// <summary>Only stops the loop: the sound that tells that there is no target is played to its end.</summary>
    protected override void Silence()
    {
        if (_owner.AudioSource.Loop)
            base.Silence();
    }

    protected override void OnDestroy() => _ray?.Object.Destroy();
}
